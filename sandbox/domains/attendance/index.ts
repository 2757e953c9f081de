/*
 * Joins the attendance route tables and resolvers into one domain and names two states to seed at
 * start; where two tables share a route key, the later spread wins.
 */
import type { Domain } from '../../core/domain'
import { clockRoutes } from './clock'
import { editRequestState } from './editRequests'
import { attendanceResolvers } from './graphql'
import { overtimeRoutes, overtimeState } from './overtime'
import { periodRoutes } from './periods'
import { settingRoutes } from './settingRoutes'
import { timesheetRoutes } from './timesheet'

export const domain: Domain = {
  routes: { ...clockRoutes, ...timesheetRoutes, ...periodRoutes, ...settingRoutes, ...overtimeRoutes },
  resolvers: attendanceResolvers,
  seedAtStart: [overtimeState, editRequestState],
}
