import { getCurrentAccessId } from '@/data/context'
import { fetchQuery } from '@/data/graphql'
import { ListPostsDocument } from '@/data/graphql/generated/operations/ListPosts'
import { requireSuccess } from '@/data/http'
import { communitiesGroupStore } from '@/data/stores/communities'
import { POST_TYPES } from '@/modules/communities'

/** The latest that people have written to the others. Each post lands in the cache, where its card reads it. */
export async function fetchNews() {
  const groups = communitiesGroupStore()
  const loading = groups.fetch({ data: { access_id: getCurrentAccessId() } })
  if (!groups.isEmpty)
    loading.catch(() => {}) // those that are known will do
  else requireSuccess(await loading)
  const groupIds = groups
    .toArray()
    .filter(({ isCommunity }) => isCommunity)
    .flatMap(group => group.get('id') ?? [])
  return fetchQuery(ListPostsDocument, {
    types: [POST_TYPES.announcement, POST_TYPES.event],
    groupIds,
    perPage: 3,
  })
}
