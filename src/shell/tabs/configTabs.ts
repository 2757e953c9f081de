import { bottomNavigatorStore, type TabItem } from '@/core/navigation'
import {
  checkForTabsVisibility,
  expensesModuleEnabled,
  isModuleAvailable,
  isSocialSectionVisible,
  shiftManagementModuleEnabled,
  showClockInSection,
  showDocumentsSection,
  timeoffModuleEnabled,
} from '@/data/availability'
import { getCurrentEmployee } from '@/data/context'
import type { TabConfigurationQuery } from '@/data/graphql/generated/operations/TabConfiguration'
import { hasFeature } from '@/data/rights'

import { getTabs, moreItem, type TabId } from './getTabs'

type Rule = () => boolean

const NEITHER = { hasActiveCards: false, hasShiftManagement: false }

/** Most rules hold for as long as the answers do; those given as functions of their own are asked each time. */
async function getRules(answer: TabConfigurationQuery) {
  const employee = getCurrentEmployee()
  const isWelcome = employee?.hasRegularAccess === false
  const hasTrainings = (answer.trainings?.trainingsConnection.totalCount ?? 0) > 0
  const hasExpenses = expensesModuleEnabled() && Boolean(employee?.hasRegularAccess)
  const hasShifts = shiftManagementModuleEnabled()

  const needsCheck = (hasExpenses || hasShifts) && employee
  const [check, communities] = await Promise.allSettled([
    needsCheck
      ? checkForTabsVisibility(employee.id)
      : { hasActiveCards: hasExpenses, hasShiftManagement: hasShifts },
    isSocialSectionVisible(),
  ])
  const { hasActiveCards, hasShiftManagement } = check.status === 'fulfilled' ? check.value : NEITHER
  const hasCommunities = communities.status === 'rejected' || communities.value

  const withRegularAccess =
    (isVisible: boolean | Rule): Rule =>
    () =>
      !isWelcome && (typeof isVisible === 'function' ? isVisible() : isVisible)

  const rules: Partial<Record<TabId, Rule>> = {
    clockIn: withRegularAccess(showClockInSection),
    shifts: withRegularAccess(hasShifts && hasShiftManagement),
    expenses: withRegularAccess(hasExpenses),
    cards: withRegularAccess(hasExpenses && hasActiveCards),
    communities: withRegularAccess(hasCommunities),
    onboarding: () => isWelcome,
    goals: withRegularAccess(isModuleAvailable('goals') && hasFeature('dev_mobile_goals')),
    performance_reviews: withRegularAccess(isModuleAvailable('review_process')),
    timeoff: withRegularAccess(timeoffModuleEnabled()),
    spaces: withRegularAccess(isModuleAvailable('space_control')),
    trainings: withRegularAccess(() => hasTrainings && isModuleAvailable('trainings')),
    documents: showDocumentsSection,
    settings: () => true,
  }
  return {
    rules,
    others: withRegularAccess(true),
    lost: [check, communities].find(({ status }) => status === 'rejected'),
  }
}

/** Asks for what the rules need, while the app still starts: they find it in the cache. */
export const askTabsAhead = (answer: TabConfigurationQuery) => getRules(answer)

/**
 * Works out which tabs the signed-in person sees. They stay where they are, unless that tab has gone. Nobody is kept
 * outside by a lost answer: the tabs stand without it, and then this fails.
 */
export async function configTabs(answer: TabConfigurationQuery): Promise<void> {
  const { rules, others, lost } = await getRules(answer)
  const tabs = getTabs().map((tab): TabItem => ({ ...tab, renderIf: rules[tab.id] ?? others }))
  const store = bottomNavigatorStore()
  store.setMoreItem(moreItem)
  store.setTabs(tabs)
  if (!store.tabs.some(({ name }) => name === store.currentTabName)) store.setCurrentTab(store.firstTab)
  if (lost?.status === 'rejected') throw lost.reason
}
