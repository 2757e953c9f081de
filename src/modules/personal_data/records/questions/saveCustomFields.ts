import { readNumber } from '@/core/money'
import { getComplaintAbout } from '@/data/http'
import { CustomFieldTypes, type CustomFieldValue } from '@/modules/custom_fields'
import type { FormValues } from '@/orlim/organisms/form/types'

import type { EmployeeQuestion } from './useEmployeeQuestionData'

export interface CustomFieldFailure {
  status: 'rejected'
  /** The field's. */
  label: string
  /** What the platform says about the value. */
  reason: string | undefined
}

export const isAmount = ({ type }: EmployeeQuestion) =>
  type === CustomFieldTypes.Cents || type === CustomFieldTypes.Money

/** An amount comes as it was typed, and goes as the number that it is; an emptied one stays empty. */
export const readTyped = (question: EmployeeQuestion, typed: unknown) =>
  (isAmount(question) ? (readNumber(String(typed ?? '')) ?? '') : (typed ?? null)) as CustomFieldValue

/** Saves what was changed, all at once, and returns what was refused. */
export async function saveCustomFields(
  changes: FormValues,
  questions: readonly EmployeeQuestion[],
): Promise<CustomFieldFailure[]> {
  const changed = questions.filter(({ isEditable, name }) => isEditable && name in changes)
  const saves = await Promise.allSettled(
    changed.map(question => question.value.saveHeld(readTyped(question, changes[question.name]))),
  )
  return changed.flatMap(({ field }, index) => {
    const outcome = saves[index]
    if (outcome?.status !== 'rejected') return []
    const reason = getComplaintAbout(outcome.reason, 'value')
    return { status: outcome.status, label: field.get('label') ?? '', reason }
  })
}

const describe = ({ label, reason }: CustomFieldFailure) => ['·', label, reason].filter(Boolean).join(' ')

/** A line for each. */
export const describeFailures = (failures: readonly CustomFieldFailure[]) => failures.map(describe).join('\n')
