import { useQuery } from '@apollo/client/react'
import { useEffect } from 'react'

import { ErrorLogger } from '@/core/logging'
import { bottomNavigatorStore } from '@/core/navigation'
import { untilAnswered } from '@/core/network'
import { useCurrentAccessId } from '@/data/context'
import { TabConfigurationDocument } from '@/data/graphql/generated/operations/TabConfiguration'
import { isPassing } from '@/data/http'

import { configTabs } from '../tabs/configTabs'
import { getTabs, moreItem } from '../tabs/getTabs'

/** Should the rules never come, everybody has every tab: one too many is better than none. */
function forgetTabs() {
  const store = bottomNavigatorStore()
  store.setState('initial')
  store.setMoreItem(moreItem)
  store.setTabs(getTabs())
  store.setCurrentTab(store.firstTab)
}

/**
 * Works the tabs out once the start-up is done, and again whenever the platform's answer changes. A lost one is asked
 * for again: it also says which modules the company has, and without it nobody could clock in.
 */
export function useTabConfiguration(isStarted: boolean): void {
  const accessId = useCurrentAccessId({ cacheOnly: true })
  const { data, loading, error, refetch } = useQuery(TabConfigurationDocument, {
    variables: { accessId: accessId ?? 0 },
    skip: !accessId,
  })
  const isAnswerOnItsWay = loading && !data

  useEffect(() => {
    forgetTabs()
    return forgetTabs // whoever signs in next has others
  }, [])

  const isLost = Boolean(error)
  useEffect(() => {
    if (!isLost) return
    let isWanted = true
    untilAnswered(
      async () => isWanted && refetch(),
      () => isWanted,
    ).catch(() => {}) // nobody is signed in any more
    return () => {
      isWanted = false
    }
  }, [isLost, refetch])

  useEffect(() => {
    // Tabs that were shown before their answer would be taken away again, and a link opened in them with it.
    if (!isStarted || isAnswerOnItsWay) return
    const store = bottomNavigatorStore()
    if (!data) return store.setState('loaded')
    let isWanted = true
    const configure = async () => {
      if (!isWanted) return
      // An answer that comes late takes nobody away from what they are doing.
      if (store.state === 'initial') store.setState('loading')
      await configTabs(data)
    }
    const open = () => isWanted && store.setState('loaded')
    untilAnswered(configure, (failure, count) => {
      if (count === 1) ErrorLogger.trackError(failure, { hint: 'Error loading module or creating tabs' })
      open()
      return isWanted && isPassing(failure)
    }).then(open, () => {})
    return () => {
      isWanted = false
    }
  }, [isStarted, isAnswerOnItsWay, data])
}
