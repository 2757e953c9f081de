/*
 * Closes a post with its writer and age, the number of views and, where the post allows it,
 * reactions and comments. One flag, allowCommentsAndReactions, governs both of these: without it
 * the comments list isn't mounted, so it asks for nothing and its ref stays empty. That ref comes
 * from PostShow by way of Content, and PostCommentsList fills it with the means to scroll and
 * refresh.
 */
import { memo, type Ref } from 'react'
import { StyleSheet, View } from 'react-native'

import { useAgo } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'

import { Counter } from '../components/Counter'
import { Dot } from '../components/Dot'
import { Reactions } from '../components/reactions/Reactions'
import type { PostViewModel } from '../records/normalizeFragment'
import { REACTION_BY_RESOURCE } from '../records/reactions/reactionActions'
import { Author } from './Author'
import { type CommentsHandle, PostCommentsList } from './comments/PostCommentsList'

interface ContentFooterProps {
  /**
   * usePost memoises this object and a ref object stays the same, so the footer needn't be drawn
   * again when only isCut or onRetry has changed in Content.
   */
  post: PostViewModel
  comments: Ref<CommentsHandle>
}

/** Who wrote it and who has seen it, and what they say to it. */
export const ContentFooter = memo(function ContentFooter({ post, comments }: ContentFooterProps) {
  const { t } = useTranslation()
  // The author may be missing or have no name. The dot then goes as well, since it only parts the
  // name from the time.
  const { id, author, reactions, visitsCount } = post
  const ago = useAgo(post.createdAt)
  return (
    <View style={styles.footer}>
      <View style={styles.row}>
        {author?.fullName && (
          <>
            <Author accessId={author.id} fullName={author.fullName} avatar={author.avatar} />
            <Dot />
          </>
        )}
        <TextComponent fontWeight="medium" color="grey800" style={styles.ago}>
          {ago}
        </TextComponent>
      </View>
      <Counter icon="eye" iconSize="s24" text={t('screens.home.communities.view', { count: visitsCount })} />
      {post.allowCommentsAndReactions && (
        <>
          <Reactions
            resourceId={id}
            reactions={reactions}
            addReaction={REACTION_BY_RESOURCE.Posts.create}
            removeReaction={REACTION_BY_RESOURCE.Posts.delete}
          />
          <View style={styles.comments}>
            <PostCommentsList ref={comments} postId={id} />
          </View>
        </>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  footer: { gap: dimensions.s16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: dimensions.s8 },
  ago: { flexShrink: 0 }, // a long name gives way
  comments: { marginTop: dimensions.s16 },
})
