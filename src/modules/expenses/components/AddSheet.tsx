/*
 * Offers an expense or a mileage, and a group if withGroups is set, in a sheet that the parent
 * opens through the ref. Both kinds of expense go through add, which logs the event and then opens
 * the same form with a different resourceType.
 */
import type { Ref } from 'react'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { ExpensableTypes } from '@/data/stores/expenses'
import { ActionsBottomSheet } from '@/orlim/organisms/ActionsBottomSheet'
import type { BottomSheetHandle } from '@/orlim/organisms/BottomSheet'

interface AddSheetProps {
  ref: Ref<BottomSheetHandle>
  /** The group that a new expense is made in. */
  groupId?: number
  /** Offers a new group as well. */
  withGroups?: boolean
}

/** Asks what somebody wants to add. */
export function AddSheet({ ref, groupId, withGroups = false }: AddSheetProps) {
  const { t } = useTranslation()
  const navigation = useStackNavigation()

  // Without a groupId the form still opens, with groupId undefined in its params.
  const add = (resourceType: string) => {
    log(logEvents.expenses.addNewExpense, { context: 'personal', expense_type: 'general' })
    navigation.navigate(ROUTES.expensableFormScreen, { resourceType, groupId })
  }
  // The const assertion keeps the icon as the literal 'folder' instead of widening it to string.
  // The spread below adds this entry or nothing, so the sheet has three actions or two.
  const group = {
    icon: 'folder',
    label: t('screens.expenses.create_expensable_selector.group'),
    onPress: () => navigation.navigate(ROUTES.expensableGroupFormScreen),
  } as const
  return (
    <ActionsBottomSheet
      ref={ref}
      actions={[
        {
          icon: 'expenses',
          label: t('screens.expenses.create_expensable_selector.regular_expense'),
          onPress: () => add(ExpensableTypes.Expense),
        },
        {
          icon: 'pin',
          label: t('screens.expenses.create_expensable_selector.mileage_expense'),
          onPress: () => add(ExpensableTypes.Mileage),
        },
        ...(withGroups ? [group] : []),
      ]}
    />
  )
}
