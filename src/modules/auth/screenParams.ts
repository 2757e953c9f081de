import type { ROUTES } from '@/core/navigation'

declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    [ROUTES.passwordExpiredLoginScreen]: { username: string }
    /** `session` is the handle that came with the platform's question for the code. */
    [ROUTES.mfaLoginScreen]: { username: string; session: string }
  }
}
