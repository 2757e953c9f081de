import { ROUTES, type ScreenName } from '@/core/navigation'

import linkPaths from './linkPaths.json'

const { authLoadingScreen, bottomNavigatorScreen, demo } = ROUTES

/** A screen in the navigators, from the outermost one inwards. */
type Chain = readonly ScreenName[]

interface Link {
  /** Segments that begin with ":" become parameters of the screen. The first names its record, if it shows one. */
  path: string
  /** Older forms of the address, which lead to the same place. */
  alternatives?: readonly string[]
  /**
   * What else the address may tell the screen, in its query. Pickers hand their choices back as parameters too, and
   * a link must not be able to choose.
   */
  query?: readonly string[]
  opens: Chain
  /** The screen of the last stack that lies below, to go back to. */
  above?: ScreenName
}

const tab = (...chain: ScreenName[]): Chain => [authLoadingScreen, bottomNavigatorScreen, ...chain]

/**
 * Every address that opens a screen. The order counts: each link passes through all of them. The addresses themselves
 * stand in a plain file, as the Android project is told of them too.
 */
export const linkTable: readonly Link[] = [
  {
    ...linkPaths.documents,
    opens: tab(ROUTES.documentsNavigator, ROUTES.documentsScreen),
  },
  {
    ...linkPaths.demoStart,
    query: ['apiEndpoint', 'frontendEndpoint'],
    opens: [demo, ROUTES.demoStart],
  },
  { ...linkPaths.demoEnd, opens: [demo, ROUTES.demoEnd] },
  {
    ...linkPaths.posts,
    query: ['groupIdentifier', 'eventType'],
    opens: tab(ROUTES.communitiesTab, ROUTES.communities),
  },
  { ...linkPaths.expenses, opens: tab(ROUTES.expensablesNavigator, ROUTES.expensablesScreen) },
  {
    ...linkPaths.expense,
    opens: tab(ROUTES.expensablesNavigator, ROUTES.expensableFormScreen),
    above: ROUTES.expensablesScreen,
  },
  {
    ...linkPaths.card,
    opens: tab(ROUTES.cardsNavigator, ROUTES.cardDetailsScreen),
    above: ROUTES.cardListScreen,
  },
  { ...linkPaths.inbox, opens: [authLoadingScreen, ROUTES.inbox, ROUTES.inboxList] },
  { ...linkPaths.tasks, opens: tab(ROUTES.tasksTab, ROUTES.tasksListScreen) },
  {
    ...linkPaths.task,
    opens: tab(ROUTES.tasksTab, ROUTES.taskDetailScreen),
    above: ROUTES.tasksListScreen,
  },
  { ...linkPaths.shifts, opens: tab(ROUTES.shiftsScreen, ROUTES.shiftsTableScreen) },
  {
    ...linkPaths.productTools,
    opens: tab(ROUTES.settingsStack, ROUTES.productTools),
    above: ROUTES.settingsScreen,
  },
  {
    ...linkPaths.training,
    query: ['sessionId'],
    opens: tab(ROUTES.trainings, ROUTES.trainingDetail),
    above: ROUTES.trainingsList,
  },
  { ...linkPaths.trainings, opens: tab(ROUTES.trainings, ROUTES.trainingsList) },
  { ...linkPaths.performanceReviews, opens: tab(ROUTES.performanceReviews) },
]
