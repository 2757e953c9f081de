import { type RefObject, useId, useRef } from 'react'
import {
  ActivityIndicator,
  Keyboard,
  type TextInput as PlatformTextInput,
  StyleSheet,
  View,
} from 'react-native'

import { type ColorName, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { describeError } from '@/orlim/molecules/describeBy'
import { Row, type RowProps } from '@/orlim/molecules/Row'
import { TextInput, type TextInputProps } from '@/orlim/molecules/TextInput'
import { screenKeyboard } from '@/platform/keyboard'

export interface FormTextInputProps
  extends
    Pick<RowProps, 'label' | 'readonly' | 'errors' | 'autofilled'>,
    Omit<TextInputProps, 'readonly' | 'ref'> {
  ref?: RefObject<PlatformTextInput | null>
  color?: ColorName
  loading?: boolean
}

/** A row to type into. Pressing anywhere on it starts the typing. */
export function FormTextInput({
  ref,
  label,
  readonly = false,
  errors,
  color,
  autofilled = false,
  loading = false,
  style,
  ...inputProps
}: FormTextInputProps) {
  const errorId = useId()
  const ownInput = useRef<PlatformTextInput>(null)
  const input = ref ?? ownInput
  const startTyping = () => {
    // The phone's "Back" closes the keyboard and leaves the focus: asked to take it again, the field would do nothing. Of a
    // browser's keyboard nobody hears.
    if (screenKeyboard.coversInputs && !Keyboard.isVisible()) input.current?.blur()
    input.current?.focus()
  }
  return (
    <Row
      isField
      label={label}
      readonly={readonly}
      errors={errors}
      errorId={errorId}
      color={readonly ? 'grey600' : color}
      autofilled={autofilled && !!inputProps.value}
      onPress={startTyping}
    >
      {loading ? (
        <ActivityIndicator size="small" color={colors.radical1000} style={styles.spinner} />
      ) : (
        <View style={styles.value}>
          <TextInput
            accessibilityLabel={label}
            {...(errors && describeError(errors[0], errorId))}
            {...inputProps}
            ref={input}
            readonly={readonly}
            style={[styles.text, style]}
          />
        </View>
      )}
    </Row>
  )
}

const styles = StyleSheet.create({
  value: { flex: 1, minWidth: '40%', paddingVertical: dimensions.s8 }, // a long label leaves room to type
  text: { paddingRight: dimensions.s16, textAlign: 'right' },
  spinner: { marginRight: dimensions.s16 },
})
