/*
 * Checks which posts the feed asks for after somebody was sent there by an event type, a group or
 * both. The tests compare query params, not tab ids, since ids change with each build.
 */
import { t } from '@/core/i18n'
import { CommunitiesGroupModel } from '@/data/stores/communities'

import { buildTabs, chooseTab, getQueryParamsFromTab } from './tabs'

const groups = [
  { id: 1, identifier: 'celebrations', title: 'Celebrations' },
  { id: 2, identifier: 'bakers', title: 'Bakers' },
].map(group => new CommunitiesGroupModel(group))
const tabs = buildTabs(groups, t)

/**
 * Goes the way of useData: an id that is not among the tabs finds none, and so asks for the news.
 */
const asksFor = (...wanted: Parameters<typeof chooseTab>) => {
  const id = chooseTab(...wanted)
  return getQueryParamsFromTab(wanted[0].find(tab => tab.id === id))
}
const news = { types: ['Event', 'Announcement', 'Kudo'] }

// The first tab is the one of the bakers, group 2. An unheard type keeps somebody there, but a
// group that is named beside it still counts.
test('people are sent to the tab that they were told of', () => {
  expect(asksFor(tabs, {})).toEqual(news)
  expect(asksFor(tabs, { groupIdentifier: 'bakers' })).toEqual({ groupIds: [2] })
  expect(asksFor(tabs, { eventType: 'FirstDay' })).toEqual({ types: ['FirstDay'] })
  expect(asksFor(tabs, { eventType: 'Unheard' }, tabs[0]?.id)).toEqual({ groupIds: [2] })
  expect(asksFor(tabs, { eventType: 'Unheard', groupIdentifier: 'bakers' })).toEqual({ groupIds: [2] })
})

// The last case passes an id such as "1 2" to tabs that were built later, whose ids begin with
// another number. It matches none of them.
test('celebrations are no community, and a choice doesn’t outlast the tabs that it was made among', () => {
  expect(tabs.filter(({ strategy }) => strategy === 'group')).toHaveLength(1)
  expect(asksFor(tabs, { eventType: 'Celebrations' }).types).toContain('Birthday')
  expect(asksFor(buildTabs(groups, t), { eventType: 'Unheard' }, tabs[0]?.id)).toEqual(news)
})
