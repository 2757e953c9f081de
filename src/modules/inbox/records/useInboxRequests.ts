import { useCallback, useEffect, useMemo, useState } from 'react'

import { useDay } from '@/core/hooks'
import { getAccesses } from '@/data/context'
import { useNonPaginatedListQuery } from '@/data/graphql'
import type { InboxRequestListItemFragment } from '@/data/graphql/generated/fragments/InboxRequestListItem'
import { ListInboxRequestsDocument } from '@/data/graphql/generated/operations/ListInboxRequests'

import { InboxRequestListItemModel, sortByUrgency } from './InboxRequestListItemModel'
import { useListLoading } from './waits'

/** All that waits for the person's answer, the most urgent first. */
export function useInboxRequests() {
  const today = useDay()
  const toModels = useCallback(
    (records: readonly InboxRequestListItemFragment[]) =>
      records.map(record => new InboxRequestListItemModel(record, today)),
    [today],
  )
  const { items, loading, totalResults, error, refresh, refreshing } = useNonPaginatedListQuery({
    query: ListInboxRequestsDocument,
    root: 'notifications',
    queryName: 'requests',
    formatter: toModels,
  })
  const areAvatarsLoading = useAvatars(items)

  return {
    inboxRequests: useMemo(() => sortByUrgency(items), [items]),
    /** Unknown until the first answer. */
    totalInboxRequests: items.length || (!loading && !error) ? totalResults : undefined,
    loading: useListLoading(loading || areAvatarsLoading),
    hasFailed: error !== undefined,
    refresh,
    refreshing,
  }
}

/** Loads the people whose pictures stand for requests, in one go; true until the first load has ended. */
function useAvatars(requests: readonly InboxRequestListItemModel[]): boolean {
  const ids = JSON.stringify(
    requests.map(({ avatarAccessIdentifier }) => avatarAccessIdentifier).filter(id => id !== undefined),
  )
  const [isFirstLoad, setIsFirstLoad] = useState(ids !== '[]')
  useEffect(() => {
    const load = async () => {
      await getAccesses(JSON.parse(ids)).catch(() => {}) // the cards have glyphs, too
      setIsFirstLoad(false)
    }
    void load()
  }, [ids])
  return isFirstLoad
}
