import type { PostsCommentModel } from '@/modules/calendar/celebrations/sendMessage'
import type { PostsReactionModel } from '@/modules/communities/records/reactions/PostsReactionCollection'
import type { PostsVisitModel } from '@/modules/communities/records/visits'
import type { AppRecord } from '../../core/appRecord'

export type PostType = 'Announcement' | 'Event' | 'Kudo' | 'Birthday' | 'Workiversary' | 'FirstDay'

export interface Post {
  id: number
  company_id: number
  type: PostType
  title: string | null
  description: string | null
  /** Who wrote it; the platform itself writes of birthdays and the like. */
  author_id: number | null
  /** The access of the person that it is about. */
  target_id: number | null
  group_id: number | null
  cover_file_id: number | null
  attachment_ids: number[]
  location: string | null
  starts_at: string | null
  ends_at: string | null
  published_at: string
  allow_comments_and_reactions: boolean
  /** Those who came before the seeds' visits are counted. */
  earlier_visits: number
  workiversary_count: number | null
}

export type Reaction = AppRecord<PostsReactionModel>

/** The text is HTML, as the web front end shows it. */
export interface Comment extends Omit<AppRecord<PostsCommentModel>, 'author_id'> {
  author_id: number | null
}

export interface Visit extends AppRecord<PostsVisitModel> {
  post_id: number
}
