import type { Domain } from '../../core/domain'
import { clockRoutes } from './clock'
import { editRequestState } from './editRequests'
import { attendanceResolvers } from './graphql'
import { inconsistencyState } from './inconsistencies'
import { overtimeRoutes, overtimeState } from './overtime'
import { periodRoutes } from './periods'
import { settingRoutes } from './settingRoutes'
import { attendanceSettings } from './settings'
import { shiftState } from './shifts'
import { timesheetRoutes } from './timesheet'

export const domain: Domain = {
  state: [attendanceSettings, shiftState, overtimeState, editRequestState, inconsistencyState],
  routes: { ...clockRoutes, ...timesheetRoutes, ...periodRoutes, ...settingRoutes, ...overtimeRoutes },
  resolvers: attendanceResolvers,
}
