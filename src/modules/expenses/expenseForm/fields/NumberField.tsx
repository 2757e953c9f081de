import { runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'

import { fromCents, readNumber, toCents } from '@/core/money'
import { TextField, type TextFieldProps } from '@/orlim/molecules/TextField'

import { useExpenseForm } from '../formContext'
import { Field } from './Field'

interface NumberFieldProps extends Omit<TextFieldProps, 'value' | 'onChangeText'> {
  /** No other field of the form has it. */
  name: string
  value: number | null | undefined
  /** Amounts of money and distances are whole hundredths, unless these two say otherwise. */
  read?: (text: string) => number | null
  write?: (value: number | null) => string
  onChange: (value: number | null) => void
}

/**
 * A number of the expense. It stands as it was typed for as long as that is what the expense has: once a receipt, a rate or
 * a colleague has brought another one, the text is gone. What can't be read stays, too, and holds the form back.
 */
export const NumberField = observer(function NumberField({
  name,
  value = null,
  read = text => toCents(readNumber(text)),
  write = fromCents,
  onChange,
  errorText,
  ...field
}: NumberFieldProps) {
  const { workingCopy, errorMessages } = useExpenseForm()
  const { typedNumbers } = workingCopy
  const typed = typedNumbers.get(name)
  const isOvertaken = typed !== undefined && typed.number !== value
  useEffect(() => {
    if (isOvertaken) runInAction(() => typedNumbers.delete(name))
  }, [isOvertaken, typedNumbers, name])

  const handleChange = (text: string) =>
    runInAction(() => {
      const number = read(text)
      typedNumbers.set(name, { text, number })
      onChange(number)
    })
  return (
    <Field names={[name]}>
      <TextField
        {...field}
        number
        placeholder="0"
        errorText={errorMessages[name] ?? errorText}
        value={typed && !isOvertaken ? typed.text : write(value)}
        onChangeText={handleChange}
      />
    </Field>
  )
})
