/*
 * Shows one comment as a bubble of HTML, with its author's picture beside it and the name and age
 * below. The words are read from whichever of the two fields the comment has, and a comment
 * without words draws nothing. Pressing the picture opens the author's page through the shared
 * navigation reference, so no navigation prop is needed.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'

import { useAgo } from '@/core/hooks'
import { navigationRef, ROUTES } from '@/core/navigation'
import { Avatar } from '@/orlim/atoms/Avatar'
import { DescriptionHTML } from '@/orlim/atoms/DescriptionHTML'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'

interface CommentProps {
  /** For a white screen, or for a grey one. */
  variant?: 'primary' | 'secondary'
  /** Its words are HTML; posts and tasks name them differently. */
  comment: {
    /**
     * Without an author there is no picture, and the line below the bubble holds the age alone,
     * with no comma before it.
     */
    author: { id: number; avatar?: string | null; fullName?: string | null } | null
    createdAt: string | null
  } & ({ text: string | null } | { content: string | null })
}

export const Comment = memo(function Comment({ variant = 'primary', comment }: CommentProps) {
  const { author } = comment
  // Has to stay above the early return: React needs the same hooks in the same order on each
  // render.
  const ago = useAgo(comment.createdAt)
  // The presence of the key decides, not its value: a comment with a null text is not looked up
  // under content, and ends as empty.
  const text = ('text' in comment ? comment.text : comment.content)?.trim()
  if (!text) return null

  return (
    <View style={styles.row}>
      {author && (
        <Avatar
          size="s32"
          label={author.fullName}
          avatarUri={author.avatar}
          onPress={() => navigationRef.navigate(ROUTES.employeeShow, { accessId: author.id })}
        />
      )}
      <View style={styles.words}>
        <View style={[styles.bubble, variant === 'secondary' && styles.onGrey]}>
          <DescriptionHTML compact description={text} numberOfLines={null} />
        </View>
        <TextComponent fontSize="12" color="grey800">
          {[author?.fullName, ago].filter(Boolean).join(', ')}
        </TextComponent>
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: dimensions.s12 },
  words: { flex: 1, alignItems: 'flex-start', gap: dimensions.s4 },
  bubble: {
    maxWidth: '100%', // a long address would carry it off the screen
    paddingVertical: dimensions.s8,
    paddingHorizontal: dimensions.s12,
    borderRadius: borderRadius.abs08,
    backgroundColor: colors.grey200,
  },
  onGrey: { backgroundColor: colors.white },
})
