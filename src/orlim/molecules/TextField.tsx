import { type Ref, useState } from 'react'
import { type BlurEvent, type FocusEvent, Text, type TextInputProps, View } from 'react-native'

import { baseColors } from '@/orlim/foundations/baseTheme'
import type { GlyphName } from '@/orlim/icons/IconFont'
import { useSheetParts } from '@/orlim/organisms/sheets/sheetParts'

import { boxStyles, FieldFrame } from './FieldFrame'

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
  ref?: Ref<import('react-native').TextInput>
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
  fullWidth?: boolean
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
  fullWidth = true,
  ...inputProps
}: TextFieldProps) {
  const { TextInput } = useSheetParts()
  const [isFocused, setIsFocused] = useState(false)
  const isTop = multiline && ({ textAlignVertical: 'top' } as const)

  return (
    <FieldFrame
      label={label}
      labelIconName={labelIconName}
      mandatory={mandatory}
      isEmpty={!value}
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
          <Text selectable accessibilityLabel={label} style={[boxStyles.text, isTop]}>
            {value}
          </Text>
        ) : (
          <TextInput
            {...(inputProps as TextInputProps)}
            accessibilityLabel={label ?? inputProps.placeholder}
            value={value}
            multiline={multiline}
            keyboardType={number ? 'numeric' : 'default'}
            placeholderTextColor={baseColors.grey600}
            submitBehavior={onSubmitEditing ? 'blurAndSubmit' : multiline ? 'newline' : 'submit'}
            onChangeText={onChangeText}
            onSubmitEditing={() => onSubmitEditing?.(value ?? '')}
            onFocus={event => {
              onFocus?.(event)
              setIsFocused(true)
            }}
            onBlur={event => {
              onBlur?.(event)
              setIsFocused(false)
            }}
            style={[boxStyles.text, isTop, multiline && { height: multilineHeight }, NO_RING]}
          />
        )}
      </View>
    </FieldFrame>
  )
}

/** The browser's own ring: the box tells of the focus. */
const NO_RING = { outlineStyle: 'solid', outlineWidth: 0 } as const
