/*
 * Reads the signed-in person's employment from the current context at each call, with undefined
 * for whatever is missing on the way.
 */
import { readCurrent } from './bootstrap'

export const getCurrentEmployee = () => readCurrent()?.employee ?? undefined

export const getCurrentEmployeeId = () => getCurrentEmployee()?.id

/**
 * Taken from the legal entity, whereas the next getter goes by the contract.
 */
export const getCurrentEmployeeLegalEntityCountry = () =>
  getCurrentEmployee()?.legalEntity?.country ?? undefined

export const getCurrentEmployeeContractCountry = () =>
  getCurrentEmployee()?.referenceContract?.country ?? undefined

export const getCurrentLocationId = () => getCurrentEmployee()?.locationId ?? undefined

export const getCurrentAttendanceEmployeeSettingsId = () =>
  getCurrentEmployee()?.attendanceEmployeesSettingId ?? undefined
