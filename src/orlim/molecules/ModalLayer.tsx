import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Modal, type ModalProps, StyleSheet } from 'react-native'

import { useBackPress } from '@/core/hooks'
import { useFollowedLink } from '@/core/navigation'
import { noticeStore } from '@/core/network'
import { PressLayer } from '@/orlim/atoms/PressLayer'
import { useShieldAround } from '@/orlim/stores/secondTapStore'
import { hardwareBack } from '@/platform/hardwareBack'
import { readingFocus } from '@/platform/readingFocus'

interface ModalLayerProps extends Omit<ModalProps, 'onRequestClose'> {
  close: () => void
  /** It belongs to what covers the app, and not to the app. */
  isOverNotice?: boolean
}

/**
 * Lies over all that the app shows, until the back button, its content or a followed link closes it. While people are told
 * that the platform is gone, it lies below that, or waits until it can open.
 */
export const ModalLayer = observer(function ModalLayer({
  visible: isWanted = true,
  close,
  isOverNotice = false,
  children,
  ...props
}: ModalLayerProps) {
  const isCovered = !isOverNotice && noticeStore().notice !== undefined
  const [wasOpen, setWasOpen] = useState(false)
  const visible = isWanted && (wasOpen || !isCovered)
  if (visible !== wasOpen) setWasOpen(visible)

  useBackPress(visible, close)

  useFollowedLink(() => {
    if (isWanted) close()
  })

  useShieldAround(visible)

  // Where both would tell of it, one press would be heard twice.
  const onRequestClose = hardwareBack.isKeptByModals ? close : undefined
  return (
    <Modal {...props} visible={visible} onRequestClose={onRequestClose}>
      <PressLayer {...readingFocus.getWindowProps(isCovered)} style={styles.filling}>
        {children}
      </PressLayer>
    </Modal>
  )
})

const styles = StyleSheet.create({ filling: { flex: 1 } })
