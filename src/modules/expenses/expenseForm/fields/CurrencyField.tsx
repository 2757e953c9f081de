import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'

import { currencyStore } from '@/data/stores/constants'

import { useExpenseForm } from '../formContext'
import { ChoiceField } from './ChoiceField'

/** Asks for the currencies that there are. Without an answer, those that the expense has still stand. */
export function useCurrencies() {
  useEffect(() => {
    const currencies = currencyStore()
    if (currencies.isEmpty) currencies.fetch().catch(() => undefined)
  }, [])
}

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
