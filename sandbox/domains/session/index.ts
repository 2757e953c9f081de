import type { Domain } from '../../core/domain'
import { becomeRoutes } from './become'
import { signInRoutes } from './signIn'
import { ssoRoutes } from './sso'
import { sessions } from './state'

export const domain: Domain = {
  state: [sessions],
  routes: { ...signInRoutes, ...ssoRoutes, ...becomeRoutes },
}
