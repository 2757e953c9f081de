import { useEffect, useRef, useState } from 'react'
import { Modal, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { log } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { TTErrorLogger } from '@/core/logging'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { TokenIcon } from '@/orlim/icons/TokenIcon'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { appState } from '@/platform/appState'
import { hardwareBack } from '@/platform/hardwareBack'
import { QrCamera } from '@/platform/qrCamera'
import { useEffectEvent } from '@/platform/useEffectEvent'

import type { OnScanCode } from '../actions/cameraReducer'
import { readCode } from './readCode'

interface CodeScannerProps {
  onScanCode: OnScanCode
  onCancel: () => void
}

/** The camera belongs to others while the app isn't in front. */
function useMayUseCamera() {
  const [mayUseCamera, setMayUseCamera] = useState(true)
  useEffect(() => appState.onChange(state => setMayUseCamera(state === 'active')), [])
  return mayUseCamera
}

/** Reads the code of a clock-in point. Each opening hands back one code at most, however often the camera tells it. */
export function CodeScanner({ onScanCode, onCancel }: CodeScannerProps) {
  const { t } = useTranslation()
  const toast = useToast()
  const { top } = useSafeAreaInsets()
  const mayUseCamera = useMayUseCamera()
  const isDone = useRef(false)

  // A phone hands its back button to the modal layer; a page has to be told.
  const cancel = useEffectEvent(onCancel)
  useEffect(
    () =>
      hardwareBack.addListener(() => {
        cancel()
        return true
      }),
    [],
  )

  const handleRead = (text: string) => {
    if (isDone.current) return
    try {
      const code = readCode(text)
      // A strange code is somebody else's text: analytics learn that there was one, not what it said.
      if (code === undefined) return void log('QR Scan - Error', { exception: 'Code not valid' })
      isDone.current = true
      onScanCode({ qr_code: code })
    } catch (error) {
      toast(t('screens.clock_in.error_scanning_code'), 'error')
      TTErrorLogger.trackError(error, { hint: 'Handling a scanned code' })
    }
  }

  return (
    <Modal visible animationType="slide" onRequestClose={onCancel}>
      {mayUseCamera && (
        <View style={styles.screen}>
          <View style={[styles.header, { paddingTop: top }]}>
            <Touchable accessibilityLabel={t('common.close')} style={styles.side} onPress={onCancel}>
              <TokenIcon name="cross" size="s24" color="grey800" />
            </Touchable>
            <TextComponent accessibilityRole="header" fontSize="20" fontWeight="semibold" textAlign="center">
              {t('screens.home.clock_in.qr_code.title')}
            </TextComponent>
            <View style={styles.side} />
          </View>
          <View style={styles.description}>
            <TextComponent fontSize="20" textAlign="center">
              {t('screens.home.clock_in.qr_code.description')}
            </TextComponent>
          </View>
          <View style={styles.picture}>
            <QrCamera onRead={handleRead} />
            <View aria-hidden pointerEvents="none" style={styles.aim} />
          </View>
        </View>
      )}
    </Modal>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.grey1000 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: colors.grey200,
  },
  side: { width: 50, height: 56, alignItems: 'center', justifyContent: 'center' },
  description: { padding: dimensions.s16, backgroundColor: colors.white },
  picture: { flex: 1 },
  aim: {
    position: 'absolute',
    alignSelf: 'center',
    top: '20%',
    width: '64%',
    aspectRatio: 1,
    borderWidth: 3,
    borderRadius: borderRadius.abs016,
    borderColor: colors.white,
  },
})
