import { useState } from 'react'
import type { LayoutChangeEvent } from 'react-native'

/** Whether the view that gets the handler has had a height by now. In a tab that is hidden, nothing has. */
export function useHasRoom() {
  const [hasRoom, setHasRoom] = useState(false)
  const handleLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    if (nativeEvent.layout.height > 0) setHasRoom(true)
  }
  return { hasRoom, handleLayout }
}
