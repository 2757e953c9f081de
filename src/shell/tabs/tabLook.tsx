import { memo } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { hasText, t } from '@/core/i18n'
import type { TabItem } from '@/core/navigation'
import { TextComponent, type TextComponentProps } from '@/orlim/atoms/TextComponent'
import { colors } from '@/orlim/foundations/classicTheme'
import { TAB_BAR_HEIGHT } from '@/orlim/foundations/tabBarHeight'
import { IconFont } from '@/orlim/icons/IconFont'

export const getColorTokenIcon = (isFocused: boolean) => (isFocused ? 'radical1200' : 'grey700')
export const getColorTokenText = (isFocused: boolean) => (isFocused ? 'radical1200' : 'grey800')

/** Devices without a bar of their own at the bottom get a little room there. */
const ROOM_WITHOUT_INSET = 4

export function useTabBarStyle() {
  const { bottom } = useSafeAreaInsets()
  return { ...bar, height: TAB_BAR_HEIGHT + bottom, paddingBottom: bottom || ROOM_WITHOUT_INSET }
}

interface NavIconProps {
  name: string
  focused: boolean
}

export const NavIcon = memo(({ name, focused }: NavIconProps) => (
  <IconFont name={name} size={24} color={colors[getColorTokenIcon(focused)]} />
))

interface NavTextProps extends Pick<TextComponentProps, 'numberOfLines' | 'maxFontSizeMultiplier'> {
  content: string
  focused: boolean
  isSmall?: boolean
}

/** As made for the bar, whose height and width are given: larger, five labels would cut each other off. */
export const NavText = memo(({ content, focused, isSmall = false, ...textProps }: NavTextProps) => (
  <TextComponent
    fontSize="12"
    fontWeight="medium"
    numberOfLines={1}
    maxFontSizeMultiplier={1}
    textAlign="center"
    color={getColorTokenText(focused)}
    style={isSmall && { fontSize: 10 }}
    {...textProps}
  >
    {content}
  </TextComponent>
))

/** A tab with a second name uses it where its first has no text in the person's own language. */
export function getTabLabel({
  i18nKey,
  i18nKeyFallback,
}: Pick<TabItem, 'i18nKey' | 'i18nKeyFallback'>): string {
  return i18nKeyFallback && !hasText(i18nKey) ? t(i18nKeyFallback) : t(i18nKey)
}

const bar = {
  flexDirection: 'row',
  alignItems: 'center',
  borderTopWidth: 1,
  borderColor: colors.grey400,
  backgroundColor: colors.white,
} as const
