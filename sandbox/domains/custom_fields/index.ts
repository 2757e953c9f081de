/*
 * Registers the custom field tables and their routes with the sandbox.
 */
import type { Domain } from '../../core/domain'
import { customFieldRoutes } from './routes'
import { customFields } from './state'

export const domain: Domain = { seedAtStart: [customFields], routes: customFieldRoutes }
