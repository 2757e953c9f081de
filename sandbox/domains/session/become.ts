/*
 * Lets staff open a session on another person's access, and tells clients whether such acting is
 * going on.
 */
import { found, refuse } from '../../core/answer'
import type { Routes } from '../../core/domain'
import { people } from '../people/state'
import { newToken, sessions } from './state'

/** Somebody of the platform's own staff acting as another person. */
export const becomeRoutes: Routes = {
  'POST /become': call => {
    if (!call.me.access.is_staff) return refuse(403, 'Only staff can act as somebody else.')
    const access = found(people(call).accesses.get(call.body.number('become_id')), 'access')
    const token = newToken()
    // The mark is kept on the session, where `staff_become` reads it; the person's access is left
    // unchanged.
    sessions(call).open.set(token, { accessId: access.id, isStaffBecome: true })
    return { access_token: token, refresh_token: newToken() }
  },

  'GET /accesses/staff_become': call => ({ become: call.session.isStaffBecome === true }),
  'GET /accesses/admin_become': call => ({ become: call.me.user.has_stand_in }),
}
