/*
 * Shows a full-screen hint about turning the phone, unless storage says that this kind was shown
 * before. One effect reads storage on mounting and decides; a second closes the hint once the
 * phone is turned. Pressing the button, closing the layer and turning the phone all end in the
 * same stored mark.
 */
import { useIsFocused } from 'expo-router/react-navigation'
import { useEffect, useState } from 'react'
import { Dimensions, StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { getRotateModalShown, setRotateModalShown } from '@/core/storage'
import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { colors, dimensions } from '@/orlim/foundations/classicTheme'
import { ModalLayer } from '@/orlim/molecules/ModalLayer'
import { orientation } from '@/platform/orientation'

import { RotateIcon } from './RotateIcon'

/** Each kind of screen gives the hint once; under this name the device remembers that it did. */
export const ModalType = { ShiftsModal: 'shifts_rotate_screen_modal' } as const

/** A window at a desk is wide, however the device says it is held. */
const isWindowWide = () => {
  // Measured at each call, so the answer fits the window as it is at that moment.
  const { width, height } = Dimensions.get('window')
  return width > height
}

/** Tells once that there is more to see with the phone on its side. Whoever turns it has understood. */
export function RotateScreenModal({ kind }: { kind: (typeof ModalType)[keyof typeof ModalType] }) {
  const { t } = useTranslation()
  const isFocused = useIsFocused()
  const [isShown, setIsShown] = useState(false)
  const dismiss = () => {
    setIsShown(false)
    void setRotateModalShown(kind)
  }

  useEffect(() => {
    let isOpen = true
    const showOnce = async () => {
      // A failed read counts as not shown: the hint may then appear a second time rather than not
      // at all.
      if (await getRotateModalShown(kind).catch(() => false)) return
      // The component may have gone, or its kind changed, while storage was being read.
      if (!isOpen) return
      // Whoever already holds the phone sideways, or has a wide window, doesn't see the hint, and
      // it is marked as shown all the same.
      if (orientation.isPortrait() && !isWindowWide()) setIsShown(true)
      else void setRotateModalShown(kind)
    }
    void showOnce()
    return () => {
      isOpen = false
    }
  }, [kind])

  useEffect(() => {
    if (!isShown) return
    // Listens just while the hint is open; what `onChange` returns serves as the effect's cleanup.
    return orientation.onChange(() => {
      if (orientation.isPortrait()) return
      setIsShown(false)
      void setRotateModalShown(kind)
    })
  }, [isShown, kind])

  // Losing focus hides the layer but leaves `isShown` alone, so the hint is back when the screen
  // is.
  return (
    <ModalLayer
      transparent
      animationType="fade"
      statusBarTranslucent
      supportedOrientations={['portrait', 'landscape']}
      visible={isShown && isFocused}
      close={dismiss}
    >
      <View accessibilityViewIsModal style={styles.hint}>
        <RotateIcon />
        <TextComponent fontSize="16" fontWeight="medium" color="white" textAlign="center">
          {t('rotate_screen_modal.explanation')}
        </TextComponent>
        <Button variant="ghost" size="400" isDark title={t('rotate_screen_modal.button')} onPress={dismiss} />
      </View>
    </ModalLayer>
  )
}

const styles = StyleSheet.create({
  hint: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: dimensions.s24,
    padding: dimensions.s32,
    backgroundColor: `${colors.black}E0`, // 88 %
  },
})
