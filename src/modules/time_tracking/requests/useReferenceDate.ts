import { DateTime } from 'luxon'

import { dateToBackendString } from '@/core/dates'
import { useAsyncData } from '@/core/hooks'
import { unlessRefused } from '@/data/http'
import { ShiftCollection } from '@/data/stores/attendance'

import type { EditRequestModel } from '../records/editRequests'
import type { EditRequestParams } from './routeParams'

/** Only an entry that begins before noon can belong to the evening before. */
const NOON = '12:00'

/**
 * The day for which the entry counts that a request is about. A list of requests can't tell: what begins after midnight
 * may belong to the evening before.
 */
export function useReferenceDate(
  request: EditRequestModel,
  { periodYear, periodMonth, shiftsDay }: EditRequestParams,
) {
  const { attendanceShiftId, employeeId, clockIn, date } = request.committedAttributes
  const openedFrom =
    periodYear && shiftsDay ? DateTime.local(periodYear, periodMonth ?? 1, shiftsDay) : undefined
  const dayBefore = DateTime.fromISO(date ?? '').minus({ days: 1 })
  const mayBeNightWork = !openedFrom && !!attendanceShiftId && (clockIn ?? '') < NOON

  const { data, ...question } = useAsyncData(async () => {
    if (!mayBeNightWork) return undefined
    const { year, month } = dayBefore
    const entries = new ShiftCollection()
    const query = { employee_id: employeeId, year, month, date: dateToBackendString(dayBefore) }
    await unlessRefused(entries.fetch({ awaitForNetwork: true, data: query }))
    return entries.get(attendanceShiftId) && dayBefore
  }, [])
  const day = openedFrom ?? data
  return { referenceDate: day ? dateToBackendString(day) : (date ?? ''), ...question }
}
