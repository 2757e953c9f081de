import { useEffect } from 'react'
import { Modal, type ModalProps, StyleSheet } from 'react-native'

import { useFollowedLink } from '@/core/navigation'
import { PressLayer } from '@/orlim/atoms/PressLayer'
import { useShieldAround } from '@/orlim/stores/secondTapStore'
import { hardwareBack } from '@/platform/hardwareBack'
import { useEffectEvent } from '@/platform/useEffectEvent'

interface ModalLayerProps extends Omit<ModalProps, 'onRequestClose'> {
  close: () => void
}

/** Lies over all that the app shows, until the back button, its content or a followed link closes it. */
export function ModalLayer({ visible = true, close, children, ...props }: ModalLayerProps) {
  const handleBack = useEffectEvent(() => {
    close()
    return true
  })
  useEffect(() => (visible ? hardwareBack.addListener(() => handleBack()) : undefined), [visible])

  useFollowedLink(() => {
    if (visible) close()
  })

  useShieldAround(visible)

  // Where both would tell of it, one press would be heard twice.
  const onRequestClose = hardwareBack.isKeptByModals ? close : undefined
  return (
    <Modal {...props} visible={visible} onRequestClose={onRequestClose}>
      <PressLayer style={styles.filling}>{children}</PressLayer>
    </Modal>
  )
}

const styles = StyleSheet.create({ filling: { flex: 1 } })
