import type { Routes } from '../../core/domain'

/** The communities of the company; everybody is in all of them. */
const POST_GROUPS = [
  { id: 1401, identifier: 'general', title: 'Everybody' },
  { id: 1402, identifier: 'celebrations', title: 'Celebrations' },
  { id: 1403, identifier: 'bakers', title: 'Bakers' },
]

export const postGroupRoutes: Routes = {
  'GET /posts/groups': () => POST_GROUPS,
}
