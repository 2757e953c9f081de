/*
 * Describes the tabs of the app: for each an id, a root component, a route name, an icon, label
 * keys and a weight. `configTabs` takes the list, adds a `renderIf` to each entry by its id and
 * hands the result to the navigation store, with `moreItem` passed separately because it is no tab
 * of its own. The list is built anew on each call, so the feature flag that shapes the settings
 * entry is asked again every time. Ids, not positions, tie an entry to its rule, and route names
 * are what the bar and the sheet compare with the current tab.
 */
import { ROUTES, type TabItem } from '@/core/navigation'
import { hasFeature } from '@/data/rights'
import { CalendarNavigator } from '@/modules/calendar'
import { Cards } from '@/modules/cards'
import { CommunitiesNavigator } from '@/modules/communities'
import { Documents } from '@/modules/documents'
import { Expenses } from '@/modules/expenses'
import { HomeNavigator } from '@/modules/home'
import { Inbox } from '@/modules/inbox'
import { EmployeesNavigator } from '@/modules/people'
import { Settings } from '@/modules/settings'
import { ShiftsNavigator } from '@/modules/shifts'
import { SpacesNavigator } from '@/modules/spaces'
import { Onboarding, Tasks } from '@/modules/tasks'
import { Timeoff } from '@/modules/time_off'
import { ClockIn } from '@/modules/time_tracking'
import { TrainingsNavigator } from '@/modules/trainings'
import { GoalsNavigator, PerformanceReviews } from '@/modules/web_app'

import { CustomMoreBottomTab } from './CustomMoreBottomTab'

/**
 * The look of the settings entry where `dev_mobile_contracts` is on. It is spread into that entry,
 * so id, route and component stay the same, and the rule for `settings` still applies.
 * `getTabLabel` takes the fallback key only when `common.profile` has no text; otherwise the first
 * key wins. `as const` keeps the keys as literals, which would otherwise widen to plain strings.
 */
const profileTab = {
  icon: 'user',
  i18nKey: 'common.profile',
  i18nKeyFallback: 'screens.profile.tabs.profile.title',
} as const

/**
 * The look of the same entry with the flag off. Without a fallback key, the label is
 * `common.settings` in any case. Whichever of the two is chosen has to bring both `icon` and
 * `i18nKey`, as the entry sets neither itself.
 */
const settingsTab = { icon: 'mobile-settings', i18nKey: 'common.settings' } as const

/** Keeps the ids apart, so that a rule for a tab that there isn't doesn't compile. */
const listTabs = <Id extends string>(tabs: (TabItem & { id: Id })[]) => tabs

/** Every tab that there is. Which of them a person sees is decided by the rules that `configTabs` adds. */
export const getTabs = () =>
  listTabs([
    {
      id: 'home',
      component: HomeNavigator,
      name: ROUTES.homeTab,
      icon: 'home',
      i18nKey: 'common.home',
      weight: 50,
    },
    {
      id: 'clockIn',
      component: ClockIn,
      name: ROUTES.clockInTab,
      icon: 'clock-in',
      i18nKey: 'common.clockin',
      weight: 400,
    },
    {
      id: 'shifts',
      component: ShiftsNavigator,
      name: ROUTES.shiftsScreen,
      icon: 'shifts',
      i18nKey: 'common.shifts',
      weight: 100,
    },
    {
      id: 'expenses',
      component: Expenses,
      name: ROUTES.expensablesNavigator,
      icon: 'mobile-expenses',
      i18nKey: 'common.expenses',
      weight: 200,
    },
    {
      id: 'communities',
      component: CommunitiesNavigator,
      name: ROUTES.communitiesTab,
      icon: 'mobile-feed',
      i18nKey: 'common.social',
      weight: 1100,
    },
    {
      id: 'onboarding',
      component: Onboarding,
      name: ROUTES.onboardingTab,
      icon: 'rocket',
      i18nKey: 'common.onboarding',
      weight: 50,
    },
    {
      id: 'tasks',
      component: Tasks,
      name: ROUTES.tasksTab,
      icon: 'check-circle-line',
      i18nKey: 'common.tasks',
      weight: 600,
    },
    {
      id: 'goals',
      component: GoalsNavigator,
      name: ROUTES.goalsTab,
      icon: 'performance',
      i18nKey: 'common.goals',
      weight: 650,
    },
    {
      id: 'performance_reviews',
      component: PerformanceReviews,
      name: ROUTES.performanceReviews,
      icon: 'performance',
      i18nKey: 'common.performance_reviews',
      weight: 640,
    },
    {
      id: 'timeoff',
      component: Timeoff,
      name: ROUTES.timeoffTab,
      icon: 'time-off',
      i18nKey: 'common.time_off',
      weight: 300,
    },
    {
      id: 'spaces',
      component: SpacesNavigator,
      name: ROUTES.spaces,
      icon: 'sidebar-space-control',
      i18nKey: 'common.spaces',
      weight: 1200,
    },
    {
      id: 'cards',
      component: Cards,
      name: ROUTES.cardsNavigator,
      icon: 'mobile-cards',
      i18nKey: 'common.cards',
      weight: 1000,
    },
    {
      id: 'calendar',
      component: CalendarNavigator,
      name: ROUTES.calendarScreen,
      icon: 'mobile-calendar',
      i18nKey: 'common.calendar',
      weight: 900,
    },
    {
      id: 'documents',
      component: Documents,
      name: ROUTES.documentsNavigator,
      icon: 'mobile-documents',
      i18nKey: 'common.documents',
      weight: 700,
    },
    {
      id: 'employees',
      component: EmployeesNavigator,
      name: ROUTES.employeeTab,
      icon: 'mobile-employees',
      i18nKey: 'common.people',
      weight: 800,
    },
    {
      id: 'settings',
      component: Settings,
      name: ROUTES.settingsStack,
      weight: 1300,
      ...(hasFeature('dev_mobile_contracts') ? profileTab : settingsTab),
    },
    {
      id: 'inbox',
      component: Inbox,
      name: ROUTES.inbox,
      icon: 'notifications',
      i18nKey: 'common.inbox',
      weight: 1100,
    },
    {
      id: 'trainings',
      component: TrainingsNavigator,
      name: ROUTES.trainings,
      icon: 'academic-cap',
      i18nKey: 'common.trainings',
      weight: 500,
    },
  ])

/**
 * A union of the literal ids above, from `home` to `trainings`, which grows by itself when an
 * entry is added. `configTabs` uses it for the keys of a partial record, so a tab may go without a
 * rule: `home` and `inbox` have none and get the general one for regular access. `more` is not
 * part of it, since that item stands outside the list.
 */
export type TabId = ReturnType<typeof getTabs>[number]['id']

/** The bar's last entry: it opens the sheet with all tabs that the bar has no room for. */
export const moreItem: TabItem = {
  id: 'more',
  component: CustomMoreBottomTab,
  name: ROUTES.moreBottomSheet,
  icon: 'more-options',
  i18nKey: 'common.more',
  weight: 0,
}
