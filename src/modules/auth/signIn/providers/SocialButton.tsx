/*
 * Draws one provider as a square button with its logo, or nothing if it isn't to appear, and hands
 * the whole provider back when pressed.
 */
import { StyleSheet } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { Touchable } from '@/orlim/atoms/Touchable'
import { borderRadius, colors, dimensions, shadows } from '@/orlim/foundations/classicTheme'

import type { SocialProvider } from './socialProviders'
import { ProviderLogo } from './ProviderLogo'

/**
 * Must have an entry for each provider's `name`, which is the index below. `as const` keeps the
 * keys literal, so that they can be checked as translation keys.
 */
const labels = {
  apple: undefined, // has no text yet: it is never offered
  google: 'screens.login.google',
  microsoft: 'screens.login.microsoft',
} as const

interface SocialButtonProps {
  socialProvider: SocialProvider
  onSubmit: (socialProvider: SocialProvider) => void
}

export function SocialButton({ socialProvider, onSubmit }: SocialButtonProps) {
  const { t } = useTranslation()
  const { name, shouldAppear } = socialProvider
  // Stands after `useTranslation`, since hooks must run in the same order at each render.
  if (!shouldAppear) return null
  const label = labels[name]
  return (
    <Touchable
      accessibilityLabel={label && t(label)}
      onPress={() => onSubmit(socialProvider)}
      style={styles.button}
    >
      <ProviderLogo name={name} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: dimensions.s56,
    height: dimensions.s56,
    borderRadius: borderRadius.abs012,
    backgroundColor: colors.grey000,
    ...shadows.base,
  },
})
