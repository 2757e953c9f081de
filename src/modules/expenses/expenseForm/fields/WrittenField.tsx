/*
 * Shows one text of the expense and writes each change to the working copy. What useField says of
 * the identifier decides whether the field is there, can be edited and shows an error. The
 * merchant's name is read from user_merchant, though its settings and its place in the form go by
 * merchant_name.
 */
import { observer } from 'mobx-react-lite'

import { dimensions } from '@/orlim/foundations/classicTheme'
import { TextField } from '@/orlim/molecules/TextField'

import { useExpenseForm } from '../formContext'
import { Field } from './Field'
import { useField } from './useField'

interface WrittenFieldProps {
  identifier: 'merchant_name' | 'merchant_tin' | 'document_number' | 'description' | 'reference'
  label: string
  placeholder: string
  multiline?: boolean
}

/** Something that is written in words, where the company asks for it. */
export const WrittenField = observer(function WrittenField({
  identifier,
  label,
  placeholder,
  multiline = false,
}: WrittenFieldProps) {
  const { workingCopy, expensable } = useExpenseForm()
  const { isEnabled, isEditable, errorText, isAutofilled, toLabel } = useField(identifier)
  if (!isEnabled) return null

  const isMerchant = identifier === 'merchant_name'
  // Typing 'Bar' as the merchant sets user_merchant and merchant_name alike, but on an automatic
  // expense user_merchant alone. The other identifiers are written under their own name.
  const handleChange = (text: string) => {
    if (!isMerchant) return workingCopy.edit({ [identifier]: text })
    // What the card's bank calls the shop stays beside what its guest does.
    workingCopy.edit({ user_merchant: text, ...(!expensable.isAutomatic && { merchant_name: text }) })
  }
  return (
    <Field names={[identifier]}>
      <TextField
        label={toLabel(label)}
        placeholder={placeholder}
        disabled={!isEditable}
        errorText={errorText}
        autofilled={isAutofilled}
        autoCapitalize="sentences"
        multiline={multiline}
        multilineHeight={dimensions.s96}
        value={expensable.get(isMerchant ? 'user_merchant' : identifier) ?? ''}
        onChangeText={handleChange}
      />
    </Field>
  )
})
