import { observer } from 'mobx-react-lite'
import { ActivityIndicator, Animated, StyleSheet } from 'react-native'

import { useBackPress, useFade } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { colors } from '@/orlim/foundations/classicTheme'
import { loadingStore } from '@/orlim/stores/loadingStore'

interface FullLoadingOverlayProps {
  /** What `loadingStore` had seen begin by then is shown elsewhere. */
  begunBefore?: number
}

const stay = () => {}

/** Dims the whole app, and keeps it from being pressed or left, while something runs that it has to wait for. */
export const FullLoadingOverlay = observer(function FullLoadingOverlay({
  begunBefore = 0,
}: FullLoadingOverlayProps) {
  const { t } = useTranslation()
  const { loading, begun } = loadingStore()
  const { progress, isPresent } = useFade(loading && begun > begunBefore)
  useBackPress(isPresent, stay)
  if (!isPresent) return null
  return (
    <Animated.View style={[styles.overlay, { opacity: progress }]}>
      <ActivityIndicator
        accessibilityRole="progressbar"
        accessibilityLabel={t('common.loading')}
        size="large"
        color={colors.radical1000}
      />
    </Animated.View>
  )
})

const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
})
