import { useEffect, useState } from 'react'
import { AccessibilityInfo, type HostInstance } from 'react-native'

import type { ReadingFocus } from './types'

const moveTo = (view: HostInstance) => AccessibilityInfo.sendAccessibilityEvent(view, 'focus')

let lastPressed: HostInstance | undefined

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
  moveInto: moveTo,
  nameDialog(_inside: HostInstance) {},
  useIsReading,
  isByKeyboard: (_view: unknown) => true, // fingers move no focus on a phone
  remember() {
    const opener = lastPressed
    lastPressed = undefined
    return () => {
      if (opener?.isConnected) moveTo(opener)
    }
  },
  getWindowProps: (_isCovered: boolean) => ({}),
  rememberWindow: () => () => {},
} satisfies ReadingFocus
