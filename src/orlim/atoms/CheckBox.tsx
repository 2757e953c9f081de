/*
 * Draws a pressable row with a box, a label and an optional tag. It keeps no state of its own: the
 * tick and the colours follow `isChecked`, and a press just reports the opposite value. The row
 * therefore stays as it is until the caller passes the new value back in.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native'

import {
  borderRadius,
  colors,
  dimensions,
  type FontWeightName,
  type TypographyName,
} from '@/orlim/foundations/classicTheme'
import { TokenIcon, type TokenIconSize } from '@/orlim/icons/TokenIcon'

import { Tag } from './Tag'
import { TextComponent } from './TextComponent'
import { Touchable } from './Touchable'

interface CheckBoxProps {
  isChecked: boolean
  label: string
  /** Called with the opposite of `isChecked`; the caller keeps it. */
  onChange: (isChecked: boolean) => void
  disabled?: boolean
  /**
   * Also read out after the label: 'Fish' with the tag 'New' gives 'Fish, New'. An empty tag is
   * filtered out, so no comma is left at the end.
   */
  tagText?: string
  textSize?: TypographyName
  textWeight?: FontWeightName
  /**
   * A colour value, not a theme name; it colours the label while the box is ticked.
   */
  selectedTextColor?: string
  iconSize?: TokenIconSize
  /**
   * Box and tick are sized apart: a caller that changes the box has to choose a fitting `iconSize`
   * too.
   */
  boxWidth?: number
  boxHeight?: number
  style?: StyleProp<ViewStyle>
}

/** A row with a tick box. */
export function CheckBox({
  isChecked,
  label,
  onChange,
  disabled = false,
  tagText,
  textSize = '18',
  textWeight = 'medium',
  selectedTextColor = colors.viridian1200,
  iconSize = 's20',
  boxWidth = 20,
  boxHeight = 20,
  style,
}: CheckBoxProps) {
  // Holds for the unticked label. A ticked one takes `selectedTextColor` even when disabled, and
  // then the row's grey background shows the difference.
  const textColor = disabled ? colors.grey600 : colors.grey800
  return (
    <Touchable
      accessibilityRole="checkbox"
      aria-checked={isChecked}
      accessibilityLabel={[label, tagText].filter(Boolean).join(', ')}
      disabled={disabled}
      onPress={() => onChange(!isChecked)}
      style={[
        {
          flexDirection: 'row',
          alignItems: 'center',
          gap: dimensions.s12,
          paddingVertical: dimensions.s12,
          borderBottomWidth: 1,
          borderColor: colors.grey400,
        },
        disabled && { backgroundColor: colors.grey100 },
        style,
      ]}
    >
      <View
        style={{
          alignItems: 'center',
          justifyContent: 'center',
          width: boxWidth,
          height: boxHeight,
          borderWidth: 2,
          borderRadius: borderRadius.abs04,
          borderColor: isChecked ? colors.viridian1200 : colors.grey700,
          backgroundColor: isChecked ? colors.viridian1200 : colors.white,
        }}
      >
        {isChecked && <TokenIcon name="check" size={iconSize} color="white" />}
      </View>
      <TextComponent
        fontSize={textSize}
        fontWeight={textWeight}
        style={{ flexShrink: 1, color: isChecked ? selectedTextColor : textColor }}
      >
        {label}
      </TextComponent>
      {!!tagText && (
        <Tag content={tagText} color="grey1000" tagColor="grey400" fontSize="14" fontWeight="medium" />
      )}
    </Touchable>
  )
}
