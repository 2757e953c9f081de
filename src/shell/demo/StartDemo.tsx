/*
 * Shows a spinner while offerDemo runs with the endpoints from the route, and pops to the auth
 * loading screen when offerDemo calls back or fails.
 */
import { useEffect } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { DemoLogger } from '@/core/logging'
import { ROUTES, useScreenParams, useStackNavigation } from '@/core/navigation'
import { offerDemo } from '@/session/demo'
import { colors } from '@/orlim/foundations/classicTheme'
import { useEffectEvent } from '@/platform/useEffectEvent'

/** Behind the question whether to start a demo. Every answer but yes leads back to the app. */
export function StartDemo() {
  const navigation = useStackNavigation()
  const { t } = useTranslation()
  const { apiEndpoint, frontendEndpoint } = useScreenParams(ROUTES.demoStart) ?? {}
  // As an effect event it stays out of the dependencies, so a new navigation object doesn't make
  // the effect offer the demo again.
  const goBack = useEffectEvent(() => navigation.popTo(ROUTES.authLoadingScreen))

  useEffect(() => {
    // Without the catch, a rejected offer would leave the person in front of the spinner.
    offerDemo({ apiEndpoint, frontendEndpoint }, () => goBack()).catch((error: unknown) => {
      DemoLogger.trackError(error, { hint: 'Offering a demo' })
      goBack()
    })
  }, [apiEndpoint, frontendEndpoint])

  return (
    <View style={styles.screen}>
      <ActivityIndicator
        accessibilityRole="progressbar"
        accessibilityLabel={t('common.loading')}
        size="large"
        color={colors.white}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.radical1000 },
})
