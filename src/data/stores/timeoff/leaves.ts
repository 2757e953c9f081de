import { DateTime } from 'luxon'
import { comparer } from 'mobx'

import { dateToBackendString, stringToDate, StringToDateFormat } from '@/core/dates'
import { fromCents, toCents } from '@/core/text'
import { CacheableModel, namesOf } from '@/data/rest'
import { hasFeature, Policy, registerPolicy, Verbs } from '@/data/rights'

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
  /** The same in hundredths. */
  hours_amount_in_cents: number | null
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
  /** What somebody has chosen otherwise than the platform has it. Only drafts know these two, and no request brings them. */
  unit: LeaveUnit | undefined
  picked_end: string | undefined
}

const dayOf = (text: string | null | undefined) => stringToDate(text, StringToDateFormat.iso)

const fullHour = () => DateTime.now().startOf('hour').toFormat('HH:mm')

export class LeaveModel extends CacheableModel<LeaveAttributes> {
  static urlRoot = '/leaves'

  /** Where a time of day is missing; it stays the same while a form is open. */
  private usualStart?: string

  static buildNewLeave(employeeId: number) {
    const today = dateToBackendString(DateTime.now())
    const start_time = fullHour()
    return {
      employee_id: employeeId,
      start_on: today,
      finish_on: today,
      start_time,
      finish_time: start_time,
      hours_amount: '1',
      hours_amount_in_cents: null,
      description: '',
      half_day: HALF_DAY_TYPES.beggining_of_day,
      approved: null,
      leave_type_id: null,
      delegated_approver: null,
      leave_confirmation_fields: {},
      skip_eau_check: null,
    } satisfies Partial<LeaveAttributes>
  }

  override set(attributes: Partial<LeaveAttributes>) {
    super.set(attributes)
    this.untouchUnchanged(namesOf(attributes))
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

  /**
   * Once it is decided and has begun, only those who supervise the employee's time off may change it. The day that somebody
   * is just picking locks nothing.
   */
  get isReadonly(): boolean {
    const { employee } = this
    if (!employee || employee.canBeTimeoffSupervisedByCurrent) return false
    const { approved, start_on } = this.committedAttributes
    return approved !== null && dayOf(start_on) <= DateTime.now()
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

  /** Those that its type allows. */
  get units(): LeaveUnit[] {
    const units: LeaveUnit[] = this.isHourlyLeaveType ? [TYPES.hours] : []
    if (this.isHourlyLeaveType && hasFeature('dev_timeoff_forbid_asking_for_day_units')) return units
    if (this.leaveType?.halfDaysUnitsEnabled) units.push(TYPES.halfDay)
    return [...units, TYPES.days]
  }

  /** In what it is asked for. A new leave begins with what its type is counted in. */
  get unit(): LeaveUnit {
    const chosen = this.get('unit')
    if (!this.isNew) return chosen ?? this.storedUnit
    if (chosen && this.units.includes(chosen)) return chosen
    return this.isHourlyLeaveType ? TYPES.hours : TYPES.days
  }

  /** Only whole days of some types can go on without an end. */
  get mayBeEndless(): boolean {
    return this.unit === TYPES.days && !!this.leaveType?.allowEndless
  }

  /** The unit in which the platform has it. */
  private get storedUnit(): LeaveUnit {
    const { hourly, half_day } = this.committedAttributes
    if (hourly) return TYPES.hours
    return half_day ? TYPES.halfDay : TYPES.days
  }

  private get storedAmount() {
    return this.getAmount(this.storedUnit, this.committedAttributes)
  }

  /**
   * What it takes of each of its days, as the form of a unit shows it and the platform gets it. Where nobody has said
   * anything, that is one hour from the full hour on, or the first half.
   */
  getAmount(unit = this.unit, said: Partial<LeaveAttributes> = this.toJS()) {
    const isInHours = unit === TYPES.hours
    const hours = Number(said.hours_amount ?? fromCents(said.hours_amount_in_cents ?? 100))
    return {
      hours_amount: isInHours ? hours : null,
      hours_amount_in_cents: isInHours ? toCents(hours) : null,
      start_time: isInHours ? said.start_time || (this.usualStart ??= fullHour()) : null,
      half_day: unit === TYPES.halfDay ? said.half_day || HALF_DAY_TYPES.beggining_of_day : null,
      unit: undefined, // the platform tells it by what is there
    }
  }

  /** A type that is counted in hours is asked for in hours, whatever was chosen for the one before. */
  setType(leave_type_id: number | null) {
    const wasHourly = this.isHourlyLeaveType
    this.set({ leave_type_id })
    if (this.isHourlyLeaveType && !wasHourly) this.set({ unit: undefined })
  }

  /** Chooses a unit, or says an amount in one. */
  askIn(unit: LeaveUnit, said: Partial<LeaveAttributes> = {}) {
    this.set(said)
    const amount = this.getAmount(unit)
    const isStored = !this.isNew && comparer.structural(amount, this.storedAmount)
    this.set({ unit: isStored ? undefined : unit })
    // The whole amount counts as chosen: who chooses hours also means the time beside them, at which they begin.
    if (isStored) this.untouchUnchanged(namesOf(amount))
    else this.touched.add(namesOf(amount).filter(name => amount[name] !== null))
  }

  /** The last day moves along, and back again when people think better of the first. The same day once more changes nothing. */
  setStart(start_on: string) {
    if (start_on === this.get('start_on')) return
    this.set({ start_on, finish_on: this.getFormerEnd(start_on) || start_on })
  }

  setEnd(finish_on: string) {
    const isStored = finish_on === this.committedAttributes.finish_on
    this.set({ finish_on, picked_end: isStored ? undefined : finish_on })
  }

  /** Takes the end away, or gives back the one that was there; an empty text stands for one that is yet to be picked. */
  setEndless(isEndless: boolean) {
    this.set({ finish_on: isEndless ? null : (this.getFormerEnd() ?? '') })
  }

  /**
   * The last day that is asked for, null for none. If somebody has chosen "none", and then a type or a unit that needs an
   * end, it is the last day from before that, or else the first day. What the platform has without an end may stay so.
   */
  getEnd() {
    const end = this.get('finish_on')
    const isStored = this.unit === this.storedUnit && this.committedAttributes.finish_on === null
    if (end !== null || isStored || this.mayBeEndless) return end
    return this.getFormerEnd() || this.get('start_on')
  }

  /**
   * Sends what reads otherwise than the platform has it, or may have it since an answer was lost; a manager may have changed
   * the rest. The amount goes whole, and so does the end.
   */
  saveByType() {
    const amount = this.getAmount()
    const end = { finish_on: this.getEnd(), picked_end: undefined }
    const asked = { ...this.toJS(), ...amount, ...end }
    // An earlier press may have made it, unheard. With `patch`, only what has changed since is sent then, and not the whole
    // draft, which also holds what was typed for other units.
    if (this.isNew) return this.save(asked, { patch: true })
    const known = { ...this.committedAttributes, ...this.storedAmount }
    const isChanged = (name: string) =>
      this.touched.goesAnyway(name) ||
      !comparer.structural(Reflect.get(asked, name), Reflect.get(known, name))
    const wholes = [amount, end].map(part => Object.keys(part))
    const isSent = (name: string) => (wholes.find(names => names.includes(name)) ?? [name]).some(isChanged)
    const changes = Object.entries(asked).filter(([name]) => isSent(name))
    return this.save(Object.fromEntries(changes), { patch: true })
  }

  /** What is put back counts as not touched, except in a new leave: the platform may have made it meanwhile, unheard. */
  private untouchUnchanged(names: (keyof LeaveAttributes)[]) {
    if (!this.isNew) this.touched.remove(names.filter(name => !this.hasChanges(name)))
  }

  /** The last day that somebody has picked, or else the platform has. A leave can't end before it begins. */
  private getFormerEnd(start_on = this.get('start_on') ?? '') {
    const end = this.get('picked_end') ?? this.committedAttributes.finish_on
    return end && end < start_on ? start_on : end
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
