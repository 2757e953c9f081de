import type { PropsWithChildren, ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'

import { pressFeedback } from '@/orlim/atoms/pressFeedback'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'

interface InboxCardProps {
  /** The row above the title. */
  top: ReactNode
  title: string
  onPress?: () => void
}

/**
 * One entry of the inbox. It opens under a finger wherever that comes down; for everybody else its title is the
 * button, as there are others on the card and none may hold another.
 */
export function InboxCard({ top, title, onPress, children }: PropsWithChildren<InboxCardProps>) {
  const content = (
    <>
      <View style={styles.top}>{top}</View>
      <TextComponent fontSize="18" fontWeight="medium" onPress={onPress}>
        {title}
      </TextComponent>
      {children}
    </>
  )
  if (!onPress) return <View style={styles.card}>{content}</View> // a disabled press would disable the buttons on it
  return (
    <Pressable
      accessible={false}
      focusable={false}
      tabIndex={-1}
      android_ripple={pressFeedback.ripple}
      onPress={onPress}
      style={({ pressed }) => [styles.card, pressed && { backgroundColor: pressFeedback.color }]}
    >
      {content}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  card: { gap: dimensions.s8, padding: dimensions.s16 },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
