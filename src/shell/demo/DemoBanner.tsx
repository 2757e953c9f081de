/*
 * Draws the band that tells people they are in a demo and lets them end it. One hook decides
 * whether it is shown, from the demo state and the sign-in, and is exported so that others can ask
 * the same question. DemoBanner observes that answer and mounts the band only while it is yes.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { StatusBar, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { demoState } from '@/core/config'
import { useTranslation } from '@/core/i18n'
import { useLoggedIn } from '@/session'
import { promptFinishDemo } from '@/session/demo'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { baseColors } from '@/orlim/foundations/baseTheme'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { TokenIcon } from '@/orlim/icons/TokenIcon'

/** Whoever asks observes. */
export function useIsDemoBannerShown() {
  // Called before the condition, as a hook has to run in every render.
  const { isLoggedIn } = useLoggedIn()
  // Signed out, the band shows whenever the demo is on. Signed in, demoBannerVisible can hide it;
  // with the demo off, that flag changes nothing.
  return demoState.enabled && (!isLoggedIn || demoState.demoBannerVisible)
}

/** Stands above every screen while the app shows a demo: nobody should take made-up data for their own. */
export const DemoBanner = observer(() => (useIsDemoBannerShown() ? <Banner /> : null))

/**
 * Kept apart from DemoBanner so that the effect below runs when the band appears, not while it is
 * hidden.
 */
function Banner() {
  const { t } = useTranslation()
  // The inset becomes padding of the band, so its background reaches up behind the status bar
  // while the text stays below it.
  const { top } = useSafeAreaInsets()
  useEffect(() => StatusBar.setBarStyle('light-content'), [])
  return (
    <View style={[styles.band, { paddingTop: top }]}>
      <View style={styles.row}>
        <View style={styles.status}>
          <TokenIcon name="info-circle-line" size="s20" color="purple200" />
          <TextComponent fontWeight="medium" color="purple200" style={styles.text}>
            {t('demo.banner.status')}
          </TextComponent>
        </View>
        <Touchable
          hitSlop={dimensions.s8}
          style={styles.button}
          onPress={() => promptFinishDemo({ source: 'button' })}
        >
          <TextComponent fontWeight="semibold" color="purple200" numberOfLines={1}>
            {t('demo.common.end')}
          </TextComponent>
        </Touchable>
      </View>
    </View>
  )
}

/**
 * The status and its text may both shrink, so a long translation wraps instead of pushing the
 * button off the row.
 */
const styles = StyleSheet.create({
  band: { backgroundColor: colors.grey1000 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: dimensions.s12,
    paddingVertical: dimensions.s8,
    paddingHorizontal: dimensions.s16,
  },
  status: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: dimensions.s8 },
  text: { flexShrink: 1 },
  button: {
    paddingVertical: dimensions.s6,
    paddingHorizontal: dimensions.s16,
    borderWidth: 1,
    borderColor: baseColors.lighter320,
    borderRadius: borderRadius.abs999,
  },
})
