import { useEffect, useState } from 'react'
import {
  AccessibilityInfo,
  AppState,
  codegenNativeCommands,
  type HostInstance,
  Keyboard,
  TextInput,
} from 'react-native'

import type { ReadingFocus } from './types'

const moveTo = (view: HostInstance) => AccessibilityInfo.sendAccessibilityEvent(view, 'focus')

/** A sheet is up by then: nothing can be read before. */
const COMES_UP_FOR = 500

let lastPressed: HostInstance | undefined

/** An input's own `focus` does nothing for one that has the focus already. */
const input = codegenNativeCommands<{ focus: (view: HostInstance) => void }>({ supportedCommands: ['focus'] })

/** A finger presses by touches. Only screen readers and keyboards have the system "click". */
const noticePress = {
  onClickCapture: ({ target }: { target: HostInstance }) => {
    lastPressed = target
  },
}

function useIsReading() {
  const [isReading, setIsReading] = useState(false)
  useEffect(() => {
    AccessibilityInfo.isScreenReaderEnabled().then(setIsReading, () => {})
    const subscription = AccessibilityInfo.addEventListener('screenReaderChanged', setIsReading)
    return () => subscription.remove()
  }, [])
  return isReading
}

export const readingFocus = {
  getLayerProps: isCovered => ({
    ...noticePress,
    importantForAccessibility: isCovered ? 'no-hide-descendants' : 'auto',
  }),
  passedByKeyboard: {},
  moveInto(view) {
    setTimeout(() => {
      if (!view.isConnected) return
      const input = TextInput.State.currentlyFocusedInput()
      if (!input || !view.contains(input)) moveTo(view)
    }, COMES_UP_FOR)
  },
  nameDialog(_inside: HostInstance) {},
  useIsReading,
  isByKeyboard: (_view: unknown) => true, // fingers move no focus on a phone
  remember(inside?: HostInstance | null) {
    const opener = lastPressed
    lastPressed = undefined
    const isInside = opener && (inside === undefined || inside?.contains(opener))
    return () => {
      if (isInside && opener.isConnected) moveTo(opener)
    }
  },
  returnTo(_button: HostInstance | null) {},
  getWindowProps: (_isCovered: boolean) => ({}),
  rememberWindow() {
    const written = Keyboard.isVisible() ? TextInput.State.currentlyFocusedInput() : null
    return () => {
      if (!written) return
      // Only newer Androids bring the keyboard back by themselves; and none shows it before the window has the focus.
      const subscription = AppState.addEventListener('focus', () => {
        subscription.remove()
        if (TextInput.State.currentlyFocusedInput() === written) input.focus(written)
      })
    }
  },
} satisfies ReadingFocus
