/*
 * Draws a swap for the teammate: both names in the introduction, the two shifts in one box with an
 * icon between them, the reason given, and the form that answers. It keeps no state; whatever is
 * left of the props after the swap and the two people goes on to ApprovalFlowForm, which also gets
 * the swap's id as a number.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { VectorIcon } from '@/orlim/icons/VectorIcon'

import { NewShiftDetails } from '../components/NewShiftDetails'
import { ApprovalFlowForm } from './ApprovalFlowForm'
import { Box, Content, Introduction, Note, type SwapShiftViewProps } from './parts'

/** What the teammate sees who is asked to swap. */
export const SwapShiftRequestEmployee = observer(function SwapShiftRequestEmployee({
  swapShift,
  current,
  requested,
  ...handlers
}: SwapShiftViewProps) {
  const { t } = useTranslation()
  // Either shift may be missing, so both are checked before they are drawn. The icon between them
  // stays in any case.
  const { currentShift, requestedShift } = swapShift

  return (
    <Content>
      <Introduction current={current.fullName} requested={requested.fullName} />
      <Box>
        {currentShift && <NewShiftDetails dashed shift={currentShift} />}
        <View style={{ alignItems: 'center' }}>
          <VectorIcon icon="replace" color="grey800" />
        </View>
        {requestedShift && <NewShiftDetails dashed shift={requestedShift} />}
      </Box>
      <Note title={t('screens.inbox.requests.swap_shift.request_reason', { current: current.fullName })}>
        {swapShift.reason}
      </Note>
      <TextComponent color="grey800">
        {t('screens.inbox.requests.swap_shift.teammate_approval_message')}
      </TextComponent>
      <ApprovalFlowForm
        {...handlers}
        swapShiftId={Number(swapShift.id)}
        approveButtonLabel={t('screens.inbox.requests.swap_shift.accept')}
        rejectButtonLabel={t('screens.inbox.requests.swap_shift.decline')}
      />
    </Content>
  )
})
