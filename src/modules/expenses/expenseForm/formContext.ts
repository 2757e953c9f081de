import { createContext, use, type RefObject } from 'react'
import type { View } from 'react-native'

import type { WorkingCopy } from '../records/workingCopy'
import type { useData } from './data/useData'
import type { Trip } from './mileage/Trip'
import type { SpendingPolicy } from './policies/spendingPolicy'
import type { signingOrganization } from './receipts/signing'
import type { useReceiptReading } from './receipts/useReceiptReading'
import type { useReimbursement } from './useReimbursement'

/** What is wrong with an expense, by the names of its fields. */
export type ErrorMessages = Partial<Record<string, string>>

interface ExpenseForm
  extends
    ReturnType<typeof useData>,
    ReturnType<typeof useReimbursement>,
    Omit<ReturnType<typeof useReceiptReading>, 'isReading'> {
  workingCopy: WorkingCopy
  /** What a trip's distance and amount are worked out with. */
  trip: Trip
  errorMessages: ErrorMessages
  /** It belongs to a group, or is made in one. */
  isInGroup: boolean
  /** The tax agency for which receipts are signed. */
  signer: ReturnType<typeof signingOrganization>
  spendingPolicy?: SpendingPolicy
  /** Where each field stands, so that the form can lead to one. */
  places: Map<string, RefObject<View | null>>
}

export const ExpenseFormContext = createContext<ExpenseForm | undefined>(undefined)

/** The open expense, for the parts of its form. They are observers. */
export function useExpenseForm(): ExpenseForm {
  const form = use(ExpenseFormContext)
  if (!form) throw new Error('There is no expense form around this')
  return form
}
