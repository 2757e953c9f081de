/*
 * Fetches the attendance settings of the signed-in employee into the Apollo cache and answers
 * questions from there. One function requests them; the plain getters read the cache at the moment
 * of the call, while the hooks watch the same query and render again when its answer changes. Both
 * find the settings by the id in the context.
 */
import { useQuery } from '@apollo/client/react'

import {
  getCurrentAttendanceEmployeeSettingsId,
  useCurrentAttendanceEmployeeSettingsId,
} from '@/data/context'
import { fetchQuery, graphqlClient } from '@/data/graphql'
import type { AttendanceEmployeeSettingFragment } from '@/data/graphql/generated/fragments/AttendanceEmployeeSetting'
import { AttendanceEmployeeSettingsDocument } from '@/data/graphql/generated/operations/AttendanceEmployeeSettings'
import { hasFeature } from '@/data/rights'
import { Source } from '@/data/stores/attendance'

import { useTimeTrackingFeatureAvailability } from './timeTracking'

/** Asks how the signed-in person may clock in. Everything below only reads what came of it. */
export async function fetchAttendanceEmployeeSettings(): Promise<void> {
  const id = getCurrentAttendanceEmployeeSettingsId()
  // Without an id there is nothing to ask for, so the promise resolves with no request sent.
  if (id) await fetchQuery(AttendanceEmployeeSettingsDocument, { id })
}

/** How the signed-in person may clock in; nothing for somebody who doesn't, or before it is known. */
export function getAttendanceEmployeeSettings(): AttendanceEmployeeSettingFragment | undefined {
  const id = getCurrentAttendanceEmployeeSettingsId()
  if (!id) return undefined
  // `readQuery` sends nothing and gives null while the cache lacks the answer, which ends as
  // undefined here.
  const answer = graphqlClient.readQuery({ query: AttendanceEmployeeSettingsDocument, variables: { id } })
  return answer?.attendance?.employeesSetting ?? undefined
}

export const hasGeofencingEnabled = () => Boolean(getAttendanceEmployeeSettings()?.geofencing)
export const hasMobileClockInEnabled = () => Boolean(getAttendanceEmployeeSettings()?.mobileClockin)
export const hasGeolocationEnabled = () => Boolean(getAttendanceEmployeeSettings()?.geolocation)
export const hasQRClockInEnabled = () => Boolean(getAttendanceEmployeeSettings()?.qrCodeClockin)
export const hasClockInLocationEnabled = () => Boolean(getAttendanceEmployeeSettings()?.enableClockInLocation)

/** By which road the person clocks in, as the platform records it. */
export function getClockInSource(): Source {
  // Position goes before QR: with both switched on the source is `MOBILE_GEOLOCATION`. Settings
  // that are not known yet count as plain `MOBILE`.
  if (hasGeolocationEnabled()) return Source.MOBILE_GEOLOCATION
  return hasQRClockInEnabled() ? Source.QR_CODE : Source.MOBILE
}

/** How long somebody may work on before a running shift counts as forgotten. */
export const getForgotClockOutToleranceMinutes = () =>
  getAttendanceEmployeeSettings()?.forgotClockOutToleranceMinutes ?? 0

function useSettings() {
  const id = useCurrentAttendanceEmployeeSettingsId({ cacheOnly: true })
  // The 0 merely fills the variable; without an id `skip` keeps the query from running.
  const { data } = useQuery(AttendanceEmployeeSettingsDocument, {
    variables: { id: id ?? 0 },
    skip: !id,
    fetchPolicy: 'cache-only',
  })
  return id ? data?.attendance?.employeesSetting : undefined
}

/** @spare */
export const useHasGeofencingEnabled = () => Boolean(useSettings()?.geofencing)
export const useHasGeolocationEnabled = () => Boolean(useSettings()?.geolocation)
export const useHasGeolocationBlockEnabled = () => Boolean(useSettings()?.geolocationBlock)
export const useHasMobileClockInEnabled = () => Boolean(useSettings()?.mobileClockin)
export const useHasClockInLocationEnabled = () => Boolean(useSettings()?.enableClockInLocation)
export const useHasDesktopClockInEnabled = () => Boolean(useSettings()?.desktopClockin)
export const useHasClockInBreaksEnabled = () => Boolean(useSettings()?.enableBreaks)
/** @spare */
export const useHasOvertimeAuthorization = () => Boolean(useSettings()?.overtimeAuthorization)
export const useHasMissingClockOutEnabled = () => useSettings()?.forgotClockOut === 'missing_clock_out'

export function useHasEditTimesheetAuthorization() {
  // Called on a line of its own, not behind `&&`, because React needs the same hooks in the same
  // order at each render.
  const isOffered = useTimeTrackingFeatureAvailability('time_tracking_edit_timesheet_authorization')
  return Boolean(useSettings()?.editTimesheetAuthorization) && isOffered
}

export function useHasClockOutReminderEnabled() {
  const forgotClockOut = useSettings()?.forgotClockOut
  if (forgotClockOut === 'clock_out_reminder') return true
  // The flag decides for what is neither of the two options: 'disabled', or settings not loaded,
  // give true with `clockout_reminder` on. 'missing_clock_out' gives false even then.
  return forgotClockOut !== 'missing_clock_out' && hasFeature('clockout_reminder')
}
