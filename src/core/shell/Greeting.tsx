/*
 * Greets the signed-in person by first name, names the company and offers the way out. Mounting it
 * also starts the one load of the feature flags, which the greeting does not wait for.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { useAuthActions } from '@/core/session'
import { getCurrentAccess, getCurrentCompanyName } from '@/data/context'
import { featureStore } from '@/data/rights'
import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'

export function Greeting() {
  const { t } = useTranslation()
  const { logout } = useAuthActions()
  const [isLeaving, setIsLeaving] = useState(false)

  useEffect(() => {
    featureStore()
      .fetch()
      .catch(() => {}) // every flag then stays off
  }, [])

  const handleLogout = async () => {
    // Nothing here sets this back: the button stays in its loading state for as long as the
    // greeting is drawn.
    setIsLeaving(true)
    await logout({ type: 'manual' })
  }

  // Without a current access the first name is an empty text, so the translation still gets its
  // value.
  return (
    <View style={styles.greeting}>
      <TextComponent fontSize="24" fontWeight="semibold" textAlign="center" accessibilityRole="header">
        {t('screens.home.welcome', { firstName: getCurrentAccess()?.firstName ?? '' })}
      </TextComponent>
      <TextComponent fontSize="16" color="grey800" textAlign="center">
        {getCurrentCompanyName()}
      </TextComponent>
      <Button
        title={t('screens.settings.logout_confirmation.title')}
        variant="ghost"
        onPress={handleLogout}
        loading={isLeaving}
      />
    </View>
  )
}

const styles = StyleSheet.create({ greeting: { gap: 16, alignItems: 'center' } })
