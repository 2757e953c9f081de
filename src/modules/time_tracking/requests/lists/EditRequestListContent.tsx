/*
 * Turns a collection of edit requests into groups of cards that lead to the edit screen.
 * RequestGroups sorts by status and calls back for each card with the colours of its group; the
 * card here adds the words for the kind of change and leaves the drawing to RequestCard.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'

import { type EditRequestCollection, type EditRequestModel, REQUEST_TYPE } from '../../records/editRequests'
import { RequestCard } from './RequestCard'
import { type GroupColors, RequestGroups } from './RequestGroups'

const kinds = {
  [REQUEST_TYPE.createShift]: 'screens.clock_in.edit_request.add_request',
  [REQUEST_TYPE.updateShift]: 'screens.clock_in.edit_request.update_request',
  [REQUEST_TYPE.deleteShift]: 'screens.clock_in.edit_request.delete_request',
} as const

interface EditRequestCardProps extends GroupColors {
  request: EditRequestModel
}

/**
 * An observer of its own, so that a change to one request can redraw its card without the whole
 * list.
 */
const EditRequestCard = observer(function EditRequestCard({ request, ...colors }: EditRequestCardProps) {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  // A type that is missing or not among the kinds gives an empty detail, and the card still opens.
  // The request itself is handed on, not a copy; the edit screen makes its own draft.
  const { requestType } = request
  return (
    <RequestCard
      {...colors}
      request={request}
      detail={requestType && requestType in kinds ? t(kinds[requestType]) : ''}
      onPress={() => navigation.navigate(ROUTES.clockInEditRequestEdit, { editRequest: request })}
    />
  )
})

/** The changes of the timesheet that somebody has asked for. */
export const EditRequestListContent = ({ requests }: { requests: EditRequestCollection }) => (
  <RequestGroups
    requests={requests}
    renderCard={(request, colors) => <EditRequestCard {...colors} request={request} />}
  />
)
