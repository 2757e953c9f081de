/*
 * Joins three route tables into one domain; on equal keys, later ones win.
 */
import type { Domain } from '../../core/domain'
import { becomeRoutes } from './become'
import { signInRoutes } from './signIn'
import { ssoRoutes } from './sso'

export const domain: Domain = {
  routes: { ...signInRoutes, ...ssoRoutes, ...becomeRoutes },
}
