/*
 * Draws a coloured box in one of two layouts. The variant gives the background, the icon and its
 * colour. The compact layout sets the icon beside the description and leaves out title and list;
 * the full one puts icon and title in a row and below them the list or the description.
 */
import { memo } from 'react'
import { View } from 'react-native'

import { baseColors } from '@/orlim/foundations/baseTheme'
import { cornerRadius, spacing } from '@/orlim/foundations/tokens'
import { Icon } from '@/orlim/icons/Icon'
import type { GlyphName } from '@/orlim/icons/IconFont'

import { TextComponent } from './TextComponent'

interface VariantStyle {
  backgroundColor: string
  iconColor: string
  iconName: GlyphName
}

/**
 * `satisfies` checks each entry but keeps the exact keys, so the type of the `variant` prop is
 * made from them and grows with this table.
 */
const variants = {
  info: {
    backgroundColor: baseColors.viridian100,
    iconColor: baseColors.viridian1000,
    iconName: 'lightbulb',
  },
  warning: {
    backgroundColor: baseColors.tangerine200,
    iconColor: baseColors.tangerine1000,
    iconName: 'alert-sign',
  },
  error: {
    backgroundColor: baseColors.radical100,
    iconColor: baseColors.radical1000,
    iconName: 'exclamation-mark',
  },
  success: { backgroundColor: baseColors.lime200, iconColor: baseColors.lime1000, iconName: 'thumbs-up' },
} satisfies Record<string, VariantStyle>

export interface CalloutProps {
  title?: string
  description?: string
  /** Shown in place of the description, unless it is empty. */
  list?: { title: string; description: string }[]
  variant?: keyof typeof variants
  /**
   * Replaces the variant's icon but keeps its colour.
   */
  iconName?: GlyphName
  /** One row of icon and description. */
  compact?: boolean
}

/**
 * `as const` keeps 'row' a literal; as a plain string it would not fit the style type.
 */
const row = { flexDirection: 'row', gap: spacing['3xs'] } as const
const column = { gap: spacing.xs }

/** A coloured message in the flow of a screen. */
export const Callout = memo(function Callout({
  title,
  description,
  list = [],
  variant = 'info',
  iconName,
  compact = false,
}: CalloutProps) {
  // The type admits just the keys of the table; a value that slips past it at run time is drawn as
  // 'info' and does not fail on a missing look.
  const look: VariantStyle = variants[variant] ?? variants.info
  const icon = <Icon name={iconName ?? look.iconName} size="md" color={look.iconColor} />
  // Shared by both layouts. In the compact row `flex: 1` gives the text the width beside the icon,
  // so that it wraps there; in the column it would act on the height.
  const text = (
    <TextComponent fontSize="16" style={compact && { flex: 1 }}>
      {description}
    </TextComponent>
  )
  // In the full layout, a list with entries hides the description, and an empty description adds
  // no element, which would otherwise cost a gap.
  return (
    <View
      style={[
        {
          // Beside others it takes the room that is left; among the blocks of a column it is as high as its text.
          width: '100%',
          flexShrink: 1,
          padding: spacing.md,
          borderRadius: cornerRadius.xl,
          backgroundColor: look.backgroundColor,
        },
        compact ? { ...row, alignItems: 'flex-start' } : column,
      ]}
    >
      {compact ? (
        <>
          {icon}
          {text}
        </>
      ) : (
        <>
          <View style={{ ...row, alignItems: 'center' }}>
            {icon}
            <TextComponent fontSize="16" fontWeight="semibold" style={{ flexShrink: 1 }}>
              {title}
            </TextComponent>
          </View>
          {list.length
            ? list.map((entry, index) => (
                <View key={index} style={column}>
                  <TextComponent fontSize="16" fontWeight="semibold">
                    {entry.title}
                  </TextComponent>
                  <TextComponent fontSize="16">{entry.description}</TextComponent>
                </View>
              ))
            : !!description && text}
        </>
      )}
    </View>
  )
})
