import { memo } from 'react'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'

import type { PostViewModel } from '../../records/normalizeFragment'
import { REACTION_BY_RESOURCE } from '../../records/reactions/reactionActions'
import { Counter } from '../Counter'
import { Dot } from '../Dot'
import { Reactions } from '../reactions/Reactions'

type FooterProps = Pick<
  PostViewModel,
  'ago' | 'commentsCount' | 'reactions' | 'allowCommentsAndReactions'
> & { postId: number }

export const Footer = memo(function Footer({
  ago,
  commentsCount,
  postId,
  reactions,
  allowCommentsAndReactions = false,
}: FooterProps) {
  const { t } = useTranslation()
  return (
    <View style={styles.footer}>
      {allowCommentsAndReactions && (
        <Reactions
          resourceId={postId}
          reactions={reactions}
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

const styles = StyleSheet.create({
  footer: { gap: dimensions.s16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: dimensions.s8 },
  ago: { flexShrink: 1 },
})
