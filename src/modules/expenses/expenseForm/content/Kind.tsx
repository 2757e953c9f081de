/*
 * Offers the categories of an expense, with the subcategories of the chosen one right below.
 * Choosing a category also sets the subcategory to null in the same edit, because the old one
 * belongs to the former category.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'

import { fieldOptions, offeredOptions, Resources, withChosen } from '../../records/form/customization'
import { ChoiceField, toItems } from '../fields/ChoiceField'
import { Field } from '../fields/Field'
import { useField } from '../fields/useField'
import { useExpenseForm } from '../formContext'
import { Subcategory } from './Subcategory'

/** What the money was spent on. */
export const Kind = observer(function Kind() {
  const { t } = useTranslation()
  const { workingCopy, expensable, customizationFields } = useExpenseForm()
  // Being editable matters here for which categories are offered, not just for whether the field
  // reacts.
  const { isEditable } = useField('category')
  const categories = fieldOptions(Resources.expense, 'category', customizationFields)
  const category = expensable.get('category')
  // The category that the expense has already goes in together with the full list, so that it can
  // still be shown when it is not among the offered ones. Without this step such an expense would
  // look as if it had no category.
  const offered = withChosen(offeredOptions(categories, { isEditable }), categories, category)
  return (
    <>
      <Field names={['category']}>
        <ChoiceField
          identifier="category"
          label={t('screens.expenses.new_expense_form.category.label')}
          placeholder={t('screens.expenses.new_expense_form.category.placeholder')}
          items={toItems(offered, 'value')}
          value={category}
          onChange={chosen => workingCopy.edit({ category: String(chosen), subcategory: null })}
        />
      </Field>
      <Subcategory />
    </>
  )
})
