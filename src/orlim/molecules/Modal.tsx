import { type PropsWithChildren, useEffect } from 'react'
import { Modal as ModalLayer, StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { Touchable } from '@/orlim/atoms/Touchable'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { iconSizes } from '@/orlim/foundations/tokens'
import { Icon } from '@/orlim/icons/Icon'
import { hardwareBack } from '@/platform/hardwareBack'

export interface ModalProps {
  visible: boolean
  close: () => void
}

const takeBackPress = () => true

/**
 * A box in the middle of the dimmed screen. A press anywhere closes it, except on a control inside, which does
 * only its own work.
 */
export function Modal({ visible, close, children }: PropsWithChildren<ModalProps>) {
  const { t } = useTranslation()

  // A phone's modal layer keeps the back button from the screen underneath; a page has to be told.
  useEffect(() => (visible ? hardwareBack.addListener(takeBackPress) : undefined), [visible])

  return (
    <ModalLayer transparent animationType="fade" statusBarTranslucent visible={visible}>
      <Touchable
        fullOpacity
        accessible={false}
        accessibilityRole="none"
        style={styles.backdrop}
        onPress={close}
      >
        <View accessibilityViewIsModal style={styles.box}>
          <Touchable accessibilityLabel={t('common.close')} style={styles.cross} onPress={close}>
            <Icon name="cross" size="xs" color={colors.grey800} />
          </Touchable>
          {children}
        </View>
      </Touchable>
    </ModalLayer>
  )
}

const TOUCH_ROOM = (dimensions.s44 - iconSizes.xs) / 2

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    justifyContent: 'center',
    paddingHorizontal: dimensions.s20,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  box: { padding: dimensions.s20, borderRadius: borderRadius.abs020, backgroundColor: colors.white },
  // Larger than the glyph, which stays where it would be without the room around it.
  cross: { alignSelf: 'flex-end', padding: TOUCH_ROOM, margin: -TOUCH_ROOM },
})
