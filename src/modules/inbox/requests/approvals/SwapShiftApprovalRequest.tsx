/*
 * The card for a shift swap, which can be answered on the spot or on a sheet with the details. The
 * approval flow is loaded first, since it tells whose turn it is and which swap is meant; the
 * labels and the sheet follow from it. Card and sheet share approve and reject, so both ways log,
 * close the sheet and decide alike. While the flow loads or a decision is under way, a loader
 * takes the card's place.
 */
import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { refreshInboxRequests } from '@/data/stores/notifications'
import { reasonDrafts, SwapShiftRequest, useApprovalsFlow } from '@/modules/shifts'
import { Button } from '@/orlim/atoms/Button'
import { Loader } from '@/orlim/atoms/Loader'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { ButtonRow } from '@/orlim/molecules/ButtonRow'
import { BottomSheetComponent, type BottomSheetHandle } from '@/orlim/organisms/BottomSheet'

import { Request, type RequestCardProps } from '../Request'
import { swapInfo } from './swapInfo'
import { useDecision } from './useDecision'

/** A swap is accepted by the teammate first, and then approved by the manager. */
export const SwapShiftApprovalRequest = observer(function SwapShiftApprovalRequest({
  request,
}: RequestCardProps) {
  const { t } = useTranslation()
  const sheet = useRef<BottomSheetHandle>(null)
  const { approvers, approvalBlocks, loading, isLost, retry } = useApprovalsFlow({
    ids: [request.resourceIdentifier ?? 0],
  })
  const { decisionUnderWay, decide } = useDecision(request, 'swap_shift')
  const isBusy = loading || !!decisionUnderWay
  const [height, setHeight] = useState(244) // the card's, which a loader keeps: the ones below stay where they are
  // A single approver means that the teammate is asked; any other number counts as the manager's
  // turn. That includes an empty list, but then the loader or the retry button hides the labels.
  const isTeammate = approvers.length === 1
  const { swapShiftId, swapShiftCurrentAccess, swapShiftRequestedAccess } = swapInfo(approvalBlocks[0])

  const who = { shift_confirmed_by: isTeammate ? 'Teammate' : 'Manager' }
  // The sheet passes the reason that was written there, the card's own button an empty one.
  const reject = (reason: string) => {
    log(logEvents.shifts.rejectSwapShift, who)
    sheet.current?.close()
    return decide('reject', reason)
  }
  const approve = () => {
    log(logEvents.shifts.acceptSwapShift, who)
    sheet.current?.close()
    return decide('approve')
  }

  const rejectLabel = t(`screens.inbox.requests.swap_shift.${isTeammate ? 'decline' : 'reject'}`)
  const approveLabel = t(`screens.inbox.requests.swap_shift.${isTeammate ? 'accept' : 'approve'}`)
  // Compared with undefined, so that an id of 0 would still count. Without all three the card
  // can't be pressed and has no sheet, but its buttons still decide.
  const hasDetails =
    swapShiftId !== undefined &&
    swapShiftCurrentAccess !== undefined &&
    swapShiftRequestedAccess !== undefined
  /** A reason that waits on the sheet may be meant for this decision, or for the other one: people see it first. */
  const decideAtOnce = (send: () => Promise<boolean>) => {
    // Only a draft with text in it opens the sheet. An empty one, or none, sends the decision
    // straight away.
    if (hasDetails && reasonDrafts().get(swapShiftId)) sheet.current?.open()
    else void send()
  }
  const decisions = [
    { variant: 'negative', icon: 'cross', title: rejectLabel, send: () => reject('') },
    { variant: 'positive', icon: 'check', title: approveLabel, send: approve },
  ] as const
  // When the flow couldn't be loaded, a retry takes the place of both decisions.
  const buttons = isLost ? (
    // Whose turn it is decides what is asked, and nobody knows that yet.
    <Button
      fullWidth
      variant="ghost"
      size="400"
      title={t('screens.error.try_again')}
      accessibilityLabel={`${t('screens.error.try_again')}, ${request.text}`}
      onPress={() => void retry()}
    />
  ) : (
    <ButtonRow>
      {decisions.map(({ send, ...look }) => (
        <View key={look.variant} style={styles.frame}>
          <Button
            {...look}
            borderless
            size="400"
            accessibilityLabel={`${look.title}, ${request.text}`}
            onPress={() => decideAtOnce(send)}
          />
        </View>
      ))}
    </ButtonRow>
  )
  // The height is fixed only while busy, so the loader reports the card's own height back and the
  // stored one doesn't change; 244 serves until a card was measured. The sheet stands outside this
  // View, so it isn't unmounted when the loader replaces the card.
  return (
    <>
      <View style={isBusy && { height }} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
        {isBusy ? (
          <Loader />
        ) : (
          <Request
            request={request}
            onPress={hasDetails ? () => sheet.current?.open() : undefined}
            buttons={buttons}
          />
        )}
      </View>
      {hasDetails && (
        <BottomSheetComponent
          ref={sheet}
          label={t('screens.inbox.requests.swap_shift.title')}
          high
          scrollable
          openCallback={() => void refreshInboxRequests()} // a swap that was taken back leaves, and its sheet with it
        >
          <SwapShiftRequest
            id={swapShiftId}
            currentAccessId={swapShiftCurrentAccess}
            requestedAccessId={swapShiftRequestedAccess}
            viewByEmployee={isTeammate}
            onApproveFlow={approve}
            onRejectFlow={reject}
          />
        </BottomSheetComponent>
      )}
    </>
  )
})

const styles = StyleSheet.create({
  frame: {
    borderWidth: dimensions.s2,
    borderColor: colors.grey400,
    borderRadius: borderRadius.abs10, // around the button's own corners
  },
})
