import { useRef } from 'react'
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

  /** The emojis whose change is on its way. Until it has ended, nobody knows what another press would mean. */
  const changing = useRef(new Set<string>())

  const toggleReaction = async (emoji: string) => {
    const own = reactions.find(({ code, reacted }) => code === emoji && reacted)
    if (own?.id) await removeReaction({ emoji, id: own.id, resourceId })
    else await addReaction({ emoji, resourceId })
    secondTapStore().shield() // the next press there would take it back, or means the emoji that has come in its place
  }
  const handleToggle = (emoji: string) => {
    if (changing.current.has(emoji)) return
    changing.current.add(emoji)
    // The row shows what the platform has counted: after a refusal it has nothing to take back.
    void toggleReaction(emoji)
      .catch(() => {})
      .finally(() => changing.current.delete(emoji))
  }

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
