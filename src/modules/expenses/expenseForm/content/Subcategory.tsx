/*
 * Offers the subcategories that belong under the category of the working copy, and draws nothing
 * while there are none. As an observer it follows the category, so it appears or goes as soon as
 * another one is chosen.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'

import { optionsBelow } from '../../records/workingCopy'
import { ChoiceField, toItems } from '../fields/ChoiceField'
import { Field } from '../fields/Field'
import { useExpenseForm } from '../formContext'

/** Asked for only where the chosen category has any. */
export const Subcategory = observer(function Subcategory() {
  const { t } = useTranslation()
  const { workingCopy, expensable } = useExpenseForm()
  // The last argument names the field above: the options are those below its present value, not
  // all subcategories.
  const subcategories = optionsBelow(workingCopy, 'subcategory', 'category')
  // There is no check of the field's settings here; the list alone decides.
  if (subcategories.length === 0) return null
  return (
    <Field names={['subcategory']}>
      <ChoiceField
        identifier="subcategory"
        label={t('screens.expenses.new_expense_form.subcategory.label')}
        placeholder={t('screens.expenses.new_expense_form.subcategory.placeholder')}
        items={toItems(subcategories, 'id')}
        value={expensable.get('subcategory')}
        onChange={subcategory => workingCopy.edit({ subcategory: String(subcategory) })}
      />
    </Field>
  )
})
