/*
 * Shows at most one yellow banner at the top of the form: the reason of a rejection, or else the
 * day on which the expense was paid. In other cases it draws nothing.
 */
import { observer } from 'mobx-react-lite'

import { formatDateWithLocale, stringToDate } from '@/core/dates'
import { useTranslation } from '@/core/i18n'
import { Banner } from '@/orlim/atoms/Banner'
import { TextComponent } from '@/orlim/atoms/TextComponent'

import { useExpenseForm } from '../formContext'

const Notice = ({ text }: { text: string }) => (
  <Banner bgColor="yellow150">
    <TextComponent fontSize="16">{text}</TextComponent>
  </Banner>
)

/** What has come of the expense, where that needs a word. */
export const Notices = observer(function Notices() {
  const { t } = useTranslation()
  const { expensable } = useExpenseForm()
  const reason = expensable.get('approval_flow_reason')
  const paidAt = expensable.get('paid_at')
  // A rejection without a reason gives no banner of its own and falls through to the check for
  // payment.
  if (expensable.isRejected && reason) return <Notice text={reason} />
  // Both are needed: a paid expense without a date has nothing to put into the sentence.
  if (!expensable.isPaid || !paidAt) return null
  const date = formatDateWithLocale(stringToDate(paidAt, 'iso'), 'longDate')
  return <Notice text={t('screens.expenses.expense_paid_notice', { date })} />
})
