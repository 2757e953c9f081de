/*
 * Shows the base, percentage and amount of one tax, with a button to delete it. Edits run through
 * change, which hands the parent a new tax object and works out the amount again unless that was
 * what was edited. The tax itself stays with the parent; the state here is just which parts are
 * still marked as autofilled.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { readRate } from '@/core/money'
import type { Expensable, Tax } from '@/data/stores/expenses'
import { Button } from '@/orlim/atoms/Button'
import { dimensions } from '@/orlim/foundations/classicTheme'

import { taxAmountOf } from '../../records/form/taxes'
import { invalidTaxFields } from '../validateExpensable'
import { Halves } from './Halves'
import { NumberField } from './NumberField'

type Part = 'base_amount' | 'percentage' | 'amount'

interface TaxFieldsProps {
  tax: Tax
  expensable: Expensable
  canEditTaxes: boolean
  /** The whole form has been checked: from then on, an untouched tax is wrong, too. */
  showErrors: boolean
  /** A receipt has just filled the taxes. */
  autofilled?: boolean
  onChange: (tax: Tax) => void
  onDelete: (tax: Tax) => void
}

/** One tax of a receipt. Its amount follows from the other two, until somebody types another. */
export const TaxFields = observer(function TaxFields({
  tax,
  expensable,
  canEditTaxes,
  showErrors,
  autofilled = false,
  onChange,
  onDelete,
}: TaxFieldsProps) {
  const { t } = useTranslation()
  // autofilled counts at the first render alone; setting it later marks nothing.
  const [marked, setMarked] = useState<readonly Part[]>(
    autofilled ? ['base_amount', 'percentage', 'amount'] : [],
  )

  // Goes by keys, not values: a cleared field holds null and is still touched. Editing the base
  // counts as well, because change then sets the amount.
  const isTouched = 'amount' in tax || 'percentage' in tax
  const errors: Partial<Record<Part, string>> =
    canEditTaxes && (isTouched || showErrors) ? invalidTaxFields({ tax, expensable }) : {}

  const change = (part: Part, value: number | null) => {
    const changed = { ...tax, [part]: value }
    // The amount loses its mark at any edit, being either typed or worked out anew: with all three
    // marked, a new percentage leaves only base_amount marked.
    setMarked(marked.filter(other => other !== part && other !== 'amount'))
    onChange(part === 'amount' ? changed : { ...changed, amount: taxAmountOf(changed) })
  }
  // The id belongs in the name, since typed texts are kept by name: without it, two taxes would
  // share one text.
  const field = (part: Part, label: string) => ({
    name: `${part} of ${tax.id}`,
    value: tax[part],
    onChange: (value: number | null) => change(part, value),
    label: `${label} *`,
    disabled: !canEditTaxes,
    errorText: errors[part],
    autofilled: marked.includes(part),
  })

  return (
    <View style={{ gap: dimensions.s12 }}>
      <Halves gap={dimensions.s12}>
        <NumberField
          {...field('base_amount', t('screens.expenses.new_expense_form.taxes.label_base_amount_v2'))}
        />
        <NumberField
          {...field('percentage', t('screens.expenses.new_expense_form.taxes.label_percentage_v2'))}
          read={readRate}
          write={percentage => String(percentage ?? '')}
        />
      </Halves>
      <Halves gap={dimensions.s12}>
        <NumberField {...field('amount', t('screens.expenses.new_expense_form.taxes.label_amount_v2'))} />
        {canEditTaxes && (
          <Button
            borderless
            variant="ghost"
            icon="delete"
            title={t('screens.expenses.new_expense_form.taxes.delete_v2')}
            onPress={() => onDelete(tax)}
          />
        )}
      </Halves>
    </View>
  )
})
