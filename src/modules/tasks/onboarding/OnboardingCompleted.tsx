/*
 * Draws a centred banner with an illustration, a title and a subtitle that names the current
 * company. It holds no state and does not check whether anything is finished; whoever renders it
 * decides that.
 */
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { useCurrentCompany } from '@/data/context'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { Completed } from '@/orlim/illustrations/Completed'

/** Stands over the list once everything in it is ticked off. Its screen has `Light` behind it. */
export function OnboardingCompleted() {
  const { t } = useTranslation()
  // Without a company or a name the subtitle gets an empty string to fill in, not undefined.
  const company = useCurrentCompany()?.name ?? ''
  return (
    <View style={styles.banner}>
      <Completed />
      <TextComponent accessibilityRole="header" fontSize="20" fontWeight="semibold" textAlign="center">
        {t('screens.welcome_space.tasks.completed.title')}
      </TextComponent>
      <TextComponent textAlign="center">
        {t('screens.welcome_space.tasks.completed.subtitle', { company })}
      </TextComponent>
    </View>
  )
}

const styles = StyleSheet.create({ banner: { alignItems: 'center', gap: dimensions.s8 } })
