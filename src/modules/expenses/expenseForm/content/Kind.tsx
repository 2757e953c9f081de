import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'

import { fieldOptions, offeredOptions, Resources } from '../../records/form/customization'
import { optionsBelow } from '../../records/workingCopy'
import { ChoiceField, toItems } from '../fields/ChoiceField'
import { ExpenseInformation } from '../fields/ExpenseInformation'
import { Field } from '../fields/Field'
import { useField } from '../fields/useField'
import { useExpenseForm } from '../formContext'
import { Owner } from './Owner'

/** Whose expense it is, and what for. */
export const Kind = observer(function Kind({ reportDate }: { reportDate?: string }) {
  const { t } = useTranslation()
  const { workingCopy, expensable, customizationFields } = useExpenseForm()
  const { isEditable } = useField('category')
  const categories = fieldOptions(Resources.expense, 'category', customizationFields)
  const subcategories = optionsBelow(workingCopy, 'subcategory', 'category')
  return (
    <>
      <ExpenseInformation expensable={expensable} formattedReportedAt={reportDate} />
      <Owner />
      <Field names={['category']}>
        <ChoiceField
          identifier="category"
          label={t('screens.expenses.new_expense_form.category.label')}
          placeholder={t('screens.expenses.new_expense_form.category.placeholder')}
          items={toItems(offeredOptions(categories, { isEditable }), 'value')}
          value={expensable.get('category')}
          onChange={category => workingCopy.edit({ category: String(category), subcategory: null })}
        />
      </Field>
      {subcategories.length > 0 && (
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
      )}
    </>
  )
})
