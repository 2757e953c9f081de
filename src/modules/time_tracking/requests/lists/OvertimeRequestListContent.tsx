/*
 * Shows overtime requests in groups by status, as cards that lead to the edit screen.
 * RequestGroups hands each request and the colours of its group to the card here, which words the
 * amount and passes the rest to RequestCard.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import type { OvertimeRequestCollection, OvertimeRequestModel } from '@/data/stores/attendance'

import { splitMinutes } from '../overtime/hours'
import { RequestCard } from './RequestCard'
import { type GroupColors, RequestGroups } from './RequestGroups'

interface OvertimeRequestCardProps extends GroupColors {
  request: OvertimeRequestModel
}

const OvertimeRequestCard = observer(function OvertimeRequestCard({
  request,
  ...colors
}: OvertimeRequestCardProps) {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  // The amount is split for the translation: 150 minutes become 2 hours and 30 minutes. The route
  // gets the record itself, which the edit screen later updates after a save.
  return (
    <RequestCard
      {...colors}
      request={request}
      detail={t('screens.clock_in.overtime_request.amount', splitMinutes(request.minutes))}
      onPress={() =>
        navigation.navigate(ROUTES.clockInOvertimeRequestRequestEdit, { overtimeRequest: request })
      }
    />
  )
})

/** The overtime that somebody has asked for. */
export const OvertimeRequestListContent = ({ requests }: { requests: OvertimeRequestCollection }) => (
  <RequestGroups
    requests={requests}
    renderCard={(request, colors) => <OvertimeRequestCard {...colors} request={request} />}
  />
)
