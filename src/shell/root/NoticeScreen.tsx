import { type PropsWithChildren, useEffect } from 'react'
import { ScrollView, StyleSheet } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { TokenIcon } from '@/orlim/icons/TokenIcon'
import { splashScreen } from '@/platform/splashScreen'

interface NoticeScreenProps {
  title: string
  paragraphs: readonly string[]
  /** What a screen reader calls the gear; it can be pressed only with `onPressGear`. */
  gearLabel?: string
  onPressGear?: () => void
}

/** Stands in place of the whole app and says why. It needs nothing from the app that it replaces. */
export function NoticeScreen({
  title,
  paragraphs,
  gearLabel,
  onPressGear,
  children,
}: PropsWithChildren<NoticeScreenProps>) {
  useEffect(() => void splashScreen.hide(), []) // the start that does it otherwise may be gone
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <Touchable accessibilityLabel={onPressGear && gearLabel} style={styles.gear} onPress={onPressGear}>
        <TokenIcon name="settings" size="s40" color="radical1000" />
      </Touchable>
      <TextComponent accessibilityRole="header" fontSize="20" fontWeight="semibold" textAlign="center">
        {title}
      </TextComponent>
      {paragraphs.map(paragraph => (
        <TextComponent key={paragraph} fontSize="16" color="grey800" textAlign="center">
          {paragraph}
        </TextComponent>
      ))}
      {children}
    </ScrollView>
  )
}

const GEAR_SIZE = 88

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: dimensions.s16,
    padding: dimensions.s32,
  },
  gear: {
    alignItems: 'center',
    justifyContent: 'center',
    width: GEAR_SIZE,
    height: GEAR_SIZE,
    marginBottom: dimensions.s16,
    borderRadius: borderRadius.abs999,
    backgroundColor: colors.radical200,
  },
})
