import type { InnerScreen, ROUTES } from '@/core/navigation'

declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    [ROUTES.communitiesTab]: InnerScreen<typeof ROUTES.communities>
    /** A link brings the post's id as text. */
    [ROUTES.communities]: { id?: string; groupIdentifier?: string; eventType?: string | null } | undefined
    [ROUTES.postShow]: { id: number | string }
  }
}
