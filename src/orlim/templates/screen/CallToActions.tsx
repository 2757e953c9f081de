/*
 * Draws a screen's main and secondary button from what its `ScreenProvider` put into the context,
 * over a gradient into the screen's colour. The hook decides which of the two exist. `Screen` asks
 * the same hook whether to draw this component at all, so both follow one rule.
 */
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { Button } from '@/orlim/atoms/Button'
import { colors, columnStyle, screenDimens, spacing } from '@/orlim/foundations/tokens'
import { Gradient } from '@/platform/gradient'

import { useScreen } from './useScreen'

/**
 * The least height of the fade, to which spacing and, at an exposed edge, the device's inset are
 * added.
 */
const CTA_AREA_SIZE = 80

/** Which of a screen's two buttons can be drawn: those with a title and an action. */
export function useCallToActions() {
  const screen = useScreen()
  return {
    hasPrimary: screen.showCTA && !!screen.ctaTitle && !!screen.onPressCTA,
    hasSecondary: screen.secondaryShowCTA && !!screen.secondaryCtaTitle && !!screen.secondaryOnPressCTA,
  }
}

interface CallToActionsProps {
  isBottomExposed: boolean
  /** The colour of the screen, into which the content fades. */
  ground: string
}

/** A screen's buttons, over content that fades out behind them. */
export function CallToActions({ isBottomExposed, ground }: CallToActionsProps) {
  const screen = useScreen()
  const { hasPrimary, hasSecondary } = useCallToActions()
  const { bottom } = useSafeAreaInsets()
  const bottomInset = isBottomExposed ? bottom : 0
  // Grows with the buttons' own padding: with a bottom inset of 48 at an exposed edge, the fade is
  // 48 plus `spacing.xs` taller than above a tab bar.
  const fadeHeight = CTA_AREA_SIZE + spacing.md + (isBottomExposed ? bottom + spacing.xs : 0)

  // `box-none` keeps this wrapper from taking presses meant for the content. The gradient comes
  // first, so the buttons lie over it.
  return (
    <View pointerEvents="box-none">
      <Gradient
        colors={[colors.transparent, ground]}
        locations={[0, 0.2]}
        style={[styles.fade, { height: fadeHeight }]}
      />
      <View style={[styles.buttons, { paddingBottom: spacing.xl + bottomInset }]}>
        {hasPrimary && (
          <Button
            title={screen.ctaTitle}
            icon={screen.ctaIcon}
            iconPosition={screen.ctaIconPosition}
            enabled={screen.ctaEnabled}
            onPress={() => screen.onPressCTA?.()}
          />
        )}
        {hasSecondary && (
          <Button
            variant="ghost"
            title={screen.secondaryCtaTitle}
            icon={screen.secondaryCtaIcon}
            iconPosition={screen.secondaryCtaIconPosition}
            enabled={screen.secondaryCtaEnabled}
            onPress={() => screen.secondaryOnPressCTA?.()}
          />
        )}
      </View>
    </View>
  )
}

/**
 * The fade is absolute and adds no height: the buttons and their padding alone decide how much
 * room this takes.
 */
const styles = StyleSheet.create({
  fade: { position: 'absolute', bottom: 0, left: 0, right: 0 },
  buttons: {
    ...columnStyle,
    gap: spacing.lg,
    paddingTop: spacing.xs,
    paddingHorizontal: screenDimens.horizontalSpacing,
  },
})
