/*
 * Checks how tabs are sorted, hidden and split between the bar and the More sheet, and how one is
 * opened by its id. The tests share one store, whose More item is set once; each brings its own
 * list with setTabs.
 */
import { bottomNavigatorStore, type TabItem } from './bottomNavigatorStore'
import { navigationRef } from './navigationRef'
import { ROUTES } from './routes'
import { safeTabNavigation } from './safeTabNavigation'

const names = Object.values(ROUTES)

/**
 * The weight also picks the route name, by which the last test tells the tabs apart.
 */
const toTab = (id: string, weight = 1, renderIf = () => true): TabItem => ({
  id,
  name: names[weight] ?? ROUTES.homeTab,
  component: () => null,
  icon: 'home',
  i18nKey: 'common.home',
  weight,
  renderIf,
})
const tabs = (count: number) => Array.from({ length: count }, (_, index) => toTab(String(index), index))

const store = bottomNavigatorStore()
store.setMoreItem(toTab('more'))

// From four tabs on, the More item joins the bar. Of 9 tabs 5 are left over; 5 % 4 is 1, so a row
// holds three and 2 rows are needed. Of 17 it is 13, again three to a row, in 5 rows.
test.each([
  [3, 3, 0, 0],
  [4, 5, 0, 0],
  [5, 5, 1, 1],
  [9, 5, 5, 2],
  [16, 5, 12, 3],
  [17, 5, 13, 5],
])('of %i tabs %i are in the bar and %i behind "More", in %i rows', (count, inBar, behindMore, rows) => {
  store.setTabs(tabs(count))
  expect(store.bottomTabs).toHaveLength(inBar)
  expect(store.moreTabs).toHaveLength(behindMore)
  expect(store.moreTabsRows).toBe(rows)
})

test('hidden tabs and the inbox are in neither; a tab without a rule can not be told to be visible', () => {
  store.setTabs([toTab('last', 9), toTab('hidden', 1, () => false), toTab('inbox'), toTab('first', 0)])
  expect(store.tabs.map(({ id }) => id)).toEqual(['first', 'last'])
  // Overwritten by spreading, since undefined passed to toTab would bring back its default rule.
  store.setTabs([{ ...toTab('first'), renderIf: undefined }])
  expect(store.isTabVisible('first')).toBe(false)
})

test('a tab opens by its id, by way of "More" when the bar has no room for it, and not when it is hidden', () => {
  const dispatch = jest.spyOn(navigationRef, 'dispatch').mockImplementation(() => {})
  store.setTabs([...tabs(6), toTab('hidden', 9, () => false)])
  safeTabNavigation('1')
  safeTabNavigation('5')
  safeTabNavigation('hidden')
  const opened = dispatch.mock.calls.map(([action]) => 'payload' in action && action.payload)
  // The lengths must match too, so the hidden tab may not dispatch a third action.
  expect(opened).toMatchObject([{ name: names[1] }, { name: ROUTES.moreBottomSheet }])
  expect(store.currentTabName).toBe(names[5])
})
