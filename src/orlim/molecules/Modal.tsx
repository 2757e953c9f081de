import { type PropsWithChildren, useRef } from 'react'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { Touchable } from '@/orlim/atoms/Touchable'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { iconSizes } from '@/orlim/foundations/tokens'
import { Icon } from '@/orlim/icons/Icon'

import { ModalLayer } from './ModalLayer'
import { useDialogName } from './useDialogName'
import { useTap } from './useTap'

export interface ModalProps {
  visible: boolean
  close: () => void
}

function Box({ close, children }: PropsWithChildren<Pick<ModalProps, 'close'>>) {
  const { t } = useTranslation()
  const box = useRef<View>(null)
  useDialogName(box)
  return (
    <View ref={box} accessibilityViewIsModal style={styles.box}>
      <Touchable accessibilityLabel={t('common.close')} style={styles.cross} onPress={close}>
        <Icon name="cross" size="xs" color={colors.grey800} />
      </Touchable>
      {children}
    </View>
  )
}

function Backdrop({ close, children }: PropsWithChildren<Pick<ModalProps, 'close'>>) {
  return (
    // No button: a keyboard would begin there, and not on the first one of the box.
    <View style={styles.backdrop} {...useTap(close)}>
      {children}
    </View>
  )
}

/**
 * A box in the middle of the dimmed screen. A press anywhere closes it, except on a control inside, which does
 * only its own work.
 */
export function Modal({ visible, close, children }: PropsWithChildren<ModalProps>) {
  return (
    <ModalLayer transparent animationType="fade" statusBarTranslucent visible={visible} close={close}>
      <Backdrop close={close}>
        <Box close={close}>{children}</Box>
      </Backdrop>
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
  box: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 480, // at a desk, a question stays a box in the middle
    padding: dimensions.s20,
    borderRadius: borderRadius.abs020,
    backgroundColor: colors.white,
  },
  // Larger than the glyph, which stays where it would be without the room around it.
  cross: { alignSelf: 'flex-end', padding: TOUCH_ROOM, margin: -TOUCH_ROOM },
})
