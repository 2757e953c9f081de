import type { ReactNode } from 'react'

import type { Question } from '@/core/hooks'
import type { SelectorItem } from '@/orlim/organisms/BottomSheetSelector'

/** What a form holds, by the names of its fields. */
export type FormValues = Record<string, unknown>

interface CommonField {
  name: string
  label: string
  /** Shown as missing while it is empty, and the form is not valid until then. */
  mandatory?: boolean
  enabled?: boolean
  visible?: boolean
}

type FieldOfType =
  | { type: 'text'; placeholder?: string; multiline?: boolean }
  | { type: 'numeric' | 'weekdays' | 'checkbox' }
  | { type: 'select'; items: readonly SelectorItem[]; disableClear?: boolean }
  | { type: 'day'; minimumDate?: Date; maximumDate?: Date }
  | { type: 'component'; component: ReactNode }
  | { type: 'money'; currency?: string; onChangeValue?: (cents: number) => void }

export type FormField = CommonField & FieldOfType

export interface FormSection {
  /** Tells the section from the others too. */
  title: string
  description?: string
  fields?: readonly FormField[]
  /** What its fields offer. When something of it is lost, the section says so. */
  questions?: readonly Question[]
  /** Drawn after the fields. */
  component?: ReactNode
  visible?: boolean
}
