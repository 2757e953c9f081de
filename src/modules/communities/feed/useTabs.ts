import { useEffect, useMemo, useState } from 'react'

import { useTranslation } from '@/core/i18n'
import { useCurrentAccessId } from '@/data/context'
import { hasSucceeded } from '@/data/http'
import { communitiesGroupStore } from '@/data/stores/communities'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { buildTabs } from './tabs'

/** The lists that the feed offers: one for each community of the person, and some that everybody has. */
export function useTabs() {
  const { t, i18n } = useTranslation()
  const showToast = useToast()
  const accessId = useCurrentAccessId()
  const [isFetching, setIsFetching] = useState(false)
  const [areGroupsLoaded, setAreGroupsLoaded] = useState(false)
  const { language } = i18n

  const fetchGroups = useEffectEvent(async () => {
    if (!accessId) return
    setIsFetching(true)
    try {
      const answer = await communitiesGroupStore().fetch({ data: { access_id: accessId } })
      if (!hasSucceeded(answer)) throw new Error('No groups came')
      setAreGroupsLoaded(true)
    } catch {
      showToast(t('common.error'), 'error')
    } finally {
      setIsFetching(false)
    }
  })
  useEffect(() => void fetchGroups(), [accessId, language])

  // Built from what the store holds at that moment: tabs that came and went by themselves would be pressed by mistake.
  const tabs = useMemo(
    () => buildTabs(communitiesGroupStore().fromCurrentUser, t),
    // eslint-disable-next-line react-hooks/exhaustive-deps
    [areGroupsLoaded, language],
  )
  return { tabs, isFetching }
}
