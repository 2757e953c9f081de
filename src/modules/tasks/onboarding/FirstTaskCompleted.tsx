/*
 * Draws a congratulation in a bottom sheet whose visibility is decided elsewhere, by the context
 * behind `useOpenFirstTask`. An effect carries that `open` flag over to the sheet's handle, and
 * both the button and the sheet's own close callback lead back to `closeModal`. It therefore has
 * to be rendered inside `OpenFirstTaskProvider`, or the hook throws.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { useEffect, useRef } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { colors, dimensions } from '@/orlim/foundations/classicTheme'
import { BottomSheetComponent, type BottomSheetHandle } from '@/orlim/organisms/BottomSheet'

import { useOpenFirstTask } from '../records'

/**
 * Purely a backdrop: with `pointerEvents` set to none it takes no touches itself.
 */
const Pastels = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <LinearGradient
    pointerEvents="none"
    colors={[colors.viridian100, colors.white, colors.radical100]}
    start={{ x: 0, y: 0 }}
    end={{ x: 1, y: 1 }}
    style={style}
  />
)

/** Congratulates somebody on the first task of all. */
export function FirstTaskCompleted() {
  const { t } = useTranslation()
  const { open, closeModal } = useOpenFirstTask()
  const sheet = useRef<BottomSheetHandle>(null)
  // The sheet is opened and closed by calls on its handle, not by a prop, so each change of `open`
  // has to be passed on here. The button only changes the context; it is this effect that then
  // closes the sheet.
  useEffect(() => {
    if (open) sheet.current?.open()
    else sheet.current?.close()
  }, [open])

  return (
    <BottomSheetComponent
      ref={sheet}
      isUninvited
      fitContent
      cantExpand
      backgroundComponent={Pastels}
      closeCallback={closeModal}
    >
      <View style={styles.content}>
        <TextComponent accessibilityRole="header" fontSize="24" fontWeight="semibold" textAlign="center">
          {t('screens.welcome_space.tasks.first_task_title')}
        </TextComponent>
        <TextComponent fontSize="16" textAlign="center">
          {t('screens.welcome_space.tasks.first_task_subtitle')}
        </TextComponent>
        <Button fullWidth title={t('screens.welcome_space.tasks.cta')} onPress={closeModal} />
      </View>
    </BottomSheetComponent>
  )
}

const styles = StyleSheet.create({
  content: {
    gap: dimensions.s16,
    paddingTop: dimensions.s16,
    paddingBottom: dimensions.s24,
    paddingHorizontal: dimensions.s24,
  },
})
