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

export interface Reaction {
  id: number
  post_id: number
  /** An access. */
  author_id: number
  /** The short name of an emoji. */
  code: string
}

export interface Comment {
  id: number
  post_id: number
  author_id: number | null
  /** HTML, as the web front end shows it. */
  text: string
  created_at: string
}

export interface Visit {
  id: number
  post_id: number
  access_id: number
}
