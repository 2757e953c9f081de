import { getFeatureAvailability } from '@/data/availability'
import { getCurrentEmployeeId } from '@/data/context'
import { fetchQuery, graphqlClient } from '@/data/graphql'
import {
  ExpensableFormDocument,
  type ExpensableFormQuery,
} from '@/data/graphql/generated/operations/ExpensableForm'
import {
  GetExpensablesDocument,
  type GetExpensablesQuery,
} from '@/data/graphql/generated/operations/GetExpensables'
import { GetProjectExpenseRecordsDocument } from '@/data/graphql/generated/operations/GetProjectExpenseRecords'
import { unlessRefused } from '@/data/http'
import type { ExpensableAttributes } from '@/data/stores/expenses'
import { legalEntityStore } from '@/data/stores/people'

import { buildExpensable } from '../form/buildExpensable'
import type { CustomizationFields } from '../form/customization'
import { buildExpensableProjects, type ProjectExpenseRecord } from '../form/projects'
import { askForExpense } from '../storedExpenses'

type GraphqlExpensable = NonNullable<
  GetExpensablesQuery['expenses']
>['expensablesConnection']['nodes'][number]
type SignedDocumentsTerms = NonNullable<
  ExpensableFormQuery['expenses']
>['signedDocumentsTermsConnection']['edges']

/** What company and platform say about an expense's form. It holds for as long as the form is open. */
export interface FormFacts {
  customizationFields: CustomizationFields
  signedDocumentsTerms: SignedDocumentsTerms
  hasReportOnBehalfFeature: boolean
  canUseSpendingPolicies: boolean
  /** Those of the signed-in person's employer, whoever has spent the money. */
  legalEntityCurrency?: string
  legalEntityCountry?: string
  /** Whether it may be changed although it is no draft any more. */
  isEditAllowed: boolean
  /** The budget that it was charged to when the form was opened. */
  budget?: BudgetOption
  /** The project that it was charged to when the form was opened. */
  expensableProjects: readonly ProjectExpenseRecord[]
}

export interface BudgetOption {
  value: number
  label: string
}

export interface LoadedForm {
  attributes: Partial<ExpensableAttributes>
  facts: FormFacts
}

const features = { policies: 'expenses_spending_policies', onBehalf: 'expenses_report_on_behalf' }

async function loadSettings() {
  const { data } = await graphqlClient.query({
    query: ExpensableFormDocument,
    variables: { featureIds: Object.values(features) },
  })
  if (!data?.expenses) throw new Error('The company’s expense form is missing')
  const isAvailable = (feature: string) =>
    data.companies?.featureAvailabilities.find(({ id }) => id === feature)?.available === true
  return {
    customizationFields: data.expenses.customizationFields,
    signedDocumentsTerms: data.expenses.signedDocumentsTermsConnection.edges,
    hasReportOnBehalfFeature: isAvailable(features.onBehalf),
    canUseSpendingPolicies: isAvailable(features.policies),
  }
}

/** It decides whether receipts are signed: only who may not see it does without. */
async function loadLegalEntity() {
  const legalEntities = legalEntityStore()
  const loading = unlessRefused(legalEntities.fetch({ data: { employee_id: getCurrentEmployeeId() } }))
  await loading.catch((failure: unknown) => {
    if (legalEntities.isEmpty) throw failure
  })
  const legalEntity = legalEntities.at(0)
  return { legalEntityCurrency: legalEntity?.currency, legalEntityCountry: legalEntity?.country }
}

async function loadRights(id: number): Promise<GraphqlExpensable | undefined> {
  const everything = { includeAttachments: true, includeGrouped: true, includeManualDrafts: true }
  const { expenses } = await fetchQuery(GetExpensablesDocument, { ids: [id], ...everything })
  return expenses?.expensablesConnection.nodes[0]
}

/** Expenses have projects only where these have subprojects. */
export const PROJECT_FEATURES = ['projects_management', 'projects_with_subprojects'] as const

/** Nothing when they can't be read: then the record keeps those that it has. */
async function loadProjects(id: number): Promise<readonly ProjectExpenseRecord[] | undefined> {
  try {
    const available = await Promise.all(PROJECT_FEATURES.map(getFeatureAvailability))
    if (available.includes(false)) return undefined
    const { projectManagement } = await fetchQuery(GetProjectExpenseRecordsDocument, { expenseIds: [id] })
    return projectManagement?.expenseRecords
  } catch {
    return undefined
  }
}

/** An expense as the platform has it by now, with what may be done with it; nothing when it is gone. */
export async function loadStored(id: number) {
  const [record, rights, projects] = await Promise.all([askForExpense(id), loadRights(id), loadProjects(id)])
  if (!record) return undefined
  if (!rights) throw new Error('The platform does not say what may be done with the expense')
  const { _policies, bugdetMovement } = rights
  const attributes = {
    ...record,
    budget_id: bugdetMovement?.budget?.id ?? record.budget_id ?? null,
    ...(projects && { projects: buildExpensableProjects(projects) }),
  }
  const budget = bugdetMovement?.budget
  return {
    attributes,
    isEditAllowed: _policies?.edit?.can === true,
    budget: budget ? { value: budget.id, label: budget.name ?? '' } : undefined,
    expensableProjects: projects ?? [],
  }
}

/** A new expense is nobody's yet but its owner's. */
const buildNew = (resourceType: string) => ({
  attributes: buildExpensable(resourceType).toJS(),
  isEditAllowed: false,
  budget: undefined,
  expensableProjects: [],
})

/**
 * All that a form needs before it can show a field, or nothing when the expense is gone. It rejects when the form could only
 * be opened with gaps.
 */
export async function loadForm(
  id: number | undefined,
  resourceType: string,
): Promise<LoadedForm | undefined> {
  const [settings, legalEntity, expense] = await Promise.all([
    loadSettings(),
    loadLegalEntity(),
    id === undefined ? buildNew(resourceType) : loadStored(id),
  ])
  if (!expense) return undefined
  const { attributes, ...stored } = expense
  return { attributes, facts: { ...settings, ...legalEntity, ...stored } }
}
