/*
 * Shows the camera's picture and hands on the text of QR codes.
 */
import { CameraView } from 'expo-camera'
import { StyleSheet } from 'react-native'

import type { QrCameraProps } from './types'

/**
 * Outside the component, so renders share one object.
 */
const settings = { barcodeTypes: ['qr' as const] }

export default function CameraPicture({ onRead }: QrCameraProps) {
  return (
    <CameraView
      style={StyleSheet.absoluteFill}
      barcodeScannerSettings={settings}
      onBarcodeScanned={({ data }) => onRead(data)}
    />
  )
}
