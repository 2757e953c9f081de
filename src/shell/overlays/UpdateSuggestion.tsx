/*
 * Shows a banner above the tab bar that suggests an update and leads to the store page. Whether
 * the version is outdated is decided once, at mounting, while the address is worked out on each
 * render; both are needed for the banner to appear. Either button sets the same dismissed flag,
 * which starts the fade out, and the banner leaves the tree when the fade hook no longer reports
 * it as present.
 */
import { useEffect, useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'

import { log, logEvents } from '@/core/analytics'
import { useFade } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { setAppUpdateIntent } from '@/core/storage'
import { appVersionControlStore } from '@/data/stores/appVersion'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { borderRadius, colors, dimensions, shadows } from '@/orlim/foundations/classicTheme'
import { spacing } from '@/orlim/foundations/tokens'
import { TokenIcon } from '@/orlim/icons/TokenIcon'
import { buildSettings } from '@/platform/buildSettings'
import { linking } from '@/platform/linking'

/**
 * Sent with each event here, as the event group is named for forced updates and this one can be
 * declined.
 */
const OPTIONAL = { update_type: 'optional' }

/**
 * The address is null when the version satisfies the suggestion or when the build has no store
 * address; the banner treats both alike.
 */
function useSuggestedVersionControl() {
  const satisfies = appVersionControlStore().satisfiesSuggested
  return { satisfies, url: satisfies ? null : (buildSettings.PLAY_STORE_URL ?? null) }
}

/** A banner for those whose version the platform still takes but would rather see replaced. */
export function UpdateSuggestion() {
  const { t } = useTranslation()
  const { satisfies, url } = useSuggestedVersionControl()
  // Keeps the first reading: a version that falls behind later doesn't bring the banner up in the
  // middle of a session. Only a new mount reads it again.
  const [isOutdated] = useState(!satisfies)
  // Lives in the component alone, so a dismissal isn't remembered beyond this mount.
  const [isDismissed, setIsDismissed] = useState(false)
  const { progress, isPresent } = useFade(isOutdated && !isDismissed)

  useEffect(() => {
    if (isOutdated) log(logEvents.forceUpdate.start, OPTIONAL)
  }, [isOutdated])

  // Must stay below the hooks, which have to run on each render. Dismissal isn't tested here, or
  // the banner would vanish without its fade.
  if (!isPresent || !url) return null
  // Neither the stored intent nor the opening of the link is waited for; the banner goes at once,
  // whatever becomes of them.
  const handleUpdate = () => {
    log(logEvents.forceUpdate.submit, OPTIONAL)
    void setAppUpdateIntent('optional')
    void linking.open(url)
    setIsDismissed(true)
  }
  const handleDismiss = () => {
    log(logEvents.forceUpdate.cancel, OPTIONAL)
    setIsDismissed(true)
  }

  // Upwards both ways: from below when it comes, and on when it goes.
  const outside = isDismissed ? -spacing.xl : spacing.xl
  // Progress 1 is the resting place and 0 the place outside; at 0.5 the banner is half of
  // spacing.xl away. At progress 1 the offset is 0 whichever sign is chosen, so changing the
  // direction on dismissal makes a resting banner no jump.
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [outside, 0] })
  return (
    <Animated.View style={[styles.banner, { opacity: progress, transform: [{ translateY }] }]}>
      <Touchable style={styles.suggestion} onPress={handleUpdate}>
        <TokenIcon name="warning" size="s24" color="white" />
        <View style={styles.texts}>
          <TextComponent fontSize="16" fontWeight="semibold" color="white">
            {t('version_control.suggested_version_toast.title')}
          </TextComponent>
          <TextComponent color="white">{t('version_control.suggested_version_toast.message')}</TextComponent>
        </View>
      </Touchable>
      <Touchable accessibilityLabel={t('common.close')} style={styles.close} onPress={handleDismiss}>
        <TokenIcon name="cross" size="s24" color="white" />
      </Touchable>
    </Animated.View>
  )
}

/**
 * The close button stretches over the full height of the banner, which makes its touch area larger
 * than the icon.
 */
const styles = StyleSheet.create({
  banner: {
    ...shadows.lg,
    position: 'absolute',
    left: spacing.md,
    right: spacing.md,
    bottom: 80 + spacing.xs, // clear of the tab bar
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: borderRadius.abs016,
    backgroundColor: colors.grey1000,
  },
  suggestion: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingVertical: spacing.md,
    paddingLeft: spacing.md,
  },
  texts: { flex: 1, gap: spacing['3xs'] },
  close: { alignItems: 'center', justifyContent: 'center', width: dimensions.s56, alignSelf: 'stretch' },
})
