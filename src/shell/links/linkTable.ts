import { ROUTES, type ScreenName } from '@/core/navigation'

const { authLoadingScreen, bottomNavigatorScreen, demo } = ROUTES

/** A screen in the navigators, from the outermost one inwards. */
type Chain = readonly ScreenName[]

interface Link {
  /** Segments that begin with ":" become parameters of the screen, as the query's do. */
  path: string
  /** Older forms of the address, which lead to the same place. */
  alternatives?: readonly string[]
  opens: Chain
  /** The screen of the last stack that lies below, to go back to. */
  above?: ScreenName
}

const tab = (...chain: ScreenName[]): Chain => [authLoadingScreen, bottomNavigatorScreen, ...chain]

/** Every address that opens a screen. The order counts: each link passes through all of them. */
export const linkTable: readonly Link[] = [
  {
    path: 'documents/:document-id',
    alternatives: [
      'files/company-files/:document-type/:document-id',
      'my-documents/company-files/:document-type/:document-id',
      'my-documents/:document-type/:document-id',
      'employees/:employee-id/documents/:document-type/:document-id',
    ],
    opens: tab(ROUTES.documentsNavigator, ROUTES.documentsScreen),
  },
  { path: 'demo-start', opens: [demo, ROUTES.demoStart] },
  { path: 'demo-end', opens: [demo, ROUTES.demoEnd] },
  { path: 'posts/:id', opens: tab(ROUTES.communitiesTab, ROUTES.communities) },
  { path: 'expenses', opens: tab(ROUTES.expensablesNavigator) },
  {
    path: 'expenses/:expensableId',
    opens: tab(ROUTES.expensablesNavigator, ROUTES.expensableFormScreen),
    above: ROUTES.expensablesScreen,
  },
  {
    path: 'cards/:cardId',
    opens: tab(ROUTES.cardsNavigator, ROUTES.cardDetailsScreen),
    above: ROUTES.cardListScreen,
  },
  { path: 'inbox', opens: [authLoadingScreen, ROUTES.inbox] },
  { path: 'tasks', opens: tab(ROUTES.tasksTab) },
  {
    path: 'tasks/:id/:type/:task_identifier',
    opens: tab(ROUTES.tasksTab, ROUTES.taskDetailScreen),
    above: ROUTES.tasksListScreen,
  },
  { path: 'shifts/:viewType/:groupType/:year/:month/:day', opens: tab(ROUTES.shiftsScreen) },
  {
    path: 'product-tools',
    opens: tab(ROUTES.settingsStack, ROUTES.productTools),
    above: ROUTES.settingsScreen,
  },
  {
    path: 'my-trainings/:id/detail',
    opens: tab(ROUTES.trainings, ROUTES.trainingDetail),
    above: ROUTES.trainingsList,
  },
  { path: 'trainings/list', opens: tab(ROUTES.trainings, ROUTES.trainingsList) },
  { path: 'performance_process/reviews/*', opens: tab(ROUTES.performanceReviews) },
]
