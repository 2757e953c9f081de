import { DateTime } from 'luxon'

import { dateToBackendString, stringToDate, StringToDateFormat } from '@/core/dates'
import { createSingleton } from '@/core/state'
import { getCurrentAccessId } from '@/data/context'
import { CacheableCollection, Model } from '@/data/rest'

export const STATUS = { pending: 'pending', approved: 'approved', rejected: 'rejected' } as const

interface OvertimeRequestAttributes {
  id: number
  status: string
  /** A number from the platform, the typed text while somebody edits it. */
  hours_amount: number | string
  date: string
  description: string | null
  /** Why it was rejected. */
  reason: string | null
  rejection_reason: null
  employee_id: number
  manager_id: number | null
  /** The access that wrote it. */
  author_id: number | null
  approver_id: number | null
  access_id: number
}

const PATH = '/api/rest/attendance/overtime_request'

export class OvertimeRequestModel extends Model<OvertimeRequestAttributes> {
  static urlRoot = PATH

  static buildNewOvertimeRequest(employeeId: number, hoursAmount: number, date?: string | null) {
    return {
      status: STATUS.pending,
      hours_amount: hoursAmount,
      date: date || dateToBackendString(DateTime.now()),
      description: null,
      rejection_reason: null,
      employee_id: employeeId,
      manager_id: null,
      author_id: null,
    } satisfies Partial<OvertimeRequestAttributes>
  }

  /** There is one at most for a day, but for those that were rejected. */
  protected override trace({ employee_id, date, status, description }: Partial<OvertimeRequestAttributes>) {
    const query = { employee_ids: [employee_id], start_on: date, end_on: date }
    return { query, shown: { date, status, description } }
  }

  get status() {
    return this.get('status')
  }

  get isPending(): boolean {
    return this.status === STATUS.pending
  }

  get isApproved(): boolean {
    return this.status === STATUS.approved
  }

  get isRejected(): boolean {
    return this.status === STATUS.rejected
  }

  get hoursAmount() {
    return this.get('hours_amount') ?? 0
  }

  get minutes(): number {
    return Math.round(Number(this.hoursAmount) * 60)
  }

  get date(): DateTime {
    return stringToDate(this.get('date'), StringToDateFormat.iso).startOf('day')
  }

  get dateString() {
    return this.get('date')
  }

  get isFuture(): boolean {
    return this.date > DateTime.now()
  }

  get isEditable(): boolean {
    return this.isPending || this.isFuture
  }

  get description() {
    return this.get('description')
  }

  get rejectionReason() {
    return this.get('reason')
  }

  get employeeId() {
    return this.get('employee_id')
  }

  get managerId() {
    return this.get('manager_id')
  }

  get authorId() {
    return this.get('author_id')
  }

  get approverId() {
    return this.get('approver_id')
  }

  get isValid(): boolean {
    return Boolean(Number(this.hoursAmount))
  }

  /** What a change sends: only what somebody touched. The rest may have been changed on another phone since. */
  get serialize(): Partial<OvertimeRequestAttributes> {
    return { id: this.id, ...this.changes }
  }
}

export class OvertimeRequestCollection extends CacheableCollection<OvertimeRequestModel> {
  override readonly indexes = ['access_id']

  override url() {
    return PATH
  }

  override model() {
    return OvertimeRequestModel
  }

  get current(): OvertimeRequestModel | null | undefined {
    const accessId = getCurrentAccessId()
    return accessId ? this.find({ access_id: accessId }) : null
  }

  withPendingStatus(): OvertimeRequestModel[] {
    return this.filter({ status: STATUS.pending })
  }

  withApprovedStatus(): OvertimeRequestModel[] {
    return this.filter({ status: STATUS.approved })
  }

  withRejectedStatus(): OvertimeRequestModel[] {
    return this.filter({ status: STATUS.rejected })
  }

  /**
   * The request that counts for a day: who was refused may ask again, and the answer to that is the one to show. Takes the
   * start of the day as ISO text with milliseconds and offset: "2024-03-10T00:00:00.000+01:00".
   */
  findByDate(startOfDay: string): OvertimeRequestModel | undefined {
    const ofDay = this.filter(({ date }) => date.toISO() === startOfDay)
    const counting = ofDay.find(({ isRejected }) => !isRejected)
    return counting ?? ofDay.sort((one, other) => Number(other.id) - Number(one.id))[0]
  }
}

export const overtimeRequestStore = createSingleton(OvertimeRequestCollection, { emptiedAtLogout: true })
