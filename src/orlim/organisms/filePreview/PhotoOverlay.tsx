import { lazy, Suspense } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { Button } from '@/orlim/atoms/Button'
import { Loader } from '@/orlim/atoms/Loader'
import { spacing } from '@/orlim/foundations/tokens'
import { ModalLayer } from '@/orlim/molecules/ModalLayer'

const ZoomablePicture = lazy(() => import('./ZoomablePicture'))

interface PhotoOverlayProps {
  uri: string
  onClose: () => void
}

/**
 * A photo over a page with an address of its own. Such a page lies above all other screens, and so above the one that
 * shows files elsewhere.
 */
export default function PhotoOverlay({ uri, onClose }: PhotoOverlayProps) {
  const { top } = useSafeAreaInsets()
  return (
    <ModalLayer transparent animationType="fade" statusBarTranslucent close={onClose}>
      <View style={styles.screen}>
        <Suspense fallback={<Loader />}>
          <ZoomablePicture uri={uri} isDark doubleTapZoom={2.5} />
        </Suspense>
        <View style={[styles.button, { top: top + spacing.xs }]}>
          <Button icon="cross" size="400" isDark onPress={onClose} />
        </View>
      </View>
    </ModalLayer>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.92)' },
  button: { position: 'absolute', right: spacing.md },
})
