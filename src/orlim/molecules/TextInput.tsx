import type { RefObject } from 'react'
import {
  StyleSheet,
  type TextInput as PlatformTextInput,
  type TextInputProps as PlatformProps,
} from 'react-native'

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
        styles.input,
        { ...hackFontWeight(fontWeight), color: colors[color] },
        inputProps.multiline && growing,
        style,
      ]}
    />
  )
}

const styles = StyleSheet.create({
  input: {
    width: '100%',
    minHeight: dimensions.s24,
    padding: 0, // Android would give each side without one the theme's, and lift the text off the line of its label
    fontSize: typographies['16'].fontSize,
    // A browser's own ring: the frame around the input tells of the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
})
