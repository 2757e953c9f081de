import type { Translate } from '@/core/i18n'
import type { CommunitiesGroupModel } from '@/data/stores/communities'

import { POST_TYPES } from '../records/postTypes'
import type { FeedParams } from '../screens'

type PostType = (typeof POST_TYPES)[keyof typeof POST_TYPES]

/** One of the lists that the feed can show. */
export type FeedTab = { id: string; title: string; eventType: string } & (
  | { strategy: 'group'; value: number; groupIdentifier: string | null }
  | { strategy: 'celebrations' }
  | { strategy: 'type'; value: PostType }
)

let builds = 0

/** Each build has new ids: a choice made among the tabs of an earlier one doesn't hold for it. */
export function buildTabs(groups: readonly CommunitiesGroupModel[], t: Translate): FeedTab[] {
  const build = ++builds
  const ofType = (title: string, value: PostType): FeedTab => ({
    id: `${build} ${value}`,
    title,
    strategy: 'type',
    value,
    eventType: value,
  })
  const ofGroup = (group: CommunitiesGroupModel): FeedTab[] => {
    const { id, identifier = null, title = '' } = group.toJS()
    if (!id || !group.isCommunity) return []
    const tab = { id: `${build} ${id}`, title, value: id, groupIdentifier: identifier }
    return [{ ...tab, strategy: 'group', eventType: 'Custom Group' }]
  }
  return [
    ...groups.flatMap(ofGroup),
    {
      id: `${build} celebrations`,
      title: t('posts.celebrations.title'),
      strategy: 'celebrations',
      eventType: 'Celebrations',
    },
    ofType(t('posts.birthdays.title'), POST_TYPES.birthday),
    ofType(t('posts.new_joiners.title'), POST_TYPES.first_day),
    ofType(t('posts.workiversaries.title'), POST_TYPES.workiversary),
    ofType(t('posts.kudos.title'), POST_TYPES.kudo),
  ]
}

/** What the list of a tab asks for. Without a tab it shows what is new, but for celebrations. */
export function getQueryParamsFromTab(tab: FeedTab | undefined): { types?: string[]; groupIds?: number[] } {
  if (!tab) return { types: [POST_TYPES.event, POST_TYPES.announcement, POST_TYPES.kudo] }
  if (tab.strategy === 'group') return { groupIds: [tab.value] }
  if (tab.strategy === 'type') return { types: [tab.value] }
  return { types: [POST_TYPES.birthday, POST_TYPES.workiversary, POST_TYPES.first_day, POST_TYPES.kudo] }
}

/** The tab that somebody was sent to, if any. One that doesn't exist leaves them where they are. */
export function chooseTab(
  tabs: readonly FeedTab[],
  { eventType, groupIdentifier }: FeedParams,
  currentId?: string,
): string | undefined {
  if (!eventType && !groupIdentifier) return undefined
  const ofType = tabs.find(tab => tab.eventType === eventType)
  const ofGroup = tabs.find(
    tab => groupIdentifier && tab.strategy === 'group' && tab.groupIdentifier === groupIdentifier,
  )
  return (ofType ?? ofGroup)?.id ?? currentId
}
