import { useTranslation } from '@/core/i18n'
import { ROUTES, useScreenParams } from '@/core/navigation'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

/** The place of the expense's form. */
export default function ExpensablesFormScreen() {
  const { t } = useTranslation()
  const { expensableId } = useScreenParams(ROUTES.expensableFormScreen)
  return (
    <ScreenProvider
      title={t(expensableId ? 'screens.expenses.expense_details' : 'screens.expenses.add_expense')}
    >
      <Screen />
    </ScreenProvider>
  )
}
