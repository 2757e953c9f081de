/*
 * Merges the home tab's params into the shared `ScreenParams`, for type checking alone.
 */
import type { InnerScreen, ROUTES } from '@/core/navigation'

declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    [ROUTES.homeTab]: InnerScreen<typeof ROUTES.home>
  }
}
