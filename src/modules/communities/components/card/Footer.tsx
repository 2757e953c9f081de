/*
 * Draws the foot of a post's card: the reactions, the number of comments and the age of the post.
 * The post's allowCommentsAndReactions governs the first two together, and without it the dot and
 * the age remain. Reactions gets the actions for posts from REACTION_BY_RESOURCE, so it need not
 * know what kind of thing it stands below.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'

import { useAgo } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'

import type { PostViewModel } from '../../records/normalizeFragment'
import { REACTION_BY_RESOURCE } from '../../records/reactions/reactionActions'
import { Counter } from '../Counter'
import { Dot } from '../Dot'
import { Reactions } from '../reactions/Reactions'

interface FooterProps {
  post: PostViewModel
}

/**
 * memo compares the post by identity, so a new count or reaction shows only when it comes in a new
 * object.
 */
export const Footer = memo(function Footer({ post }: FooterProps) {
  const { t } = useTranslation()
  const { allowCommentsAndReactions, commentsCount } = post
  const ago = useAgo(post.createdAt)
  return (
    <View style={styles.footer}>
      {allowCommentsAndReactions && (
        <Reactions
          resourceId={post.id}
          reactions={post.reactions}
          addReaction={REACTION_BY_RESOURCE.Posts.create}
          removeReaction={REACTION_BY_RESOURCE.Posts.delete}
        />
      )}
      <View style={styles.row}>
        {allowCommentsAndReactions && (
          <Counter
            icon="comment-small"
            iconSize="s16"
            text={t('screens.home.communities.comment', { count: commentsCount })}
          />
        )}
        <Dot />
        <TextComponent fontWeight="medium" color="grey800" style={styles.ago}>
          {ago}
        </TextComponent>
      </View>
    </View>
  )
})

/**
 * The age may shrink and wrap, so that it stays in the row beside a long count of comments.
 */
const styles = StyleSheet.create({
  footer: { gap: dimensions.s16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: dimensions.s8 },
  ago: { flexShrink: 1 },
})
