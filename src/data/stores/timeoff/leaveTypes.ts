import { t } from '@/core/i18n'
import { createSingleton } from '@/core/state'
import { CacheableCollection, Model } from '@/data/rest'

import type { EmployeeModel } from '../people'
import type { AllowanceModel } from './allowances'

/** Built-in types that the app treats in ways of their own. */
export const FIXED_LEAVE_IDENTIFIERS = {
  holiday: 'holiday',
  medical_leave: 'medical_leave',
  sick: 'sick',
  parental: 'parental',
} as const

interface LeaveTypeAttributes {
  id: number
  identifier: string
  name: string
  /** Made by the company, and then known by its own name. */
  editable: boolean
  /** Whether everybody may know that a leave is of this type. */
  visibility: boolean
  active: boolean
  is_attachment_mandatory: boolean
  details_required: boolean
  description: string | null
  /** People work while they are on it, from home for instance. */
  workable: boolean
  restricted: boolean
  allow_endless: boolean
  half_days_units_enabled: boolean
  attachment: boolean
  /** Where it draws from; the first that the employee has counts. */
  allowance_ids: number[]
}

/** The name of a built-in type; "Time off" for one that the app doesn't know. */
export const getLeaveTypeLabel = (identifier?: string) =>
  t(`common.leave_types.${identifier ?? 'generic'}`, { defaultValue: t('common.leave_types.generic') })

export class LeaveTypeModel extends Model<LeaveTypeAttributes> {
  static urlRoot = '/leave_types'

  get name(): string {
    return this.get('editable') ? (this.get('name') ?? '') : getLeaveTypeLabel(this.identifier)
  }

  get identifier() {
    return this.get('identifier')
  }

  get description() {
    return this.get('description')
  }

  get isParental(): boolean {
    return this.isBuiltIn(FIXED_LEAVE_IDENTIFIERS.parental)
  }

  get isSick(): boolean {
    return this.isBuiltIn(FIXED_LEAVE_IDENTIFIERS.sick)
  }

  get isMedicalLeave(): boolean {
    return this.isBuiltIn(FIXED_LEAVE_IDENTIFIERS.medical_leave)
  }

  get isExcludedInPayroll(): boolean {
    return this.isParental || this.isSick
  }

  get isAttachmentMandatory() {
    return this.get('is_attachment_mandatory')
  }

  get isDetailsRequired() {
    return this.get('details_required')
  }

  get isWorkable() {
    return this.get('workable')
  }

  get isRestricted() {
    return this.get('restricted')
  }

  get allowEndless() {
    return this.get('allow_endless')
  }

  get halfDaysUnitsEnabled() {
    return this.get('half_days_units_enabled')
  }

  get acceptsAttachment() {
    return this.get('attachment')
  }

  /** The pot out of which the employee takes this type. */
  getAllowanceForEmployee(employee: EmployeeModel): AllowanceModel | null {
    const own = new Map(employee.allowances.map(allowance => [allowance.id, allowance]))
    const id = this.get('allowance_ids')?.find(allowanceId => own.has(allowanceId))
    return own.get(id) ?? null
  }

  isHourlyForEmployee(employee?: EmployeeModel | null): boolean {
    return employee ? Boolean(this.getAllowanceForEmployee(employee)?.isHourly) : false
  }

  private isBuiltIn(identifier: string): boolean {
    return this.identifier === identifier && !this.get('editable')
  }
}

export class LeaveTypeCollection extends CacheableCollection<LeaveTypeModel> {
  override url() {
    return LeaveTypeModel.urlRoot
  }

  override model() {
    return LeaveTypeModel
  }

  get active(): LeaveTypeModel[] {
    return this.filter({ active: true })
  }
}

export const leaveTypeStore = createSingleton(LeaveTypeCollection, { emptiedAtLogout: true })
