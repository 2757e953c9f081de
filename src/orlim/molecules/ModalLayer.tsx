import { useEffect } from 'react'
import { Modal, type ModalProps, Platform } from 'react-native'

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

  // A phone's modal layer keeps the back button to itself. A page would hear of one Escape twice.
  return <Modal {...props} visible={visible} onRequestClose={Platform.OS === 'web' ? undefined : close} />
}
