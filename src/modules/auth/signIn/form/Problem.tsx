import { useEffect, useRef } from 'react'
import { View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { screenKeyboard } from '@/platform/keyboard'
import { readingFocus } from '@/platform/readingFocus'

/**
 * Stays where the toast that announced it goes. The button was dead meanwhile, and has lost the focus: it comes here, between
 * what was typed and the next try.
 */
export function Problem({ message }: { message: string | undefined }) {
  const view = useRef<View>(null)
  useEffect(() => {
    if (view.current && !screenKeyboard.getFocusedInput()) readingFocus.moveInto(view.current)
  }, [message])
  if (!message) return null
  return (
    <View ref={view} tabIndex={-1} collapsable={false}>
      <TextComponent color="radical1200">{message}</TextComponent>
    </View>
  )
}
