/*
 * Keeps leaves and company holidays together as events of one store and turns the ids in their
 * metadata into employees, locations and leave types. The records are looked up on each read, so
 * an event may arrive before what it refers to. Employees are reached through the registry, with
 * `../people` imported for its type alone.
 */
import { createSingleton } from '@/core/state'
import { getLocationById, type LocationModel } from '@/data/context'
import { CacheableCollection, Model } from '@/data/rest'
import { can, Verbs } from '@/data/rights'

import type { EmployeeModel } from '../people'
import { otherStore } from '../registry'
import { leaveTypeStore } from './leaveTypes'

export const CalendarEventTypes = { Leave: 'leave', CompanyHoliday: 'companyHoliday' } as const

/**
 * Which ids are present depends on the kind of event, so a reader has to expect undefined for
 * each.
 */
interface Metadata {
  employee_id?: number
  location_id?: number
  leave_type_id?: number
}

interface CalendarEventAttributes {
  id: string
  date: string
  type: string
  metadata: Metadata
}

/** One day of a leave, or a day on which a workplace is closed. */
export class CalendarEventModel extends Model<CalendarEventAttributes> {
  get date() {
    return this.get('date')
  }

  get type() {
    return this.get('type')
  }

  metadata(key: keyof Metadata): number | undefined {
    // Events can come without metadata, hence the optional access despite the declared type.
    return this.get('metadata')?.[key]
  }

  get employee(): EmployeeModel | undefined {
    return otherStore('employees')?.get(this.metadata('employee_id'))
  }

  get location(): LocationModel | undefined {
    return getLocationById(this.metadata('location_id'))
  }

  /** Ids of workplaces are compared as texts. */
  isAtLocation(locationId: string | undefined): boolean {
    return locationId !== undefined && locationId === String(this.metadata('location_id'))
  }

  get canReadLeaves(): boolean {
    return can(Verbs.readLeaves, this.employee)
  }

  get canSeeLeaveType(): boolean {
    const type = leaveTypeStore().get(this.metadata('leave_type_id'))
    // A type that isn't in the store stays hidden even from those who may read the leaves.
    return type !== undefined && (Boolean(type.get('visibility')) || this.canReadLeaves)
  }
}

export class CalendarEventCollection extends CacheableCollection<CalendarEventModel> {
  /**
   * The two getters below filter by type.
   */
  override readonly indexes = ['type', 'date']

  override url() {
    return '/calendar_events'
  }

  override model() {
    return CalendarEventModel
  }

  get companyHolidays(): CalendarEventModel[] {
    return this.filter({ type: CalendarEventTypes.CompanyHoliday })
  }

  get leaves(): CalendarEventModel[] {
    return this.filter({ type: CalendarEventTypes.Leave })
  }
}

export const calendarEventStore = createSingleton(CalendarEventCollection, { emptiedAtLogout: true })
