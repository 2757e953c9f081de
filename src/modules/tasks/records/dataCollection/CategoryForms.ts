import { makeAutoObservable } from 'mobx'

import type { FixContractsContractVersionCustomFieldsInput } from '@/data/graphql/generated/schemaTypes'
import type { FormValues } from '@/orlim/organisms/form/types'

import { FORM_CATEGORIES, type FormCategory } from './categories'

export const EmployeePersonalActionTypes = { SET_DATA: 'SET_DATA' } as const

type ByCategory<Value> = Readonly<Record<FormCategory, Value>>

export interface EmployeePersonalAction {
  type: (typeof EmployeePersonalActionTypes)[keyof typeof EmployeePersonalActionTypes]
  payload: {
    dirtyForms?: ByCategory<boolean>
    formValues?: ByCategory<FormValues>
    formValid?: ByCategory<boolean>
  }
}

interface Report {
  values: FormValues
  isDirty: boolean
  isValid: boolean
}

const forEach = <Value>(value: Value) =>
  Object.fromEntries(FORM_CATEGORIES.map(category => [category, value])) as ByCategory<Value>

const PAUSE = 300

/**
 * What the forms of one task hold. They report with every letter, and all of them share one pause, after which their
 * latest reports count. A category that has no form here stays clean and valid.
 */
export class CategoryForms {
  dirtyForms = forEach(false)
  formValues = forEach<FormValues>({})
  formValid = forEach(true)
  /** The company's own fields that were changed in the contract: they travel apart from its values. */
  contractFields: FixContractsContractVersionCustomFieldsInput[] = []
  /** A reason not to save, told when somebody tries to. */
  customSubmitError: string | null = null
  private waiting: ReadonlyMap<FormCategory, Report> = new Map()
  private reported: ReadonlySet<FormCategory> = new Set()
  private isSaved = false
  private timer: ReturnType<typeof setTimeout> | undefined = undefined

  constructor() {
    makeAutoObservable<this, 'timer'>(this, { timer: false }, { autoBind: true, deep: false })
  }

  /** The new country of the address, which other forms have to know of. */
  get movesTo() {
    return this.formValues.address.country
  }

  get isDirty() {
    return FORM_CATEGORIES.some(category => this.dirtyForms[category])
  }

  get isValid() {
    return FORM_CATEGORIES.every(category => this.formValid[category])
  }

  /** Counts what was typed a moment ago too. */
  get hasUnsavedChanges() {
    return !this.isSaved && (this.isDirty || [...this.waiting.values()].some(({ isDirty }) => isDirty))
  }

  haveReported(categories: readonly FormCategory[]) {
    return categories.every(category => this.reported.has(category))
  }

  onValuesChange(category: FormCategory, values: FormValues, isDirty: boolean, isValid: boolean) {
    this.waiting = new Map(this.waiting).set(category, { values, isDirty, isValid })
    if (isDirty) this.isSaved = false
    clearTimeout(this.timer)
    this.timer = setTimeout(() => this.applyReports(), PAUSE)
  }

  /** Ends the pause: whoever saves, or asks before leaving, must not miss the last letters. Answers whether all is right. */
  applyReports(): boolean {
    clearTimeout(this.timer)
    if (this.waiting.size === 0) return this.isValid
    const reports = [...this.waiting]
    const merge = <Value>(known: ByCategory<Value>, read: (report: Report) => Value): ByCategory<Value> => ({
      ...known,
      ...Object.fromEntries(reports.map(([category, report]) => [category, read(report)])),
    })
    this.waiting = new Map()
    this.reported = new Set([...this.reported, ...reports.map(([category]) => category)])
    this.dispatch({
      type: EmployeePersonalActionTypes.SET_DATA,
      payload: {
        dirtyForms: merge(this.dirtyForms, ({ isDirty }) => isDirty),
        formValues: merge(this.formValues, ({ values }) => values),
        formValid: merge(this.formValid, ({ isValid }) => isValid),
      },
    })
    return this.isValid
  }

  dispatch({ type, payload }: EmployeePersonalAction) {
    if (type !== EmployeePersonalActionTypes.SET_DATA) throw new Error(`No such type: ${String(type)}`)
    Object.assign(this, payload)
  }

  setContractFieldsData(fields: FixContractsContractVersionCustomFieldsInput[]) {
    this.contractFields = fields
  }

  setCustomSubmitError(message: string | null) {
    this.customSubmitError = message
  }

  /** The platform has all of it: leaving loses nothing, until something else is changed. */
  markAsSaved() {
    this.isSaved = true
  }
}
