/*
 * The card for a time off request, with a button to reject and one to approve. Both go through the
 * same useDecision, whose decisionUnderWay drives their look: the pressed one shows that it is
 * loading, and both are disabled until it is over.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import { Button } from '@/orlim/atoms/Button'
import { ButtonRow } from '@/orlim/molecules/ButtonRow'

import { Request, type RequestCardProps } from '../Request'
import { useDecision } from './useDecision'

export const PendingTimeOffApproval = observer(function PendingTimeOffApproval({
  request,
}: RequestCardProps) {
  const { t } = useTranslation()
  const { decisionUnderWay, decide } = useDecision(request, 'time_off')
  // The labels are also read aloud with the request's text after them, as several cards in the
  // list have buttons with the same titles.
  const reject = t('screens.inbox.requests.time_off.reject_cta')
  const approve = t('screens.inbox.requests.time_off.approve_cta')
  return (
    <Request
      request={request}
      buttons={
        <ButtonRow>
          <Button
            variant="negative"
            size="400"
            icon="cross"
            title={reject}
            accessibilityLabel={`${reject}, ${request.text}`}
            loading={decisionUnderWay === 'reject'}
            enabled={!decisionUnderWay}
            onPress={() => void decide('reject')}
          />
          <Button
            variant="positive"
            size="400"
            icon="check"
            title={approve}
            accessibilityLabel={`${approve}, ${request.text}`}
            loading={decisionUnderWay === 'approve'}
            enabled={!decisionUnderWay}
            onPress={() => void decide('approve')}
          />
        </ButtonRow>
      }
    />
  )
})
