export {
  fetchAttendanceEmployeeSettings,
  getClockInSource,
  getForgotClockOutToleranceMinutes,
  hasClockInLocationEnabled,
  hasGeofencingEnabled,
  hasGeolocationEnabled,
  hasMobileClockInEnabled,
  hasQRClockInEnabled,
  useHasClockInBreaksEnabled,
  useHasClockInLocationEnabled,
  useHasClockOutReminderEnabled,
  useHasDesktopClockInEnabled,
  useHasEditTimesheetAuthorization,
  useHasGeolocationBlockEnabled,
  useHasGeolocationEnabled,
  useHasMissingClockOutEnabled,
  useHasMobileClockInEnabled,
} from './attendanceSettings'
export { useFeatureAvailability } from './features'
export { AvailableModules, Features, type FeatureId, type ModuleId } from './ids'
export {
  expensesModuleEnabled,
  isModuleAvailable,
  shiftManagementModuleEnabled,
  timeoffModuleEnabled,
} from './modules'
export {
  canSeeOwnedAttendance,
  hasClockIn,
  hasTimeTracking,
  showClockInSection,
  showDocumentsSection,
  showInternalCompanyDocuments,
  showPublicCompanyDocuments,
} from './sections'
export { getFeatureAvailability, isSocialSectionVisible } from './socialSection'
export { checkForTabsVisibility } from './tabsVisibility'
export { useCanSeeAttendanceWidget } from './useCanSeeAttendanceWidget'
export { useTimeTrackingFeature, useTimeTrackingFeatureAvailability } from './timeTracking'
