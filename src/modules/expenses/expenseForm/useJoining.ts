import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { useCurrentEmployeeId } from '@/data/context'
import type { SheetAction } from '@/orlim/organisms/ActionsBottomSheet'

import type { WorkingCopy } from '../records/workingCopy'

/** What leads to the choice of a group; nothing for an expense that none would take. For observers. */
export function useJoining(
  { key, expensable, facts }: WorkingCopy,
  areGroupsEnabled: boolean,
): SheetAction[] {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const isOwn = expensable.get('employee_id') === useCurrentEmployeeId()
  const currency = expensable.get('reimbursable_currency') || expensable.get('currency')
  const isPaidAlready = expensable.get('payment') === 'not_reimbursable'
  // A group is paid back as a whole, in the company's own currency.
  const isAccepted = isPaidAlready || currency === facts.legalEntityCurrency
  if (!areGroupsEnabled || !isOwn || !isAccepted) return []
  const open = () =>
    navigation.navigate(ROUTES.expensableAddGroupFormScreen, { expensableId: expensable.id, copy: key })
  return [{ icon: 'folder', label: t('common.add_to_a_group'), onPress: open }]
}
