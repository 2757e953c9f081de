/*
 * Turns expenses into the sections and rows of a list. `toSections` reads status and date while
 * the calling component renders, so that component has to be an observer for the list to be sorted
 * again after a change. Each row observes its own expense and can change without the list. A tap
 * is logged before the form opens with the id of the expense.
 */
import { observer } from 'mobx-react-lite'

import { log, logEvents } from '@/core/analytics'
import { stringToDate } from '@/core/dates'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { useCurrentCompanyLocale } from '@/data/context'
import { type Expensable, ExpensableTypes } from '@/data/stores/expenses'

import { useExpensables } from '../../records/ExpensablesProvider'
import { ExpenseRow } from './ExpenseRow'
import { toSections } from './sections'

/**
 * An invalid date becomes undefined, so the row shows none and `toSections` counts it as 0, behind
 * later dates.
 */
const dateOf = (expensable: Expensable) => {
  const date = stringToDate(expensable.get('effective_on'), 'iso')
  return date.isValid ? date : undefined
}

interface ExpensableItemProps {
  expensable: Expensable
  locale: string
  onPress: (expensable: Expensable) => void
}

const ExpensableItem = observer(function ExpensableItem({
  expensable,
  locale,
  onPress,
}: ExpensableItemProps) {
  const { t } = useTranslation()
  const { workingCopyStore } = useExpensables()
  const { isNew } = expensable
  const isTrip = expensable.type === ExpensableTypes.Mileage
  // A new expense may have no amount yet. `ExpenseRow` would show that as 0, so the currency is
  // withheld and no value appears; a real amount of 0 is a number and is shown.
  const isUnread = isNew && typeof expensable.get('amount') !== 'number'
  return (
    <ExpenseRow
      title={
        isTrip
          ? t('screens.expenses.expensable_types.mileage')
          : expensable.get('user_merchant') || t('screens.expenses.expensable_types.expense')
      }
      isBusy={isNew}
      status={workingCopyStore.isUnderWay(expensable.id) ? 'uploading' : expensable.status}
      amount={expensable.get('amount')}
      currency={isUnread ? undefined : expensable.get('currency')}
      locale={locale}
      date={dateOf(expensable)}
      onPress={() => onPress(expensable)}
    />
  )
})

/** Expenses in the sections that everybody knows, and their rows, which lead to the form. For observers. */
export function useExpensablesList(expensables: readonly Expensable[]) {
  const navigation = useStackNavigation()
  const locale = useCurrentCompanyLocale() ?? 'en'

  const open = (expensable: Expensable) => {
    log(logEvents.expenses.goToExpensesDetail, expensable.amplitudeData({ context: 'personal' }))
    navigation.navigate(ROUTES.expensableFormScreen, { expensableId: expensable.id })
  }
  return {
    sections: toSections(expensables, {
      // An expense without a status counts as a draft, as it would otherwise be in no section. A
      // stored expense whose changes are under way is tagged as uploading but stays in the section
      // of its status.
      status: expensable => (expensable.isNew ? 'uploading' : expensable.status || 'draft'),
      time: expensable => dateOf(expensable)?.toMillis(),
    }),
    renderItem: ({ item }: { item: Expensable }) => (
      <ExpensableItem expensable={item} locale={locale} onPress={open} />
    ),
  }
}
