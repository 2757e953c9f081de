import { useLocalSearchParams } from 'expo-router'
import { useEffect, useRef } from 'react'

import { useLeavePage } from '@/core/navigation'
import { BottomSheetComponent, type BottomSheetHandle } from '@/orlim/organisms/BottomSheet'

import { createReaction, REACTIONS_RESOURCES } from '../records/reactions/reactionActions'
import { EmojiList } from './EmojiList'

/** What an emoji is for, by the kind of thing that it is given to. */
const handlers = new Map<string, (emoji: string, resourceId: string) => Promise<void>>([
  [REACTIONS_RESOURCES.Posts, (emoji, resourceId) => createReaction(Number.parseInt(resourceId, 10), emoji)],
])

/** The sheet of an address: going back leaves it, and so does closing it. */
export default function EmojiPickerBS() {
  const { resourceId = '0', resourceType = '' } = useLocalSearchParams<{
    resourceId?: string
    resourceType?: string
  }>()
  const sheet = useRef<BottomSheetHandle>(null)
  const leavePage = useLeavePage()
  const react = handlers.get(resourceType)
  useEffect(() => sheet.current?.open(), [])
  if (!react) return null

  // The sheet doesn't wait. What the platform refuses never shows below the post.
  const handleEmojiPressed = (emoji: string) => {
    void react(emoji, resourceId).catch(() => {})
    sheet.current?.close()
  }
  return (
    <BottomSheetComponent ref={sheet} flatList closeCallback={leavePage}>
      <EmojiList onEmojiPressed={handleEmojiPressed} />
    </BottomSheetComponent>
  )
}
