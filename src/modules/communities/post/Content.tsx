/*
 * Lays out one post from top to bottom: picture, video, day, event details, title, text,
 * attachments and, last, the footer. Each part but the footer shows only when the post has
 * something for it. Whether the text is whole is decided outside: isCut adds a notice below the
 * text, and its button calls onRetry. The comments ref is only handed on to the list inside
 * ContentFooter, so that the screen above can scroll and refresh it.
 */
import { memo, type Ref, useMemo } from 'react'
import { StyleSheet, View } from 'react-native'

import { formatStringDatetime } from '@/core/dates'
import { lateComponent } from '@/core/hooks'
import { DescriptionHTML } from '@/orlim/atoms/DescriptionHTML'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { DayIcon } from '@/orlim/cards/DayIcon'
import { MediaImage } from '@/orlim/cards/MediaImage'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'

import { Attachment } from '../components/Attachment'
import { EventDetails } from '../components/EventDetails'
import type { PostViewModel } from '../records/normalizeFragment'
import type { CommentsHandle } from './comments/PostCommentsList'
import { ContentFooter } from './ContentFooter'

/** The player is large, and few posts have a video. */
const Video = lateComponent(() => import('./Video'))

interface ContentProps {
  post: PostViewModel
  /** Only the beginning of its text could be had. */
  isCut: boolean
  onRetry: () => void
  comments: Ref<CommentsHandle>
}

export const Content = memo(function Content({ post, isCut, onRetry, comments }: ContentProps) {
  const { attachments, description, eventDate, imageToDisplay, startsAt, title, videoUri } = post
  // A post without a start gives a falsy value here, which leaves the event details out below.
  const eventOn = useMemo(() => startsAt && formatStringDatetime(startsAt), [startsAt])
  // Settles two things together: the padding under the picture or video, and whether the day leaf
  // is pulled up over it. With neither of them the leaf must stay where it is, as there is nothing
  // above to cover.
  const hasMedia = imageToDisplay !== undefined || videoUri !== undefined
  return (
    <View>
      {imageToDisplay && <MediaImage uri={imageToDisplay} withBlur={post.isCelebration} />}
      {videoUri && <Video uri={videoUri} />}
      <View style={[styles.content, hasMedia && styles.belowMedia]}>
        {eventDate && (
          <View style={[styles.day, hasMedia && styles.raised]}>
            <DayIcon date={eventDate} />
          </View>
        )}
        {eventOn && <EventDetails location={post.location} eventOn={eventOn} />}
        {!!title && (
          <TextComponent accessibilityRole="header" fontSize="24" fontWeight="semibold">
            {title}
          </TextComponent>
        )}
        {description && <DescriptionHTML description={description} />}
        {description && isCut && <LoadFailure isPart onRetry={onRetry} />}
        {attachments.map(({ id, name, url }) => (
          <Attachment key={id} title={name} url={url} />
        ))}
        <ContentFooter post={post} comments={comments} />
      </View>
    </View>
  )
})

/**
 * Used as a negative top margin. It counts from below the padding of belowMedia, so the leaf
 * covers the picture by 40 less that padding.
 */
const LEAF_OVER_PICTURE = 40

const styles = StyleSheet.create({
  content: { gap: dimensions.s16, paddingHorizontal: dimensions.s16 },
  belowMedia: { paddingTop: dimensions.s16 },
  day: { alignSelf: 'flex-start' },
  raised: { marginTop: -LEAF_OVER_PICTURE },
})
