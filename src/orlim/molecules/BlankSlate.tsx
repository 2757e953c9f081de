/*
 * Renders a centred column of an illustration in a tinted circle, a heading, a description and an
 * optional button. The caller picks the illustration by key from a fixed table, and that table
 * also defines which keys the `icon` prop accepts.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'

import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { screenDimens } from '@/orlim/foundations/tokens'
import { FolderOpenIcon } from '@/orlim/illustrations/FolderOpenIcon'
import { NewsIcon } from '@/orlim/illustrations/NewsIcon'
import { PlaceIcon } from '@/orlim/illustrations/PlaceIcon'
import { TimeOffIcon } from '@/orlim/illustrations/TimeOffIcon'
import { TimePlanningIcon } from '@/orlim/illustrations/TimePlanningIcon'
import { WalletIcon } from '@/orlim/illustrations/WalletIcon'

/**
 * To add an illustration, add a line here: the prop's type follows from the keys. Each component
 * is rendered without props, so it has to manage with its defaults.
 */
const illustrations = {
  place: PlaceIcon,
  news: NewsIcon,
  'folder-open': FolderOpenIcon,
  'time-off': TimeOffIcon,
  'time-planning': TimePlanningIcon,
  wallet: WalletIcon,
} as const

export interface BlankSlateProps {
  /**
   * Has no default and no fallback: a key outside the table would leave React with an undefined
   * component, which throws.
   */
  icon: keyof typeof illustrations
  title: string
  description: string
  /** The button shows only with both its text and its action. */
  ctaTitle?: string
  /**
   * `memo` compares props by identity, so a handler created anew on each render of the parent
   * makes this render again too.
   */
  onPressCTA?: () => void
}

/** What a screen shows in place of an empty list. */
export const BlankSlate = memo(function BlankSlate({
  icon,
  title,
  description,
  ctaTitle,
  onPressCTA,
}: BlankSlateProps) {
  // The capital letter matters: JSX takes a lowercase tag for a built-in element, not for a
  // variable.
  const Illustration = illustrations[icon]
  return (
    <View style={styles.container}>
      <View style={styles.circle}>
        <Illustration />
      </View>
      <TextComponent
        accessibilityRole="header"
        fontSize="20"
        fontWeight="semibold"
        textAlign="center"
        style={styles.title}
      >
        {title}
      </TextComponent>
      <TextComponent fontSize="16" color="grey800" textAlign="center">
        {description}
      </TextComponent>
      {ctaTitle && onPressCTA && (
        <View style={styles.cta}>
          <Button title={ctaTitle} onPress={onPressCTA} />
        </View>
      )}
    </View>
  )
})

/**
 * `flex: 1` with centring puts the column in the middle of the space its parent gives; in a parent
 * without a height of its own there is nothing to centre in.
 */
const styles = StyleSheet.create({
  container: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: screenDimens.horizontalSpacing,
  },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: dimensions.s64,
    height: dimensions.s64,
    borderRadius: borderRadius.abs999,
    backgroundColor: colors.radical200,
  },
  title: { marginTop: dimensions.s32, marginBottom: dimensions.s24 },
  cta: { marginTop: dimensions.s40 },
})
