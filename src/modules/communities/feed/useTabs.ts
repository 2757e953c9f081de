import { useMemo } from 'react'

import { useAsyncData } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { useCurrentAccessId } from '@/data/context'
import { requireSuccess } from '@/data/http'
import { communitiesGroupStore } from '@/data/stores/communities'

import { buildTabs } from './tabs'

/** The lists that the feed offers: one for each community of the person, and some that everybody has. */
export function useTabs() {
  const { t, i18n } = useTranslation()
  const accessId = useCurrentAccessId()
  const { language } = i18n

  const fetchGroups = async () => {
    if (accessId) requireSuccess(await communitiesGroupStore().fetch({ data: { access_id: accessId } }))
    return communitiesGroupStore().fromCurrentUser
  }
  const { data: groups, loading, hasFailed, retry } = useAsyncData(fetchGroups, [accessId, language])

  // Built from what the store holds at that moment: tabs that came and went by themselves would be pressed by mistake.
  const tabs = useMemo(
    () => buildTabs(groups ?? communitiesGroupStore().fromCurrentUser, t),
    // eslint-disable-next-line react-hooks/exhaustive-deps
    [groups, language],
  )
  /** Groups that are known already will do. */
  const onRetryGroups = hasFailed && communitiesGroupStore().isEmpty ? retry : undefined
  return { tabs, isFetching: loading, onRetryGroups }
}
