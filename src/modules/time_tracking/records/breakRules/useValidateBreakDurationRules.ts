/*
 * Fetches break settings by id and checks a day's entries against one of them.
 * `useValidateBreakDurationRules` gets the list through `useFetchBreakSettings`, picks a setting
 * and hands it to `validateBreakDurationRules`, which works the errors out anew at each render.
 */
import { useQuery } from '@apollo/client/react'

import { FetchBreakSettingsDocument } from '@/data/graphql/generated/operations/FetchBreakSettings'
import type { ShiftModel } from '@/data/stores/attendance'

import { type BreakSetting, validateBreakDurationRules } from './validateBreakDurationRules'

/**
 * One shared array, so that `breakSettings` keeps its identity between renders while there is no
 * data.
 */
const noSettings: readonly BreakSetting[] = []

interface Settings {
  attendanceEmployeesSettingIds: number[]
  skip?: boolean
}

export function useFetchBreakSettings({ attendanceEmployeesSettingIds, skip = false }: Settings) {
  // An empty list of ids sends no query.
  const { data, loading, refetch } = useQuery(FetchBreakSettingsDocument, {
    variables: { attendanceEmployeesSettingIds },
    skip: skip || attendanceEmployeesSettingIds.length === 0,
  })
  const breakSettings: readonly BreakSetting[] = data?.attendance?.breakSettingsConnection.nodes ?? noSettings
  return { loading, breakSettings, refetch }
}

interface Options {
  /** An entry that is about to be saved. */
  shift?: ShiftModel
  skip?: boolean
}

/** The rules hold for those who record their breaks themselves. */
export function useValidateBreakDurationRules(
  shifts: readonly ShiftModel[],
  attendanceEmployeesSettingId: number | null | undefined,
  { shift, skip }: Options = {},
) {
  const { breakSettings } = useFetchBreakSettings({
    attendanceEmployeesSettingIds: attendanceEmployeesSettingId ? [attendanceEmployeesSettingId] : [],
    skip,
  })
  // Without a match, as while the answer is still on its way, `setting` is undefined and the check
  // returns no errors.
  const setting = breakSettings.find(({ manualBreaks, restTime }) => manualBreaks && restTime)
  return { errors: validateBreakDurationRules(shifts, setting, shift) }
}
