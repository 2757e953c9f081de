import { useEffect } from 'react'
import { Modal, type ModalProps } from 'react-native'

import { hardwareBack } from '@/platform/hardwareBack'
import { useEffectEvent } from '@/platform/useEffectEvent'

interface ModalLayerProps extends Omit<ModalProps, 'onRequestClose'> {
  close: () => void
}

/** Lies over all that the app shows, until the back button or its content closes it. */
export function ModalLayer({ visible = true, close, ...props }: ModalLayerProps) {
  const handleBack = useEffectEvent(() => {
    close()
    return true
  })
  useEffect(() => (visible ? hardwareBack.addListener(() => handleBack()) : undefined), [visible])

  // Where both would tell of it, one press would be heard twice.
  const onRequestClose = hardwareBack.isKeptByModals ? close : undefined
  return <Modal {...props} visible={visible} onRequestClose={onRequestClose} />
}
