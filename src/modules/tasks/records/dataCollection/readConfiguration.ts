import { z } from 'zod'

import { DataCollectionCategory, type FormCategory } from './categories'

const category = z.object({
  category: z.string(),
  configuration: z
    .object({
      /** Of the company's own fields. */
      field_ids: z.array(z.number()).nullish().catch(undefined),
      /** Where files are stored that somebody hands in along with the form. */
      folder_id: z.number().nullish().catch(undefined),
    })
    .nullish()
    .catch(undefined),
})

/** More resources may follow; only the first counts. */
const configuration = z
  .tuple([z.object({ resource: z.string().nullish(), categories: z.array(category) })])
  .rest(z.unknown())

function parse(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}

const PERSONAL_FORMS = [
  DataCollectionCategory.GeneralInformation,
  DataCollectionCategory.Address,
  DataCollectionCategory.FiscalResidence,
  DataCollectionCategory.BankInformation,
  DataCollectionCategory.EmergencyContact,
  DataCollectionCategory.IdentificationNumber,
  DataCollectionCategory.EmployeeQuestions,
  DataCollectionCategory.PersonalSituation,
] as const
export type PersonalCategory = (typeof PERSONAL_FORMS)[number]

/** What a task asks for: the contract, or personal data in some categories. Nothing where that can't be read. */
export function readConfiguration(text: string | null | undefined) {
  const [first] = configuration.safeParse(parse(text ?? '')).data ?? []
  if (!first) return undefined
  const { resource, categories } = first
  const isContract = resource === 'contract'
  const asked = categories.flatMap(({ category: name }) => PERSONAL_FORMS.find(form => form === name) ?? [])
  const personalForms = isContract ? [] : [...new Set(asked)]
  /** Those that have to report before the task can be closed. */
  const forms: readonly FormCategory[] = isContract ? [DataCollectionCategory.ContractData] : personalForms
  return { isContract, categories, personalForms, forms }
}
