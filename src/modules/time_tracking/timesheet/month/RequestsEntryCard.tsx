/*
 * Picks one of three request lists from two authorizations and shows a card that navigates there.
 * Title and route are chosen together, so they cannot drift apart.
 */
import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'

import { EntryCard } from './EntryCard'

interface RequestsEntryCardProps {
  hasEditTimesheetAuthorization: boolean
  hasOvertimeAuthorization: boolean
}

function getEntry({ hasEditTimesheetAuthorization, hasOvertimeAuthorization }: RequestsEntryCardProps) {
  // This test comes first, so overtime is also the answer when both flags are false. With editing
  // allowed, the second flag decides between the combined list and edit requests alone.
  if (!hasEditTimesheetAuthorization) {
    return {
      title: 'screens.clock_in.overtime_request.title',
      route: ROUTES.clockInOvertimeRequestRequestList,
    } as const
  }
  return hasOvertimeAuthorization
    ? ({ title: 'screens.clock_in.requests.title', route: ROUTES.clockInRequestsList } as const)
    : ({ title: 'screens.clock_in.edit_request.title', route: ROUTES.clockInEditRequestList } as const)
}

/** Leads to what somebody has asked for, of the kinds that they have to ask for. */
export function RequestsEntryCard(props: RequestsEntryCardProps) {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const { title, route } = getEntry(props)
  return <EntryCard title={t(title)} onPress={() => navigation.navigate(route)} />
}
