import type { PostThumbnailDataFragment } from '@/data/graphql/generated/fragments/PostThumbnailData'

/** A post with as little as the platform may send. */
export const post: PostThumbnailDataFragment = {
  __typename: 'PostsPost',
  id: 7,
  allowCommentsAndReactions: true,
  author: null,
  commentsConnection: { __typename: 'PostsPostCommentsConnection', totalCount: 2 },
  coverImageUrl: null,
  description: null,
  endsAt: null,
  eventOn: null,
  group: { __typename: 'PostsGroup', id: 3 },
  location: null,
  newReactions: [],
  publishedAt: null,
  reactionsCount: 0,
  savedAttachments: [],
  sendNotifications: null,
  startsAt: null,
  target: { __typename: 'ApiCoreAccess', id: 9, avatarFull: '/files/9.png', fullName: 'Ana Gil' },
  targetName: null,
  title: ' Bread ',
  type: 'Posts::V2::Announcement',
  visitsCount: null,
  workiversaryCount: null,
  createdAt: '2026-05-20T10:00:00Z',
}
