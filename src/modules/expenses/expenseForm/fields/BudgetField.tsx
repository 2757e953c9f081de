/*
 * Offers budgets in a searchable list and tells the parent which one was picked. It keeps no
 * state: the value comes in as an id, and the whole option goes out.
 */
import { useTranslation } from '@/core/i18n'
import { FormSelector } from '@/orlim/organisms/form/FormSelector'
import { FormSelectorType } from '@/orlim/organisms/formSelectorType'

import type { BudgetOption } from '../../records/workingCopy'

interface BudgetFieldProps {
  budgetOptions: readonly BudgetOption[]
  value: number | null | undefined
  errorMessage?: string
  isEditable: boolean
  /**
   * Takes effect only while no budget is chosen.
   */
  isMandatory?: boolean
  /**
   * The picked id is made a number before the lookup, so '7' finds budget 7; an id that matches
   * none gives undefined.
   */
  onChange: (budget: BudgetOption | undefined) => void
}

/** The budget that an expense is charged to. Whoever may charge none isn't asked. */
export function BudgetField({
  budgetOptions,
  value,
  errorMessage,
  isEditable,
  isMandatory = false,
  onChange,
}: BudgetFieldProps) {
  const { t } = useTranslation()
  // Without options there is no field, even if value still names a budget.
  if (budgetOptions.length === 0) return null
  return (
    <FormSelector
      type={FormSelectorType.List}
      searchable
      disableClear
      disabled={!isEditable}
      mandatory={isMandatory && !value}
      label={t('screens.expenses.new_expense_form.budget.label')}
      listTitle={t('screens.expenses.new_expense_form.budget.title')}
      placeholder={isEditable ? t('screens.expenses.new_expense_form.budget.placeholder') : undefined}
      errorText={errorMessage}
      items={budgetOptions.map(budget => ({ id: budget.value, title: budget.label }))}
      value={value}
      setValue={id => onChange(budgetOptions.find(budget => budget.value === Number(id)))}
    />
  )
}
