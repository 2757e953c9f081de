/*
 * Shows one post as a card, given nothing but its id. The post itself comes from the cache, so the
 * list hands over numbers, and memo keeps a row still as long as its id and its border setting
 * stay the same. Start time, description and attachments each get a block when the post has them,
 * while the footer stands below in any case. A press leads to the post's own screen by the same
 * id.
 */
import { memo, useCallback, useMemo } from 'react'
import { StyleSheet, View } from 'react-native'

import { formatStringDatetime } from '@/core/dates'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { DescriptionHTML } from '@/orlim/atoms/DescriptionHTML'
import { PressableCard } from '@/orlim/cards/PressableCard'
import { dimensions } from '@/orlim/foundations/classicTheme'

import { useCachedPost } from '../../records/useCachedPost'
import { Attachment } from '../Attachment'
import { EventDetails } from '../EventDetails'
import { Footer } from './Footer'

interface PostThumbnailProps {
  postId: number
  /** A frame around has the border already, and takes the presses. */
  hideBorders?: boolean
}

/** A post in a list, which has brought it. */
export const PostThumbnail = memo(function PostThumbnail({
  postId,
  hideBorders = false,
}: PostThumbnailProps) {
  const { navigate } = useStackNavigation()
  const post = useCachedPost(postId)
  const startsAt = post?.startsAt
  // A post without a start time keeps a falsy value here, and so the event block is left out.
  const eventOn = useMemo(() => startsAt && formatStringDatetime(startsAt), [startsAt])
  const handlePress = useCallback(() => navigate(ROUTES.postShow, { id: postId }), [navigate, postId])
  // This has to stay below the hooks above: React wants the same hooks on each render, and a post
  // can arrive in the cache after a first render without it.
  if (!post) return null

  const { attachments, description, imageToDisplay } = post
  return (
    <PressableCard
      title={post.title}
      date={post.eventDate}
      image={imageToDisplay ? { src: imageToDisplay, isBlurred: post.isCelebration } : undefined}
      hideBorders={hideBorders}
      onPress={handlePress}
    >
      {eventOn && (
        <View style={styles.event}>
          <EventDetails location={post.location} eventOn={eventOn} />
        </View>
      )}
      {description && (
        <DescriptionHTML compact description={description} numberOfLines={2} containerStyle={styles.text} />
      )}
      {attachments.length > 0 && (
        <View style={styles.attachments}>
          {attachments.map(({ id, name, url }) => (
            <Attachment key={id} title={name} url={url} />
          ))}
        </View>
      )}
      <View style={styles.footer}>
        <Footer post={post} />
      </View>
    </PressableCard>
  )
})

const styles = StyleSheet.create({
  event: { marginTop: dimensions.s16 },
  text: { marginTop: dimensions.s8 },
  attachments: { gap: dimensions.s16, marginTop: dimensions.s16 },
  footer: { marginTop: dimensions.s16 },
})
