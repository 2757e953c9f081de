import { DateTime } from 'luxon'

import { dateToBackendString, stringToDate, StringToDateFormat } from '@/core/dates'
import { fromCents, toCents } from '@/core/text'
import { CacheableModel } from '@/data/rest'
import { Policy, registerPolicy, Verbs } from '@/data/rights'

import { documentStore, type DocumentModel } from '../documents'
import { employeeStore, type EmployeeModel } from '../people'
import { allowanceStore, type AllowanceModel } from './allowances'
import { getLeaveTypeLabel, leaveTypeStore, type LeaveTypeModel } from './leaveTypes'
import { policyTimelineStore } from './policyTimeline'

/** In what a leave is asked for. */
export const TYPES = { hours: 'hours', days: 'days', halfDay: 'half_day' } as const
export type LeaveUnit = (typeof TYPES)[keyof typeof TYPES]

/** Which half of the day a leave takes. The first one is spelled as the platform spells it. */
export const HALF_DAY_TYPES = { beggining_of_day: 'beggining_of_day', end_of_day: 'end_of_day' } as const

/** What a leave takes, by unit and then by whatever the platform splits it into. */
interface Units {
  hours?: Record<string, number>
  days?: Record<string, number>
}

interface ConfirmationFields {
  status?: string
  confirmed_start_date?: string | null
  confirmed_end_date?: string | null
  updated_at?: string
  error_messages?: string[]
}

export interface LeaveAttributes {
  id: number
  employee_id: number
  leave_type_id: number | null
  start_on: string
  /** Missing for a leave without an end. */
  finish_on: string | null
  /** The last day that is shown. */
  finish_on_natural: string | null
  /** "HH:mm" */
  start_time: string | null
  finish_time: string | null
  /** Whether it is counted in hours. */
  hourly: boolean
  /** For each day. */
  hours_amount: string | number | null
  /** The same in hundredths; an empty text until something is chosen. */
  hours_amount_in_cents: number | '' | null
  half_day: string | null
  description: string
  /** Null while nobody has decided. */
  approved: boolean | null
  /** Who decides in place of the usual approver. */
  delegated_approver: { access_id: number } | null
  delegated_approver_id: number | null
  leave_confirmation_fields: ConfirmationFields
  skip_eau_check: boolean | null
  used_units: Units
  workable_units: Units
  updated_at: string
  permissions: object
}

const dayOf = (text: string | null | undefined) => stringToDate(text, StringToDateFormat.iso)

/** An amount of the platform's or of a text field; NaN when there is none. */
const amountOf = (value: unknown) => Number.parseFloat(String(value))

/** What only the form of one unit asks for. */
const unitOfField: Partial<Record<string, LeaveUnit>> = {
  hours_amount: TYPES.hours,
  hours_amount_in_cents: TYPES.hours,
  start_time: TYPES.hours,
  half_day: TYPES.halfDay,
}

export class LeaveModel extends CacheableModel<LeaveAttributes> {
  static urlRoot = '/leaves'

  /** The last day that was there before somebody chose that there is none. */
  private formerEnd?: string | null
  /** The last day as it was before a later first one pushed it on. */
  private pushedEnd?: { from?: string | null; to: string }

  static buildNewLeave(employeeId: number) {
    const today = dateToBackendString(DateTime.now())
    const fullHour = DateTime.now().startOf('hour').toFormat('HH:mm')
    return {
      employee_id: employeeId,
      start_on: today,
      finish_on: today,
      start_time: fullHour,
      finish_time: fullHour,
      hours_amount: '1',
      hours_amount_in_cents: '',
      description: '',
      half_day: HALF_DAY_TYPES.beggining_of_day,
      approved: null,
      leave_type_id: null,
      delegated_approver: null,
      leave_confirmation_fields: {},
      skip_eau_check: null,
    } satisfies Partial<LeaveAttributes>
  }

  protected override trace({
    employee_id,
    leave_type_id,
    start_on,
    finish_on,
    start_time,
  }: Partial<LeaveAttributes>) {
    return {
      query: { employee_id, from: start_on, to: start_on },
      shown: { leave_type_id, start_on, finish_on, start_time },
    }
  }

  get isPending(): boolean {
    return this.get('approved') === null
  }

  get isApproved(): boolean {
    return this.get('approved') === true
  }

  get isRejected(): boolean {
    return this.get('approved') === false
  }

  get startOnDate(): DateTime {
    return dayOf(this.get('start_on')).startOf('day')
  }

  /** Invalid for a leave without an end, so that it is neither before nor after anything. */
  get finishOnDate(): DateTime {
    return dayOf(this.get('finish_on')).endOf('day')
  }

  get finishOnNaturalDate(): DateTime {
    return dayOf(this.get('finish_on_natural') ?? this.get('finish_on')).endOf('day')
  }

  get isEndless(): boolean {
    return !this.get('finish_on') && !this.get('finish_on_natural')
  }

  get isMultiDay(): boolean {
    return !this.startOnDate.hasSame(this.finishOnDate, 'day')
  }

  get updatedAt() {
    return this.get('updated_at')
  }

  get isHourly(): boolean {
    return this.get('hourly') === true
  }

  get employee(): EmployeeModel | undefined {
    return employeeStore().get(this.get('employee_id'))
  }

  get leaveType(): LeaveTypeModel | undefined {
    return leaveTypeStore().get(this.get('leave_type_id'))
  }

  /** The certificates that belong to it. */
  get documents(): DocumentModel[] {
    return this.isNew ? [] : documentStore().filter({ leave_id: this.id })
  }

  get isHourlyLeaveType(): boolean {
    return this.leaveType?.isHourlyForEmployee(this.employee) ?? false
  }

  get leaveTypeName(): string {
    return this.buildName(this.leaveType)
  }

  /** The name of a type as far as the signed-in person may know why somebody is away. */
  buildName(leaveType?: LeaveTypeModel | null): string {
    return leaveType && this.isVisible(leaveType) ? leaveType.name : getLeaveTypeLabel()
  }

  /** Once it is decided and has begun, only those who supervise the employee's time off may change it. */
  get isReadonly(): boolean {
    const { employee } = this
    if (!employee || employee.canBeTimeoffSupervisedByCurrent) return false
    return !this.isPending && this.startOnDate <= DateTime.now()
  }

  /** To the hundredth, like all amounts, but only at the end: three days of 7 hours 20 minutes are 22 hours. */
  get totalDaysOrHours(): number {
    const units = this.get(this.leaveType?.isWorkable ? 'workable_units' : 'used_units')
    const amounts = Object.values(units?.[this.isHourlyLeaveType ? 'hours' : 'days'] ?? {})
    return fromCents(toCents(amounts.reduce((total, amount) => total + amount, 0)))
  }

  /** The allowance that this leave draws on, by the policy that holds when it starts. */
  get effectiveAllowance(): { allowance?: AllowanceModel; end_at?: string | null } {
    const start = dayOf(this.get('start_on'))
    const item = policyTimelineStore().timeline?.items.find(({ start_at }) => dayOf(start_at) <= start)
    const coversType = (allowance: AllowanceModel) =>
      allowance.get('leave_type_ids')?.some(id => id === this.get('leave_type_id')) ?? false
    const allowance =
      item && allowanceStore().filter({ timeoff_policy_id: item.timeoff_policy_id }).find(coversType)
    return { allowance, end_at: item?.end_at }
  }

  get delegatedApproverId() {
    return this.get('delegated_approver')?.access_id
  }

  /** The unit in which the platform has it. */
  get storedUnit(): LeaveUnit {
    const { hourly, half_day } = this.committedAttributes
    if (hourly) return TYPES.hours
    return half_day ? TYPES.halfDay : TYPES.days
  }

  /** Only whole days of some types can go on without an end. */
  mayBeEndless(unit: LeaveUnit): boolean {
    return unit === TYPES.days && !!this.leaveType?.allowEndless
  }

  /**
   * A leave can't end before it begins: its last day moves along, and back again when people think better of the first.
   * The same day once more changes nothing.
   */
  setStart(start_on: string) {
    if (start_on === this.get('start_on')) return
    const end = this.get('finish_on')
    const chosen = end && end === this.pushedEnd?.to ? this.pushedEnd.from : end
    const finish_on = chosen && chosen >= start_on ? chosen : start_on
    this.pushedEnd = finish_on === chosen ? undefined : { from: chosen, to: finish_on }
    this.set({ start_on, ...(finish_on !== end && { finish_on }) })
  }

  setEnd(finish_on: string) {
    this.pushedEnd = undefined
    this.set({ finish_on })
  }

  /** Takes the end away, or gives back the one that was there; an empty text stands for one that is yet to be picked. */
  setEndless(isEndless: boolean) {
    if (isEndless) this.formerEnd = this.get('finish_on')
    this.set({
      finish_on: isEndless ? null : (this.formerEnd ?? this.committedAttributes.finish_on ?? ''),
    })
  }

  /**
   * The last day as it is asked for in this unit. Where nobody can see that there is to be none, a leave ends on its first
   * day, unless that is how the platform has it.
   */
  getEnd(unit: LeaveUnit) {
    const end = this.get('finish_on')
    const isStored = !this.isNew && unit === this.storedUnit && !this.hasChanges('finish_on')
    return end === null && !isStored && !this.mayBeEndless(unit) ? this.get('start_on') : end
  }

  /**
   * Saves without what the chosen unit has no use for; a refused save leaves that on the form. Of a leave that is known,
   * only what somebody has changed is sent: a manager may have moved it meanwhile.
   */
  saveByType(unit: LeaveUnit) {
    const finish_on = this.getEnd(unit)
    const isEndMoved = finish_on !== this.get('finish_on')
    if (isEndMoved) this.touched.add(['finish_on']) // so that it can be put back after a lost answer
    const changes = { ...this.changes, ...(isEndMoved && { finish_on }) }
    const isUnitKnown = !this.isNew && !this.touched.isUnheard('half_day') // which each change of the unit carries
    if (!isUnitKnown || unit !== this.storedUnit) return this.saveUnit(unit, changes)
    // Whatever was chosen on the forms of the other units stays there, and is no reason to ask for an approval anew.
    const ofUnit = Object.entries(changes).filter(([name]) => (unitOfField[name] ?? unit) === unit)
    // The hundredths say the same as the hours, which may come as text and go as a number.
    const isMeant = (name: string) =>
      name !== 'hours_amount' && this.hasChanges(name as keyof LeaveAttributes)
    const isChanged = isEndMoved || ofUnit.some(([name]) => isMeant(name))
    return this.save(isChanged ? Object.fromEntries(ofUnit) : {}, { patch: true })
  }

  /** The platform tells the unit by what is there: all of it goes, with nothing left of another one. */
  private saveUnit(unit: LeaveUnit, changes: Partial<LeaveAttributes>) {
    const { start_time, half_day } = this.toJS()
    const isInHours = unit === TYPES.hours
    const ofUnit = {
      hours_amount_in_cents: isInHours ? this.wholeCents : null,
      start_time: isInHours ? start_time : null,
      half_day: unit === TYPES.halfDay ? half_day : null,
    }
    return this.save({ ...changes, ...ofUnit }, { patch: true })
  }

  private get wholeCents(): number | null {
    const cents = amountOf(this.get('hours_amount_in_cents'))
    const amount = Number.isNaN(cents) ? toCents(amountOf(this.get('hours_amount'))) : Math.round(cents)
    return Number.isNaN(amount) ? null : amount
  }

  private isVisible(leaveType: LeaveTypeModel): boolean {
    const { employee } = this
    if (!employee) return false
    return (
      Boolean(leaveType.get('visibility')) || employee.canBeTimeoffSupervisedByCurrent || employee.isCurrent
    )
  }
}

class LeavePolicy extends Policy<LeaveModel> {
  protected readonly paths = {
    [Verbs.updateLeave]: 'update',
    [Verbs.deleteLeave]: 'delete',
    [Verbs.manageLeaveDocuments]: 'manage_documents',
  }
}
registerPolicy(LeaveModel, LeavePolicy)
