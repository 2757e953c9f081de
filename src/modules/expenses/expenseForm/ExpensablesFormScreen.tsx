/*
 * Waits for the working copy that the form needs and decides what to show until then. A copy leads
 * to the form, null means that there is nothing to open and leaves the screen, and anything else
 * shows loading or, after a failure, a way to try again.
 */
import { useEffect } from 'react'

import { useTranslation } from '@/core/i18n'
import { ROUTES, useLeaveScreen, useScreenParams } from '@/core/navigation'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { useExpensablesAround } from '../records/ExpensablesProvider'
import { ExpenseForm } from './ExpenseForm'
import { useWorkingCopy } from './useWorkingCopy'

/** Opens an expense, or a new one. One that doesn't come as a whole isn't opened: a save would write its gaps. */
export default function ExpensablesFormScreen() {
  const { t } = useTranslation()
  const showToast = useToast()
  const leaveScreen = useLeaveScreen()
  const { expensableId, groupId } = useScreenParams(ROUTES.expensableFormScreen)
  const { workingCopy, hasFailed, retry } = useWorkingCopy()

  const id = expensableId === undefined ? undefined : Number(expensableId)
  const { expensables } = useExpensablesAround(id)

  const isGone = workingCopy === null
  // Takes the expense out of the list as well, so that its row doesn't lead here again. A new
  // expense has no id and nothing to remove.
  const giveUp = useEffectEvent(() => {
    if (id !== undefined) expensables.remove(id)
    showToast(t('common.error'), 'error')
    leaveScreen()
  })
  useEffect(() => {
    if (isGone) giveUp()
  }, [isGone])

  // The form keeps state made from its first working copy, such as the trip. The key makes it
  // start afresh when another copy comes.
  if (workingCopy) return <ExpenseForm key={workingCopy.key} workingCopy={workingCopy} groupId={groupId} />
  return (
    <ScreenProvider
      title={t(expensableId ? 'screens.expenses.expense_details' : 'screens.expenses.add_expense')}
    >
      <Screen loading={!hasFailed}>
        <LoadFailure onRetry={retry} />
      </Screen>
    </ScreenProvider>
  )
}
