import { type PropsWithChildren, useState } from 'react'
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native'

import { pressFeedback } from '@/orlim/atoms/pressFeedback'
import { baseColors } from '@/orlim/foundations/baseTheme'

export const RING = 2

interface PressableFaceProps {
  onPress?: () => void
  radius: number
  style?: StyleProp<ViewStyle>
  faceStyle?: StyleProp<ViewStyle>
  /** Stays white under the finger: its content answers the press itself. */
  withoutFeedback?: boolean
}

/** A white face in a thin ring that greys under the finger. Without `onPress` it is only drawn. */
export function PressableFace({
  onPress,
  radius,
  style,
  faceStyle,
  withoutFeedback = false,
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
          accessibilityRole="button"
          android_ripple={withoutFeedback ? undefined : pressFeedback.ripple}
          onPress={onPress}
          onPressIn={() => setIsPressed(true)}
          onPressOut={() => setIsPressed(false)}
          style={face}
        >
          {children}
        </Pressable>
      ) : (
        <View style={face}>{children}</View>
      )}
    </View>
  )
}
