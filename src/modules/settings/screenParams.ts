/*
 * Tells the navigation's types that the weekday picker's route needs a `reminderId`.
 */
import type { ROUTES } from '@/core/navigation'

declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    [ROUTES.clockInWeedaysPicker]: { reminderId: string }
  }
}
