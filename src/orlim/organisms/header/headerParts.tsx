/*
 * Holds the small pieces from which headers are put together: subtitle, progress count, month
 * button, today button and icons with a badge. Most get what they show through props and are
 * memoized, so they are drawn anew when a prop changes. TodayButton also follows the current day,
 * and InboxIcon reads two stores as an observer. Presses are handed to the caller's onPress
 * without any change of state here.
 */
import { observer } from 'mobx-react-lite'
import { memo } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'

import { useDay } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { chosenProps, Touchable } from '@/orlim/atoms/Touchable'
import { baseColors } from '@/orlim/foundations/baseTheme'
import { colors, cornerRadius, spacing } from '@/orlim/foundations/tokens'
import { Icon } from '@/orlim/icons/Icon'
import type { GlyphName } from '@/orlim/icons/IconFont'
import { iconLabel } from '@/orlim/icons/iconLabel'
import { headerStore } from '@/orlim/stores/headerStore'
import { tasksStore } from '@/orlim/stores/tasksStore'

/** Titles are large already; any larger, and two of them leave nothing of each other. */
export const LARGEST_TITLE_SCALE = 1.2

interface SubtitleProps {
  content: string
  /** As the title above it. */
  isCentered: boolean
}

export const Subtitle = memo(function Subtitle({ content, isCentered }: SubtitleProps) {
  return (
    <TextComponent fontSize="14" color="grey800" textAlign={isCentered ? 'center' : 'left'}>
      {content}
    </TextComponent>
  )
})

/**
 * The total is nested in the text of the current count, so both share one line and one baseline.
 * The label on the outer text gives the pair as a whole, such as "3 / 10".
 */
export const ProgressCounter = memo(function ProgressCounter({ current, total }: Progress) {
  return (
    <TextComponent
      fontSize="20"
      fontWeight="semibold"
      color="grey800"
      maxFontSizeMultiplier={LARGEST_TITLE_SCALE}
      accessibilityLabel={`${current} / ${total}`}
    >
      {current}
      <TextComponent
        fontSize="20"
        fontWeight="semibold"
        color="grey750"
        maxFontSizeMultiplier={LARGEST_TITLE_SCALE}
      >
        /{total}
      </TextComponent>
    </TextComponent>
  )
})

interface Progress {
  current: number
  total: number
}

interface MonthPickerProps {
  label: string
  /** Where room is short, the title gives way and not the label. */
  isWhole?: boolean
  /**
   * Sets the label in size 16 instead of 20. How the label gives way in a tight row is decided by
   * isWhole alone.
   */
  isSmall?: boolean
  expanded: boolean
  onPress: () => void
}

/** Beside a title: what is shown, and that it can be changed. */
export const MonthPicker = memo(function MonthPicker({
  label,
  isWhole = false,
  isSmall = false,
  expanded,
  onPress,
}: MonthPickerProps) {
  // The text can shrink in either case and is cut to one line. isWhole takes the shrinking from
  // the button around it, so a row that is too narrow has to find the room elsewhere. The label
  // stays the same for accessibility while the arrow turns, and aria-expanded tells the state.
  return (
    <Touchable
      accessibilityLabel={label}
      aria-expanded={expanded}
      hitSlop={spacing.xs}
      style={[styles.monthPicker, !isWhole && styles.shrinking]}
      onPress={onPress}
    >
      <TextComponent
        fontSize={isSmall ? '16' : '20'}
        numberOfLines={1}
        maxFontSizeMultiplier={LARGEST_TITLE_SCALE}
        style={styles.shrinking}
      >
        {label}
      </TextComponent>
      <Icon name={expanded ? 'chevron-up' : 'chevron-down'} size="xxs" color={baseColors.grey800} />
    </Touchable>
  )
})

interface TodayButtonProps {
  onPress: () => void
  highlight?: boolean
}

export const TodayButton = memo(function TodayButton({ onPress, highlight = false }: TodayButtonProps) {
  const { t } = useTranslation()
  // Only the last two characters of the day are used, and Number drops a leading zero:
  // "2024-05-07" gives "07" and then 7. The text must therefore end in a two-digit day.
  const today = useDay()
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t('common.today')}
      {...chosenProps(highlight)}
      hitSlop={spacing.xs}
      android_ripple={{ color: baseColors.darker080 }}
      onPress={onPress}
      style={[styles.today, highlight && styles.highlighted]}
    >
      {({ pressed }) => (
        <>
          <TextComponent fontSize="14" fontWeight="semibold" color={highlight ? 'white' : 'grey800'}>
            {Number(today.slice(-2))}
          </TextComponent>
          {pressed && <View style={styles.pressedOverlay} />}
        </>
      )}
    </Pressable>
  )
})

interface BadgeIconProps {
  icon: GlyphName
  label?: string
  showBadge?: boolean
  onPress: () => void
}

/**
 * The badge lies over the button as a sibling, and pointerEvents="none" lets a press on the dot
 * reach the button below. The dot itself has no label, so what it means must be in the label if it
 * is to be read out.
 */
export const BadgeIcon = memo(function BadgeIcon({
  icon,
  label,
  showBadge = false,
  onPress,
}: BadgeIconProps) {
  return (
    <View>
      <Button
        variant="transparent"
        size="400"
        icon={icon}
        accessibilityLabel={label ?? iconLabel(icon)}
        onPress={onPress}
      />
      {showBadge && <View pointerEvents="none" style={[styles.badge, styles.actionBadge]} />}
    </View>
  )
})

/** People who only have the welcome space have no inbox. */
export const InboxIcon = observer(function InboxIcon({ onPress }: Pick<BadgeIconProps, 'onPress'>) {
  const { t } = useTranslation()
  // One flag drives both the dot and the label, so the news is announced as well as seen. Reading
  // the stores during render is what lets the observer notice their changes.
  const { showBadge } = headerStore()
  // This return has to stay below useTranslation: hooks must run in the same order on each render,
  // also when welcomeAccess changes while the header is shown.
  if (tasksStore().welcomeAccess) return null
  return (
    <View>
      <Button
        variant="transparent"
        size="400"
        icon="inbox"
        accessibilityLabel={t(showBadge ? 'common.inbox_with_news' : 'common.inbox')}
        onPress={onPress}
      />
      {showBadge && (
        <View testID="inbox-badge" pointerEvents="none" style={[styles.badge, styles.inboxBadge]} />
      )}
    </View>
  )
})

/**
 * The today button clips what overflows it, which keeps the pressed overlay inside the rounded
 * corners. Its minimum size of 28 leaves it free to grow with larger text. The two badges differ
 * in their distance from the right edge, so each one has its own style.
 */
const styles = StyleSheet.create({
  monthPicker: { flexDirection: 'row', alignItems: 'center', gap: spacing['3xs'] },
  shrinking: { flexShrink: 1 },
  today: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 28,
    minHeight: 28,
    paddingHorizontal: spacing['3xs'],
    overflow: 'hidden',
    borderRadius: cornerRadius.md,
  },
  highlighted: { backgroundColor: colors.onPrimaryContainer },
  pressedOverlay: { ...StyleSheet.absoluteFill, backgroundColor: baseColors.darker080 },
  badge: { position: 'absolute', top: spacing.xs, width: 8, height: 8, borderRadius: cornerRadius.full },
  actionBadge: { right: spacing.md, backgroundColor: baseColors.viridian1000 },
  inboxBadge: { right: spacing.xs, backgroundColor: baseColors.radical1000 },
})
