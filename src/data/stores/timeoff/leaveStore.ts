import { DateTime } from 'luxon'

import { hasWeekdaysWithinDateRange } from '@/core/dates'
import { createSingleton } from '@/core/state'
import { getCurrentEmployeeId } from '@/data/context'
import { CacheableCollection } from '@/data/rest'
import { can, Verbs } from '@/data/rights'

import { sortedByDate } from '../sortedByDate'
import { LeaveModel } from './leaves'

/** For questions about weekdays: a leave without an end falls on all of them, and so does its first week. */
const lastDayOf = (leave: LeaveModel) =>
  leave.isEndless ? leave.startOnDate.plus({ weeks: 1 }) : leave.finishOnDate

/** Time off, that asked for included. One that ended before anybody decided is in none of the four lists. */
export class LeaveCollection extends CacheableCollection<LeaveModel> {
  override readonly indexes = ['employee_id']

  override url() {
    return LeaveModel.urlRoot
  }

  override model() {
    return LeaveModel
  }

  get currentLeaves(): LeaveModel[] {
    const now = DateTime.now()
    return this.inOrder(
      leave =>
        !leave.isRejected && leave.startOnDate <= now && (leave.isEndless || now < leave.finishOnNaturalDate),
    )
  }

  get upcomingLeaves(): LeaveModel[] {
    const now = DateTime.now()
    return this.inOrder(leave => !leave.isRejected && leave.startOnDate > now)
  }

  get pastLeaves(): LeaveModel[] {
    const now = DateTime.now()
    return this.inOrder(leave => leave.isApproved && leave.finishOnDate < now)
  }

  get rejectedLeaves(): LeaveModel[] {
    return this.inOrder(leave => leave.isRejected)
  }

  /** The signed-in person's coming leaves that fall on a weekday; 1 is Monday, 7 is Sunday. */
  getUpcomingCurrentEmployeeLeaves({ weekday }: { weekday?: number }): LeaveModel[] {
    const employeeId = getCurrentEmployeeId()
    if (!employeeId || !weekday) return []
    return this.upcomingLeaves.filter(
      leave =>
        leave.get('employee_id') === employeeId &&
        hasWeekdaysWithinDateRange({
          startDate: leave.startOnDate,
          endDate: lastDayOf(leave),
          weekdays: [weekday],
        }),
    )
  }

  /** This year's leaves and next year's. */
  async fetchLeavesForCurrentEmployee(
    { awaitForNetwork }: { awaitForNetwork?: boolean } = { awaitForNetwork: true },
  ) {
    const employeeId = getCurrentEmployeeId()
    if (!employeeId) return undefined
    const { year } = DateTime.now()
    const data = { employee_id: employeeId, from: `${year}-01-01`, to: `${year + 1}-12-31` }
    return this.fetch({ data, awaitForNetwork })
  }

  /**
   * Tells a draft what the platform has after a refusal: somebody may have decided about the leave while its form was open.
   * One that can't be changed any more shows as it stands.
   */
  async readAgain(draft: LeaveModel) {
    const known = this.get(draft.id)
    if (!known) return
    await known.fetchWithCache()
    draft.follow(known.committedAttributes)
    if (!can(Verbs.updateLeave, draft)) draft.discardChanges()
  }

  private inOrder(test: (leave: LeaveModel) => boolean): LeaveModel[] {
    return sortedByDate(this.filter(test), ({ startOnDate }) => startOnDate)
  }
}

/** Not `leavesStore`, which belongs to the planning of shifts. */
export const leaveStore = createSingleton(LeaveCollection, { emptiedAtLogout: true })
