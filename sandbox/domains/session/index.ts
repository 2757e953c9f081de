import type { Domain } from '../../core/domain'
import { sessionRoutes } from './routes'
import { sessions } from './state'

export const domain: Domain = { state: [sessions], routes: sessionRoutes }
