import type { DateTime } from 'luxon'
import { memo, type ReactElement } from 'react'
import {
  ActivityIndicator,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'

import { Avatar, type AvatarProps } from '@/orlim/atoms/Avatar'
import { pressFeedback } from '@/orlim/atoms/pressFeedback'
import { TextComponent, type TextComponentProps } from '@/orlim/atoms/TextComponent'
import { DayIcon } from '@/orlim/cards/DayIcon'
import { type ColorName, colors, dimensions } from '@/orlim/foundations/classicTheme'
import type { GlyphName } from '@/orlim/icons/IconFont'
import { LeadsOnMark } from '@/orlim/icons/marks'
import { TokenIcon } from '@/orlim/icons/TokenIcon'

import { rowStyle } from './rowStyle'

/** What a row starts with. Of several, the first one given here counts. */
interface Start {
  /** Something is still on its way, an upload for one: a spinner stands here, and the row can't be pressed. */
  isBusy?: boolean
  /** How much room the spinner takes, where the other rows start with more than an icon. */
  spinnerStyle?: StyleProp<ViewStyle>
  /** A person's picture, or the initials of `label`, which is the title unless given. */
  avatar?: Pick<AvatarProps, 'avatarUri' | 'label'>
  /** A calendar leaf. */
  day?: DateTime
  icon?: GlyphName
  iconColor?: ColorName
  /** Anything else: a check mark, a thumbnail, two leaves with an arrow between them. */
  leading?: ReactElement
}

export interface ListRowProps
  extends Start, Pick<PressableProps, 'accessibilityLabel' | 'accessibilityRole' | 'aria-checked'> {
  title: string
  /** Where a title looks different: struck through, dimmed, on three lines. */
  titleProps?: Omit<TextComponentProps, 'children'>
  /** As many lines as the title may have, which is one unless given; what is longer goes `below`. */
  subtitle?: string | null
  /** Stands below the texts, mostly a `Tag`. */
  below?: ReactElement | null
  /** An amount, a time, … across from the title. */
  value?: string | null
  /** Across from the second line. */
  subvalue?: string | null
  /** At the end: a `Tag`, or a button of its own where the row itself has no `onPress`. */
  end?: ReactElement | null
  /** The row leads to a screen of its own. */
  hasArrow?: boolean
  /** Without it the row is only read. */
  onPress?: () => void
}

function Leading({
  isBusy,
  spinnerStyle,
  avatar,
  day,
  icon,
  iconColor = 'grey600',
  leading,
  title,
}: Start & { title: string }) {
  if (isBusy) {
    return (
      <View aria-hidden style={[styles.icon, spinnerStyle]}>
        <ActivityIndicator size="small" color={colors.grey600} />
      </View>
    )
  }
  if (avatar) {
    return (
      // The title says the name already.
      <View aria-hidden importantForAccessibility="no-hide-descendants" pointerEvents="none">
        <Avatar size="s40" label={title} {...avatar} />
      </View>
    )
  }
  if (day) return <DayIcon size="small" date={day} />
  if (icon) {
    return (
      <View style={styles.icon}>
        <TokenIcon name={icon} size="s24" color={iconColor} />
      </View>
    )
  }
  return leading ?? null
}

/** One line of a list: what it is about, a second line, a value, and where it leads. Stands in a `ListCard` or a `LongList`. */
export const ListRow = memo(function ListRow({
  title,
  titleProps,
  subtitle,
  below,
  value,
  subvalue,
  end,
  hasArrow = false,
  onPress,
  accessibilityLabel,
  accessibilityRole = 'button',
  'aria-checked': isChecked,
  ...start
}: ListRowProps) {
  const hasValues = !!value || !!subvalue
  const ending = end && <View style={styles.end}>{end}</View>
  const content = (
    <>
      <Leading title={title} {...start} />
      <View style={[styles.middle, hasValues && styles.atTop]}>
        <View style={styles.texts}>
          <TextComponent fontSize="16" fontWeight="medium" numberOfLines={1} {...titleProps}>
            {title}
          </TextComponent>
          {!!subtitle && (
            <TextComponent color="grey800" numberOfLines={titleProps?.numberOfLines ?? 1}>
              {subtitle}
            </TextComponent>
          )}
          {below && <View style={styles.below}>{below}</View>}
        </View>
        {!hasValues && ending}
      </View>
      {hasValues && (
        <View style={styles.atTop}>
          <TextComponent fontSize="16" fontWeight="medium" textAlign="right" style={styles.figures}>
            {value || ' ' /* without one, the line below keeps its place */}
          </TextComponent>
          {!!subvalue && (
            <TextComponent color="grey800" textAlign="right" style={styles.figures}>
              {subvalue}
            </TextComponent>
          )}
        </View>
      )}
      {hasValues && ending}
      {hasArrow && !start.isBusy && <LeadsOnMark />}
    </>
  )
  if (!onPress || start.isBusy) {
    return (
      <View aria-busy={start.isBusy} style={styles.row}>
        {content}
      </View>
    )
  }
  return (
    <Pressable
      accessibilityRole={accessibilityRole}
      accessibilityLabel={accessibilityLabel}
      aria-checked={isChecked}
      android_ripple={pressFeedback.ripple}
      unstable_pressDelay={SCROLL_DELAY}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      {content}
    </Pressable>
  )
})

/** A finger that has come to scroll leaves no trace on the rows. */
const SCROLL_DELAY = 60

const styles = StyleSheet.create({
  row: rowStyle,
  pressed: { backgroundColor: pressFeedback.color },
  icon: { alignItems: 'center', justifyContent: 'center', width: dimensions.s24, height: dimensions.s24 },
  middle: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap', // what would leave the texts less than half of it goes below them
    alignItems: 'center',
    columnGap: dimensions.s12,
    rowGap: dimensions.s4,
  },
  // It must not shrink: on a phone, the only child that can both grow and shrink counts as 0 wide, and nothing wraps.
  texts: { flexGrow: 1, flexBasis: '50%' },
  below: { flexDirection: 'row', marginTop: dimensions.s4 },
  atTop: { alignSelf: 'flex-start' },
  end: { maxWidth: '100%' },
  figures: { fontVariant: ['tabular-nums'] },
})
