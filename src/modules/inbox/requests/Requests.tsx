/*
 * Shows the inbox's requests as a list in which each type has its own card, and logs what was
 * shown. The requests come in as props from useInboxRequests and pass through useLeavingRequests,
 * which decides what is still on screen. A request that leaves is folded first and dropped once
 * its fold has ended.
 */
import { observer } from 'mobx-react-lite'
import type { ComponentType } from 'react'
import { useEffect } from 'react'
import { View } from 'react-native'

import { log, logEvents } from '@/core/analytics'
import { Unfolding } from '@/orlim/atoms/Unfolding'
import { LongList } from '@/orlim/organisms/LongList'

import { EmptyNotifications } from '../components/EmptyNotifications'
import { EntriesSkeleton } from '../components/EntriesSkeleton'
import type { InboxRequestListItemModel } from '../records/InboxRequestListItemModel'
import type { useInboxRequests } from '../records/useInboxRequests'
import { staysInPlace } from './approvals/decisionsUnderWay'
import { PendingTimeOffApproval } from './approvals/PendingTimeOffApproval'
import { SwapShiftApprovalRequest } from './approvals/SwapShiftApprovalRequest'
import { PendingSignatureRequest, PendingToFillRequest } from './documentRequests'
import { EnpsRequest, PerformanceRequestReviewRequest, SurveyRequest } from './questionRequests'
import { Request, type RequestCardProps } from './Request'
import { useLeavingRequests } from './useLeavingRequests'

/** The platform may know types that this version of the app doesn't: they show without an answer. */
const cards: Partial<Record<string, ComponentType<RequestCardProps>>> = {
  pending_signature: PendingSignatureRequest,
  document_to_fill: PendingToFillRequest,
  pending_question_group_survey: SurveyRequest,
  pending_question_group_review: PerformanceRequestReviewRequest,
  pending_question_group_enps: EnpsRequest,
  timeoff_leave_approvals: PendingTimeOffApproval,
  swap_shift_request_approvals: SwapShiftApprovalRequest,
}

/**
 * One shared array, so that the list passed on while loading is the same on each render and
 * doesn't look like a change.
 */
const none: readonly InboxRequestListItemModel[] = []

type RequestsProps = Omit<ReturnType<typeof useInboxRequests>, 'totalInboxRequests'>

export const Requests = observer(function Requests({
  inboxRequests,
  loading,
  hasFailed,
  refresh,
  refreshing,
}: RequestsProps) {
  useEffect(() => {
    // Nothing is logged before loading ends. After that, each new list is logged again, also one
    // that a refresh or a decision brought.
    if (loading) return
    log(logEvents.inbox.requests.requestsShown, describe(inboxRequests))
    log(logEvents.inbox.viewInbox, { inbox_type: 'requests' })
  }, [loading, inboxRequests])

  // staysInPlace holds a card whose decision is sent or answered, even if the request has already
  // gone from the list.
  const { shown, isLeaving, areMoving, drop } = useLeavingRequests(
    loading ? none : inboxRequests,
    staysInPlace,
  )
  return (
    <LongList
      items={shown}
      renderItem={({ item }) => {
        // A request without a type, or with one that isn't in cards, gets the plain Request, which
        // has no buttons.
        const Card = cards[item.type ?? ''] ?? Request
        return (
          <Unfolding key={item.id} isOpen={!isLeaving(item)} onFolded={() => drop(item)}>
            <View pointerEvents={areMoving ? 'none' : 'auto'}>
              <Card request={item} />
            </View>
          </Unfolding>
        )
      }}
      isLoading={loading}
      skeleton={<EntriesSkeleton hasButton />}
      empty={<EmptyNotifications />}
      hasFailed={hasFailed}
      onRefresh={refresh}
      isRefreshing={refreshing}
    />
  )
})

/**
 * Requests due yesterday, today and tomorrow count as 3 with a due date, 1 due and 1 overdue: due
 * tasks are today's alone. Each type is listed once, in lower case.
 */
const describe = (requests: readonly InboxRequestListItemModel[]) => ({
  number_tasks: requests.length,
  number_tasks_with_due_date: requests.filter(({ dueDate }) => dueDate).length,
  number_due_tasks: requests.filter(({ dueState }) => dueState === 'due-today').length,
  number_overdue_tasks: requests.filter(({ dueState }) => dueState === 'overdue').length,
  taskTypes: [...new Set(requests.map(({ type = '' }) => type.toLowerCase()))],
  from: 'inbox',
})
