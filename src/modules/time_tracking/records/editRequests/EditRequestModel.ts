/*
 * Models requests to create, delete or change a timesheet entry, and keeps them in one store. A
 * request's state rests on `approved` alone: the model turns it into three getters, and the
 * collection's filters build on those. Other getters give forms the wished values under names of
 * their own.
 */
import type { DateTime } from 'luxon'

import { stringToDate, StringToDateFormat } from '@/core/dates'
import { createSingleton } from '@/core/state'
import type { AttendanceEditTimesheetRequestFragment } from '@/data/graphql/generated/fragments/AttendanceEditTimesheetRequest'
import { CacheableCollection, Model } from '@/data/rest'
import { isWorkLocationType, WorkLocationTypes } from '@/data/stores/attendance'

/** What a request asks for. */
export const REQUEST_TYPE = {
  createShift: 'create_shift',
  deleteShift: 'delete_shift',
  updateShift: 'update_shift',
} as const
export type RequestType = (typeof REQUEST_TYPE)[keyof typeof REQUEST_TYPE]

/**
 * `__typename` is left out, so a request can be built from plain values.
 */
export type EditRequestAttributes = Omit<AttendanceEditTimesheetRequestFragment, '__typename'>

const PATH = '/api/rest/attendance/edit_timesheet_requests'

/** A change to the timesheet that a manager has to approve. Until then the timesheet stays as it is. */
export class EditRequestModel extends Model<EditRequestAttributes> {
  static urlRoot = PATH

  get isApproved(): boolean {
    return this.get('approved') === true
  }

  get isRejected(): boolean {
    return this.get('approved') === false
  }

  get isPending(): boolean {
    // Whatever is neither true nor false counts as pending, so null and a missing value do too.
    return !this.isApproved && !this.isRejected
  }

  get date(): DateTime {
    // Cut to the start of the day, so that two requests of one date compare as equal.
    return stringToDate(this.get('date'), StringToDateFormat.iso).startOf('day')
  }

  /**
   * Reads the same attribute as `attendanceShiftId`; a change to one getter belongs in the other
   * as well.
   */
  get shiftId() {
    return this.ownOrFalse('attendanceShiftId')
  }

  get attendanceShiftId() {
    return this.ownOrFalse('attendanceShiftId')
  }

  get locationType() {
    return this.ownOrFalse('locationType')
  }

  get requestType() {
    return this.ownOrFalse('requestType')
  }

  get workable() {
    return this.ownOrFalse('workable')
  }

  /**
   * The attribute behind it has the longer name `timeSettingsBreakConfigurationId`, which is the
   * one to use with `get` and `set`.
   */
  get timeSettingsBreakConfigId() {
    return this.ownOrFalse('timeSettingsBreakConfigurationId')
  }

  get isOpen(): boolean {
    // A request without a beginning isn't open, even though it has no end either.
    return Boolean(this.get('clockIn')) && !this.get('clockOut')
  }

  get isValidLocationType(): boolean {
    return isWorkLocationType(this.get('locationType'))
  }

  getDefaultWorkLocationType(hasWorkLocation: boolean) {
    return hasWorkLocation ? WorkLocationTypes.OFFICE : null
  }
}

export class EditRequestCollection extends CacheableCollection<EditRequestModel> {
  override url() {
    return PATH
  }

  override model() {
    return EditRequestModel
  }

  withPendingStatus(): EditRequestModel[] {
    return this.filter(({ isPending }) => isPending)
  }

  withApprovedStatus(): EditRequestModel[] {
    return this.filter(({ isApproved }) => isApproved)
  }

  withRejectedStatus(): EditRequestModel[] {
    return this.filter(({ isRejected }) => isRejected)
  }
}

/** Each request as the platform had it last, so that open forms can follow it. Lists have their own order and choice. */
export const editRequestStore = createSingleton(EditRequestCollection, { emptiedAtLogout: true })
