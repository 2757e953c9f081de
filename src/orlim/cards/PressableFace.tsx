import { createContext, type PropsWithChildren, useContext, useState } from 'react'
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native'

import { pressFeedback } from '@/orlim/atoms/pressFeedback'
import { baseColors } from '@/orlim/foundations/baseTheme'

export const RING = 2

const forFingersOnly = { accessible: false, focusable: false, tabIndex: -1 } as const

const CardPress = createContext<(() => void) | undefined>(undefined)

/** What a press on the card around does, for a title that has to be the button: see `holdsButtons`. */
export const useCardPress = () => useContext(CardPress)

interface PressableFaceProps {
  onPress?: () => void
  radius: number
  style?: StyleProp<ViewStyle>
  faceStyle?: StyleProp<ViewStyle>
  /** Stays white under the finger: its content answers the press itself. */
  withoutFeedback?: boolean
  /**
   * There are buttons on it. Neither pages nor screen readers know a button within a button: the face then answers
   * fingers only, and its title has to be the button, by `useCardPress`.
   */
  holdsButtons?: boolean
}

/** A white face in a thin ring that greys under the finger. Without `onPress` it is only drawn. */
export function PressableFace({
  onPress,
  radius,
  style,
  faceStyle,
  withoutFeedback = false,
  holdsButtons = false,
  children,
}: PropsWithChildren<PressableFaceProps>) {
  const [isPressed, setIsPressed] = useState(false)
  const backgroundColor = isPressed && onPress && !withoutFeedback ? pressFeedback.color : baseColors.white
  const face: StyleProp<ViewStyle> = [
    { flexGrow: 1, borderRadius: radius - RING, backgroundColor },
    faceStyle,
  ]
  return (
    <View
      style={[
        { overflow: 'hidden', padding: RING, borderRadius: radius, backgroundColor: baseColors.darker040 },
        style,
      ]}
    >
      {onPress ? (
        <Pressable
          {...(holdsButtons ? forFingersOnly : { accessibilityRole: 'button' })}
          android_ripple={withoutFeedback ? undefined : pressFeedback.ripple}
          onPress={onPress}
          onPressIn={() => setIsPressed(true)}
          onPressOut={() => setIsPressed(false)}
          style={face}
        >
          <CardPress value={holdsButtons ? onPress : undefined}>{children}</CardPress>
        </Pressable>
      ) : (
        <View style={face}>{children}</View>
      )}
    </View>
  )
}
