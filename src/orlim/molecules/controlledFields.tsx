import { StyleSheet, View } from 'react-native'
import { useController, type UseControllerProps } from 'react-hook-form'

import { salaryToCents } from '@/core/text'
import { TextComponent } from '@/orlim/atoms/TextComponent'

import { FormSwitch, type FormSwitchProps } from './FormSwitch'
import { TextField, type TextFieldProps } from './TextField'

/** Which value of the surrounding form a field shows and changes. */
export type FieldBinding = Pick<UseControllerProps, 'name' | 'rules' | 'defaultValue'>

/** A text field of the surrounding form. What the caller sets itself wins. */
export function ControlledTextField({ name, rules, defaultValue, ...props }: FieldBinding & TextFieldProps) {
  const { field, fieldState } = useController({ name, rules, defaultValue })
  return (
    <TextField
      value={field.value}
      onChangeText={field.onChange}
      onBlur={field.onBlur}
      errorText={fieldState.error?.message}
      {...props}
    />
  )
}

interface MoneyInputProps extends FieldBinding, Omit<TextFieldProps, 'value' | 'onChangeText'> {
  currency?: string
  /** Hears the amount in whole cents; the form keeps the text as it was typed. */
  onChangeValue?: (cents: number) => void
}

export function MoneyInput({
  name,
  rules,
  defaultValue,
  currency,
  onChangeValue,
  ...props
}: MoneyInputProps) {
  const { field } = useController({ name, rules, defaultValue })
  const handleChange = (text: string) => {
    onChangeValue?.(salaryToCents(text) || 0)
    field.onChange(text)
  }
  return (
    <View>
      <TextField {...props} value={field.value} onBlur={field.onBlur} onChangeText={handleChange} />
      <View pointerEvents="none" style={styles.currency}>
        <TextComponent fontSize="16" color="grey800">
          {currency}
        </TextComponent>
      </View>
    </View>
  )
}

export function ControlledFormSwitch({
  name,
  rules,
  defaultValue,
  ...props
}: FieldBinding & FormSwitchProps) {
  const { field } = useController({ name, rules, defaultValue })
  return <FormSwitch value={Boolean(field.value)} onValueChange={field.onChange} {...props} />
}

const styles = StyleSheet.create({ currency: { position: 'absolute', right: 10, bottom: 10 } })
