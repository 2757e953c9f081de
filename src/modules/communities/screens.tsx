import { lateComponent } from '@/core/hooks'
import { type InnerScreen, ROUTES, type ScreenTable } from '@/core/navigation'

import { withTexts } from '@/orlim/atoms/DescriptionHTML'

import { CommunitiesProvider } from './records/CommunitiesProvider'

declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    [ROUTES.communitiesTab]: InnerScreen<typeof ROUTES.communities>
    [ROUTES.communities]: FeedParams | undefined
    /** A link's id is text, and may be no number at all. */
    [ROUTES.postShow]: { id: number | string }
  }
}

export interface FeedParams {
  /** A post to open, as a link names it. */
  id?: string
  /** The community to begin with. */
  groupIdentifier?: string
  /** The kind of posts to begin with. */
  eventType?: string | null
}

const PostShow = lateComponent(() => withTexts(import('./post/PostShow')))

export const screens: ScreenTable = {
  [ROUTES.communities]: { component: lateComponent(() => import('./feed/Communities')) },
  [ROUTES.postShow]: { component: PostShow },
}

/** The same post over the tabs, for whoever comes from elsewhere. */
export const PostShowWithCommunitiesProvider = () => (
  <CommunitiesProvider>
    <PostShow />
  </CommunitiesProvider>
)
