import { useEffect, useRef } from 'react'
import type { TextInput } from 'react-native'
import { useController, type UseControllerProps } from 'react-hook-form'

import { readNumber, toCents } from '@/core/money'

import { FormSwitch, type FormSwitchProps } from './FormSwitch'
import { TextField, type TextFieldProps } from './TextField'

/** Which value of the surrounding form a field shows and changes. */
export type FieldBinding = Pick<UseControllerProps, 'name' | 'rules' | 'defaultValue'>

/** Binds a typed field; the form leads the person to it when it is the first one that is wrong. */
function useTypedField(binding: FieldBinding) {
  const { field, fieldState } = useController(binding)
  const input = useRef<TextInput>(null)
  const { ref: register } = field
  useEffect(() => register({ focus: () => input.current?.focus() }), [register])
  // Records come with numbers and with nothing where a text is to stand; neither is a text to an input.
  return { field, input, text: String(field.value ?? ''), errorText: fieldState.error?.message }
}

/** A text field of the surrounding form. What the caller sets itself wins. */
export function ControlledTextField({ name, rules, defaultValue, ...props }: FieldBinding & TextFieldProps) {
  const { field, input, text, errorText } = useTypedField({ name, rules, defaultValue })
  return (
    <TextField
      ref={input}
      value={text}
      onChangeText={field.onChange}
      onBlur={field.onBlur}
      errorText={errorText}
      {...props}
    />
  )
}

interface MoneyInputProps
  extends FieldBinding, Omit<TextFieldProps, 'value' | 'onChangeText' | 'onBlur' | 'unit' | 'ref'> {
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
  const { field, input, text, errorText } = useTypedField({ name, rules, defaultValue })
  const handleChange = (typed: string) => {
    onChangeValue?.(toCents(readNumber(typed)) ?? 0)
    field.onChange(typed)
  }
  return (
    <TextField
      errorText={errorText}
      {...props}
      ref={input}
      unit={currency}
      value={text}
      onBlur={field.onBlur}
      onChangeText={handleChange}
    />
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
