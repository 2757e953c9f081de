import { StyleSheet, View } from 'react-native'

import { dimensions } from '@/orlim/foundations/classicTheme'
import { secondTapStore } from '@/orlim/stores/secondTapStore'

import type { ReactionHandlers } from '../../records/reactions/reactionActions'
import { EmojiPicker } from './EmojiPicker'
import { Reaction } from './Reaction'

interface ListedReaction {
  code?: string
  count: number
  reacted: boolean
  /** The person's own reaction, to take back. */
  id?: number
}

interface ReactionsProps {
  resourceId: number
  reactions: readonly ListedReaction[]
  addReaction: ReactionHandlers['create']
  removeReaction: ReactionHandlers['delete']
}

/** The emojis below a post. A press on one joins in, or takes the person's own back. */
export function Reactions({ resourceId, reactions, addReaction, removeReaction }: ReactionsProps) {
  const used = reactions.filter(({ count }) => count !== 0)

  const toggleReaction = async (emoji: string) => {
    const own = reactions.find(({ code, reacted }) => code === emoji && reacted)
    if (!own?.id) return addReaction({ emoji, resourceId })
    await removeReaction({ emoji, id: own.id, resourceId })
    if (own.count === 1) secondTapStore().shield() // the next emoji comes under the finger
  }
  // The row shows what the platform has counted: after a refusal it has nothing to take back.
  const handleToggle = (emoji: string) => void toggleReaction(emoji).catch(() => {})

  return (
    <View style={styles.row}>
      {used.map(({ code = '', count, reacted }) => (
        <Reaction
          key={code}
          identifier={code}
          count={count}
          containsOwn={reacted}
          toggleReaction={handleToggle}
        />
      ))}
      <EmojiPicker resourceId={String(resourceId)} emphasize={used.length === 0} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: dimensions.s8 },
})
