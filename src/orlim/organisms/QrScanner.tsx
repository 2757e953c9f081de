import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { useTranslation } from '@/core/i18n'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { TokenIcon } from '@/orlim/icons/TokenIcon'
import { ModalLayer } from '@/orlim/molecules/ModalLayer'
import { appState } from '@/platform/appState'
import { QrCamera } from '@/platform/qrCamera'

interface QrScannerProps {
  title: string
  description?: string
  /** Told of a code again and again, for as long as it is in view. */
  onRead: (text: string) => void
  onClose: () => void
}

/** The camera belongs to others while the app isn't in front. */
function useMayUseCamera() {
  const [mayUseCamera, setMayUseCamera] = useState(true)
  useEffect(() => appState.onChange(state => setMayUseCamera(state === 'active')), [])
  return mayUseCamera
}

/** Looks for a QR code, over the whole screen. Whoever shows it has asked for the camera before. */
export function QrScanner({ title, description, onRead, onClose }: QrScannerProps) {
  const { t } = useTranslation()
  const { top } = useSafeAreaInsets()
  const mayUseCamera = useMayUseCamera()

  return (
    <ModalLayer animationType="slide" close={onClose}>
      {mayUseCamera && (
        <View style={styles.screen}>
          <View style={[styles.header, { paddingTop: top }]}>
            <Touchable accessibilityLabel={t('common.close')} style={styles.side} onPress={onClose}>
              <TokenIcon name="cross" size="s24" color="grey800" />
            </Touchable>
            <TextComponent accessibilityRole="header" fontSize="20" fontWeight="semibold" textAlign="center">
              {title}
            </TextComponent>
            <View style={styles.side} />
          </View>
          {!!description && (
            <View style={styles.description}>
              <TextComponent fontSize="20" textAlign="center">
                {description}
              </TextComponent>
            </View>
          )}
          <View style={styles.picture}>
            <QrCamera onRead={onRead} />
            <View aria-hidden pointerEvents="none" style={styles.aim} />
          </View>
        </View>
      )}
    </ModalLayer>
  )
}

/** A larger one asks people at a desk to hold the code right before the camera. */
const LARGEST_AIM = 320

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
    maxWidth: LARGEST_AIM,
    maxHeight: LARGEST_AIM, // Android takes the height from the width as it would be without the limit
    aspectRatio: 1,
    borderWidth: 3,
    borderRadius: borderRadius.abs016,
    borderColor: colors.white,
  },
})
