/*
 * Works out from the expense's state which removals the header offers, while the work itself is
 * done by the two callbacks from useSubmission. A single possible action stands in the header
 * directly; two are folded into one that opens the sheet through its ref, so a caller has to
 * render removalSheet along with actions.
 */
import { useRef } from 'react'

import { useTranslation } from '@/core/i18n'
import type { Expensable } from '@/data/stores/expenses'
import { ActionsBottomSheet } from '@/orlim/organisms/ActionsBottomSheet'
import type { BottomSheetHandle } from '@/orlim/organisms/BottomSheet'
import type { ScreenAction } from '@/orlim/templates/screen/types'

import type { useSubmission } from './useSubmission'

/** What the header offers: to delete the expense, to take it out of its group, or to choose between the two. */
export function useRemoval(
  { deleteExpensable, openRemoveFromGroupConfirmation }: ReturnType<typeof useSubmission>,
  expensable: Expensable,
  areGroupsEnabled: boolean,
) {
  const { t } = useTranslation()
  const sheet = useRef<BottomSheetHandle>(null)
  const canDelete = expensable.isDraft && !expensable.isNew && !expensable.isAutomatic
  const canLeaveGroup = !!expensable.get('group_id') && expensable.isDraft && areGroupsEnabled

  const deletion = { icon: 'delete', label: t('common.delete'), onPress: deleteExpensable } as const
  const leaving = {
    icon: 'folder',
    label: t('screens.expenses_group.remove_from_group.remove_from_group'),
    onPress: openRemoveFromGroupConfirmation,
  } as const

  const offered: ScreenAction[] = [
    ...(canLeaveGroup ? [{ ...leaving, value: 'group' }] : []),
    ...(canDelete ? [{ ...deletion, value: 'delete' }] : []),
  ]
  const choice = {
    ...leaving,
    value: 'more',
    icon: 'three-dots',
    onPress: () => sheet.current?.open(),
  } as const
  // A manual stored draft in a group gets the choice, an automatic one only leaves the group, and
  // an expense that is no draft gets an empty list.
  const actions = offered.length > 1 ? [choice] : offered

  // Lists both without checks, as only choice opens it, and that needs both to be allowed.
  const removalSheet = (
    <ActionsBottomSheet ref={sheet} actions={[leaving, { ...deletion, color: 'radical1200' }]} />
  )
  return { actions, removalSheet }
}
