/*
 * Ties the routes of the cards' tab to their screens and states which params each one takes. The
 * components come through dynamic imports, so a screen's code is loaded apart from this table.
 */
import { lateComponent } from '@/core/hooks'
import { type InnerScreen, ROUTES, type ScreenTable } from '@/core/navigation'

/**
 * Merges into the interface of the navigation module, so a new route needs its entry here as well
 * as in the table below.
 */
declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    [ROUTES.cardsNavigator]: InnerScreen<typeof ROUTES.cardListScreen | typeof ROUTES.cardDetailsScreen>
    [ROUTES.cardDetailsScreen]: { cardId: string; disableAnimation?: boolean }
    [ROUTES.cardSpendingControls]: { cardId: string }
    [ROUTES.cardPin]: { cardId: string }
  }
}

export const screens: ScreenTable = {
  [ROUTES.cardListScreen]: { component: lateComponent(() => import('./list/CardList')) },
  [ROUTES.cardDetailsScreen]: {
    component: lateComponent(() => import('./details/CardDetails')),
    // CardList sets the flag when it opens an only card by itself.
    getOptions: ({ disableAnimation }) => ({ animation: disableAnimation ? 'none' : 'default' }),
  },
  [ROUTES.cardSpendingControls]: {
    component: lateComponent(() => import('./controls/CardSpendingControls')),
  },
  [ROUTES.cardPin]: { component: lateComponent(() => import('./pin/CardPin')) },
}
