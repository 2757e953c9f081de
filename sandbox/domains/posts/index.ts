import type { Domain } from '../../core/domain'
import { postGroupRoutes } from './groups'

export const domain: Domain = { routes: postGroupRoutes }
