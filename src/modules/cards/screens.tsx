import { lateComponent } from '@/core/hooks'
import type { InnerScreen, ROUTES } from '@/core/navigation'

declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    [ROUTES.cardsNavigator]: InnerScreen<typeof ROUTES.cardListScreen | typeof ROUTES.cardDetailsScreen>
    [ROUTES.cardDetailsScreen]: { cardId: string; disableAnimation?: boolean }
    [ROUTES.cardSpendingControls]: { cardId: string }
    [ROUTES.cardPin]: { cardId: string }
  }
}

export const CardList = lateComponent(() => import('./list/CardList'))
export const CardDetails = lateComponent(() => import('./details/CardDetails'))
export const CardPin = lateComponent(() => import('./pin/CardPin'))
export const CardSpendingControls = lateComponent(() => import('./controls/CardSpendingControls'))
