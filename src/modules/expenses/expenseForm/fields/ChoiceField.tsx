import { observer } from 'mobx-react-lite'

import type { SelectorItem } from '@/orlim/organisms/BottomSheetSelector'
import { FormSelector, type SelectorValue } from '@/orlim/organisms/form/FormSelector'
import { FormSelectorType } from '@/orlim/organisms/formSelectorType'

import type { CustomizationOption, Identifier } from '../../records/form/customization'
import { useField } from './useField'

interface ChoiceFieldProps {
  identifier: Identifier
  label: string
  placeholder?: string
  listTitle?: string
  searchable?: boolean
  items: readonly SelectorItem[]
  value: SelectorValue | null | undefined
  onChange: (id: SelectorValue) => void
  isLocked?: boolean
  /** In place of what is wrong with the identifier. */
  errorText?: string
}

/** Choices that belong to another one are known by their id, the others by what they stand for. */
export const toItems = (options: readonly CustomizationOption[], key: 'id' | 'value'): SelectorItem[] =>
  options.map(option => ({ id: option[key] ?? '', title: option.label ?? '' }))

/**
 * One of the choices that the company offers. It can't be taken back, only changed: choosing it once more is no change, and
 * what hangs on it stays.
 */
export const ChoiceField = observer(function ChoiceField({
  identifier,
  label,
  isLocked = false,
  errorText,
  placeholder,
  onChange,
  ...list
}: ChoiceFieldProps) {
  const field = useField(identifier)
  const isDisabled = !field.isEditable || isLocked || list.items.length === 0
  return (
    <FormSelector
      {...list}
      type={FormSelectorType.List}
      disableClear
      label={field.toLabel(label)}
      disabled={isDisabled}
      placeholder={isDisabled ? undefined : placeholder} // nobody is asked
      errorText={errorText ?? field.errorText}
      autofilled={field.isAutofilled}
      setValue={id => id !== list.value && onChange(id)}
    />
  )
})
