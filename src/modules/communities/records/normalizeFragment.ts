/*
 * Turns the cached fragment of a post into the plain values that screens draw. Missing values
 * become undefined, empty text, zero or an empty list, and the cover is sorted into either a video
 * or a picture. Besides its argument, the function reads the signed-in access and the store of
 * groups when it is called, so the same post can give another result later.
 */
import type { DateTime } from 'luxon'

import { getAbsoluteImageUri } from '@/core/config'
import { stringToDate } from '@/core/dates'
import { AccessSummaryModel, getCurrentAccessId } from '@/data/context'
import type { PostThumbnailDataFragment } from '@/data/graphql/generated/fragments/PostThumbnailData'
import { communitiesGroupStore } from '@/data/stores/communities'

import { isVideo } from './isVideo'
import { isCelebration } from './postTypes'
import { markOwnReactions, type ReactionItem } from './reactions/ReactionItem'

export interface PostAttachment {
  id: number
  name: string
  url: string
}

/** A post as every screen shows it. */
export interface PostViewModel {
  id: number
  title: string
  /** HTML. */
  description?: string
  /**
   * The platform's own name, such as "Posts::V2::Birthday"; empty when the post has none.
   */
  type: string
  location?: string
  allowCommentsAndReactions?: boolean
  commentsCount: number
  visitsCount: number
  startsAt?: string
  eventDate?: DateTime
  videoUri?: string
  /**
   * The cover if it is a picture, otherwise the face of whom a celebration is about.
   */
  imageToDisplay?: string
  isCelebration: boolean
  createdAt: string | null
  attachments: PostAttachment[]
  reactions: ReactionItem[]
  /** Known once the groups are loaded. */
  groupTitle?: string
  author?: AccessSummaryModel
}

export function normalizeFragment(post: PostThumbnailDataFragment): PostViewModel {
  const type = post.type ?? ''
  // An empty address counts as no cover, too, which "??" would let through and so block the
  // fallback below.
  const cover = post.coverImageUrl || undefined
  const isCoverVideo = isVideo(cover)
  // Without a picture a celebration falls back on the face, so a birthday with the cover "a.mp4"
  // has both a videoUri and an imageToDisplay.
  const picture = isCoverVideo ? undefined : cover
  const celebrates = isCelebration(type)
  return {
    id: post.id,
    title: post.title?.trim() ?? '',
    description: post.description ?? undefined,
    type,
    location: post.location ?? undefined,
    allowCommentsAndReactions: post.allowCommentsAndReactions ?? undefined,
    commentsCount: post.commentsConnection?.totalCount ?? 0,
    visitsCount: post.visitsCount ?? 0,
    startsAt: post.startsAt ?? undefined,
    eventDate: post.startsAt ? stringToDate(post.startsAt, 'iso') : undefined,
    videoUri: isCoverVideo ? cover : undefined,
    imageToDisplay: picture ?? (celebrates ? getAbsoluteImageUri(post.target?.avatarFull) : undefined),
    isCelebration: celebrates,
    createdAt: post.createdAt,
    attachments: (post.savedAttachments ?? []).map(({ id, filename, url }) => ({
      id,
      name: filename ?? '',
      url: url ?? '',
    })),
    reactions: markOwnReactions(post.newReactions, getCurrentAccessId()),
    groupTitle: communitiesGroupStore().get(post.group?.id)?.get('title'),
    author: post.author ? new AccessSummaryModel(post.author) : undefined,
  }
}
