import type { RefObject } from 'react'
import { type TextInput as PlatformTextInput, type TextInputProps as PlatformProps } from 'react-native'

import {
  type ColorName,
  colors,
  dimensions,
  type FontWeightName,
  hackFontWeight,
  typographies,
} from '@/orlim/foundations/classicTheme'
import { useSheetParts } from '@/orlim/organisms/sheets/sheetParts'

export interface TextInputProps extends Omit<PlatformProps, 'placeholderTextColor'> {
  ref?: RefObject<PlatformTextInput | null>
  readonly?: boolean
  color?: ColorName
  placeholderTextColor?: ColorName
  fontWeight?: FontWeightName
}

/** Several lines grow with their text, which a browser has to be told. Phones ignore this style. */
const growing: object = { fieldSizing: 'content' }

/** The one input under all others. In a sheet it makes the sheet move with the keyboard. */
export function TextInput({
  readonly = false,
  color = 'grey800',
  placeholderTextColor = 'grey750',
  fontWeight = 'regular',
  style,
  ...inputProps
}: TextInputProps) {
  const { TextInput: SheetInput } = useSheetParts()
  return (
    <SheetInput
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete="off"
      selectionColor={colors.radical1000}
      editable={!readonly}
      {...inputProps}
      placeholderTextColor={colors[placeholderTextColor]}
      style={[
        {
          ...hackFontWeight(fontWeight),
          width: '100%',
          minHeight: dimensions.s24,
          paddingTop: 0,
          fontSize: typographies['16'].fontSize,
          color: colors[color],
          // A browser's own ring: the frame around the input tells of the focus.
          outlineStyle: 'solid',
          outlineWidth: 0,
        },
        inputProps.multiline && growing,
        style,
      ]}
    />
  )
}
