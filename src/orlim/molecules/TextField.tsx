import { type RefObject, useState } from 'react'
import {
  type BlurEvent,
  type FocusEvent,
  StyleSheet,
  Text,
  type TextInput as PlatformTextInput,
  type TextInputProps,
  View,
} from 'react-native'

import { baseColors, hackFontWeight } from '@/orlim/foundations/baseTheme'
import type { GlyphName } from '@/orlim/icons/IconFont'
import { useSheetParts } from '@/orlim/organisms/sheets/sheetParts'

import { boxStyles, FieldFrame, useSpokenState } from './FieldFrame'

type PassedOn = Pick<
  TextInputProps,
  | 'autoCapitalize'
  | 'autoComplete'
  | 'autoCorrect'
  | 'autoFocus'
  | 'inputMode'
  | 'maxLength'
  | 'placeholder'
  | 'returnKeyType'
  | 'secureTextEntry'
  | 'testID'
>

export interface TextFieldProps extends PassedOn {
  ref?: RefObject<PlatformTextInput | null>
  value?: string
  onChangeText?: (text: string) => void
  onFocus?: (event: FocusEvent) => void
  onBlur?: (event: BlurEvent) => void
  onSubmitEditing?: (text: string) => void
  label?: string
  labelIconName?: GlyphName
  mandatory?: boolean
  errorText?: string
  disabled?: boolean
  /** The value was filled in for the person: it stands out until they edit it. */
  autofilled?: boolean
  multiline?: boolean
  multilineHeight?: number
  number?: boolean
  /** Stands at the end of the box: a currency for one. */
  unit?: string
  fullWidth?: boolean
  /** Stays free at the end of each line, for a button that lies over the box. */
  endInset?: number
}

/** A labelled field to type into. */
export function TextField({
  value,
  onChangeText,
  onFocus,
  onBlur,
  onSubmitEditing,
  label,
  labelIconName,
  mandatory = false,
  errorText,
  disabled = false,
  autofilled = false,
  multiline = false,
  multilineHeight = 160,
  number = false,
  unit,
  fullWidth = true,
  endInset,
  ...inputProps
}: TextFieldProps) {
  const { TextInput } = useSheetParts()
  const [isFocused, setIsFocused] = useState(false)
  const spokenState = useSpokenState({ mandatory, isEmpty: !value, errorText })
  const formState: object = { 'aria-required': mandatory, 'aria-invalid': !!errorText }
  const leavesOnReturn = multiline && !!onSubmitEditing // otherwise, it would begin a new line
  const inset = endInset !== undefined && { paddingRight: endInset }

  return (
    <FieldFrame
      label={label}
      labelIconName={labelIconName}
      mandatory={mandatory}
      spokenState={spokenState}
      errorText={errorText}
      fullWidth={fullWidth}
    >
      <View
        style={[
          boxStyles.box,
          isFocused && boxStyles.focused,
          !!errorText && boxStyles.wrong,
          disabled && boxStyles.disabled,
          autofilled && !!value && !isFocused && boxStyles.autofilled,
        ]}
      >
        {disabled ? (
          <Text
            selectable
            style={[boxStyles.text, multiline && { ...styles.lines, minHeight: multilineHeight }, inset]}
          >
            {value}
          </Text>
        ) : (
          <TextInput
            {...inputProps}
            {...formState}
            {...spokenState.spoken}
            accessibilityLabel={label ?? inputProps.placeholder}
            value={value ?? ''} // React takes a field without one for a field that keeps its own
            multiline={multiline}
            keyboardType={number ? 'numeric' : 'default'}
            placeholderTextColor={baseColors.grey750}
            submitBehavior={leavesOnReturn ? 'blurAndSubmit' : multiline ? 'newline' : 'submit'}
            blurOnSubmit={leavesOnReturn} // the same for browsers
            onChangeText={onChangeText}
            onSubmitEditing={({ nativeEvent }) => onSubmitEditing?.(nativeEvent.text)}
            onFocus={event => {
              onFocus?.(event)
              setIsFocused(true)
            }}
            onBlur={event => {
              onBlur?.(event)
              setIsFocused(false)
            }}
            style={[
              boxStyles.text,
              styles.input,
              multiline && { ...styles.lines, height: multilineHeight },
              inset,
            ]}
          />
        )}
        {!!unit && <Text style={styles.unit}>{unit}</Text>}
      </View>
    </FieldFrame>
  )
}

const styles = StyleSheet.create({
  input: { outlineStyle: 'solid', outlineWidth: 0 }, // no ring of the browser's own: the box tells of the focus
  lines: { textAlignVertical: 'top' },
  // Written and placed as the amount is, so that both stand on one line.
  unit: {
    ...hackFontWeight(),
    paddingVertical: 10,
    paddingRight: 12,
    fontSize: 16,
    color: baseColors.grey800,
  },
})
