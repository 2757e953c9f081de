/*
 * Offers the store's currencies in a ChoiceField and writes the choice back under the identifier
 * it was read from, so one component serves both currencies.
 */
import { observer } from 'mobx-react-lite'

import { currencyStore } from '@/data/stores/constants'

import { useExpenseForm } from '../formContext'
import { ChoiceField } from './ChoiceField'

interface CurrencyFieldProps {
  identifier: 'currency' | 'reimbursable_currency'
  label: string
  isLocked?: boolean
}

export const CurrencyField = observer(function CurrencyField({ identifier, ...field }: CurrencyFieldProps) {
  const { workingCopy, expensable } = useExpenseForm()
  const value = expensable.get(identifier)
  const currencies = currencyStore().models.map(({ isoCode = '', name }) => ({
    id: isoCode,
    title: `${isoCode}: ${name}`,
  }))
  // A currency that the store lacks is put on top under its bare code, so the field can still show
  // it. No value needs no such item.
  const isListed = !value || currencies.some(({ id }) => id === value)
  return (
    <ChoiceField
      {...field}
      searchable
      identifier={identifier}
      items={isListed ? currencies : [{ id: value, title: value }, ...currencies]}
      value={value}
      onChange={currency => workingCopy.edit({ [identifier]: String(currency) })}
    />
  )
})
