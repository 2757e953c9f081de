/*
 * Decides which sections the signed-in person gets to see, by combining modules, rights and the
 * employee's own record. It reads stores and cache at the moment of the call and asks no server,
 * so what isn't loaded yet counts as no.
 */
import { graphqlClient } from '@/data/graphql'
import { BootstrapDocument } from '@/data/graphql/generated/operations/Bootstrap'
import { can, Verbs } from '@/data/rights'
import { accessStore, employeeStore, type EmployeeModel } from '@/data/stores/people'

import { hasMobileClockInEnabled } from './attendanceSettings'
import { hasTimeTrackingModule } from './modules'

/** Nobody while no access is loaded: parts of the app ask before the sign-in has finished. */
const getEmployee = (): EmployeeModel | null | undefined =>
  accessStore().find({ current: true }) && employeeStore().current

export function canSeeOwnedAttendance(): boolean {
  const answer = graphqlClient.readQuery({ query: BootstrapDocument })
  return answer?.attendance?._policies?.sidebarSeeAttendanceTopLevelItem?.can ?? false
}

/** Whether the person has timesheets to look at. */
export function hasTimeTracking(): boolean {
  const employee = getEmployee()
  if (!employee || !hasTimeTrackingModule() || !canSeeOwnedAttendance()) return false
  return Boolean(employee.attendable) && !employee.isContractDaily
}

/**
 * Looks at neither the contract nor the attendance policy: somebody on a daily contract has no
 * time tracking but may clock in, and so still gets the clock-in section.
 */
export const hasClockIn = (): boolean =>
  hasMobileClockInEnabled() && Boolean(getEmployee()?.attendable) && hasTimeTrackingModule()

export const showClockInSection = () => hasClockIn() || hasTimeTracking()

export const showDocumentsSection = () => can(Verbs.readDocuments, getEmployee())
export const showPublicCompanyDocuments = () => can(Verbs.seePublicDocuments, getEmployee())
export const showInternalCompanyDocuments = () => can(Verbs.seeInternalDocuments, getEmployee())
