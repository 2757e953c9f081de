import { useState } from 'react'

import { fromCents, toCents } from '@/core/money'
import { TextField, type TextFieldProps } from '@/orlim/molecules/TextField'

interface AmountFieldProps extends Omit<TextFieldProps, 'value' | 'onChangeText'> {
  /** In cents. */
  value: number | null | undefined
  onChange: (cents: number | null) => void
}

/** An amount of money. It stands as it was typed for as long as that is what it says. */
export function AmountField({ value, onChange, ...field }: AmountFieldProps) {
  const [typed, setTyped] = useState('')
  const text = toCents(typed) === (value ?? null) ? typed : fromCents(value)
  return (
    <TextField
      {...field}
      number
      placeholder="0"
      value={text}
      onChangeText={next => {
        setTyped(next)
        onChange(toCents(next))
      }}
    />
  )
}
