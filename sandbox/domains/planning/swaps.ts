/*
 * Lets employees trade planned shifts. A request is stored as a pending swap and handed to an
 * approval flow; the decide function given to that flow settles it later, moves the shifts if that
 * is still possible, and notifies. Later changes to a swap go through findSwap, which hides it
 * from outsiders. The shift records are live and shared with the rest of planning, so ownership
 * has to be checked again at the time of the decision.
 */
import { refusal, refuse } from '../../core/answer'
import type { Call, Resolver } from '../../core/domain'
import { dayInWords, Sentence } from '../../core/texts'
import { approvals, startApproval, withdrawApproval } from '../approvals/state'
import { notify } from '../inbox/state'
import { colleagues } from '../people/directory'
import { fullName } from '../people/records'
import { people } from '../people/state'
import { mayInCompany } from '../rights/companyWide'
import type { PlannedShift, SwapShift } from './records'
import { planning, plannedShiftsOf } from './state'

const ownerOf = (call: Call, { employee_id }: PlannedShift) =>
  colleagues(call).find(({ id }) => id === employee_id)

/**
 * Compares text, which gives the order in time because both sides are ISO moments in UTC. A shift
 * that starts right now has begun.
 */
const hasBegun = (call: Call, { start_at }: PlannedShift) => start_at <= call.platform.now().toISOString()

/** Both owners get the other's shift. Whoever has none left on a day is free then, and nobody else is. */
function exchange(call: Call, current: PlannedShift, requested: PlannedShift) {
  ;[current.employee_id, requested.employee_id] = [requested.employee_id, current.employee_id]
  // Ownership has to change before this, as the check below counts the shifts people have now. Who
  // gives a Monday for a Tuesday gets a rest day on Monday, unless another shift is left there,
  // and loses one on Tuesday; for the other person it is the reverse. With both shifts on one date
  // the pairs come twice, and the second round finds nothing left to do.
  const { restDays } = planning(call)
  for (const { employee_id } of [current, requested])
    for (const { date } of [current, requested]) {
      const rest = restDays.find(day => day.employee_id === employee_id && day.date === date)
      const isFree = !plannedShiftsOf(call, employee_id).some(shift => shift.date === date)
      if (isFree && !rest) restDays.add({ employee_id, date, state: 'published' })
      if (!isFree && rest) restDays.remove(rest.id)
    }
}

const describe = ({ name, date }: PlannedShift) =>
  new Sentence('{{shift}} on {{date}}', { shift: name ?? '…', date: dayInWords(date) })

const exchangeOf = (given: PlannedShift, taken: PlannedShift) =>
  new Sentence('{{shift}} for {{other}}', { shift: describe(given), other: describe(taken) })

const outcomes = {
  approved: 'Your shift was swapped',
  rejected: 'Your swap was declined',
  expired: 'It was too late for your swap',
}

/** First the teammate has to want it, then the teammate's manager has to allow it; then the two trade places. */
const create: Resolver = (
  _source,
  given: { currentShiftId: number; requestedShiftId: number; reason: string },
  call,
) => {
  const { shifts, swaps } = planning(call)
  const [current, requested] = [shifts.get(given.currentShiftId), shifts.get(given.requestedShiftId)]
  const teammate = requested && ownerOf(call, requested)
  // A shift whose owner is not among the colleagues gets the same answer as one that doesn't
  // exist.
  if (!current || !requested || !teammate) return refusal('There is no such shift')
  if (!mayInCompany(call, 'shiftManagement', 'swapShiftCreate')) return refusal('You may not swap shifts')
  const asker = call.me.employee
  if (current.employee_id !== asker.id) return refusal('This is not your shift')
  if (teammate.id === asker.id) return refusal('This is your own shift')
  if (hasBegun(call, current) || hasBegun(call, requested)) return refusal('This shift has already begun')
  // Looks at the offered shift alone. Several people may ask for the same requested shift, and
  // once it has changed hands, approving another of these swaps ends as expired.
  const isBusy = swaps.find(
    ({ current_shift_id, status }) => current_shift_id === current.id && status === 'pending',
  )
  if (isBusy) return refusal('You have already asked for a swap of this shift')

  // Stored before the flow starts, because the flow carries the id of the swap; approval_flow_id
  // is filled in afterwards.
  const swap = swaps.add({
    access_id: asker.access_id,
    current_shift_id: current.id,
    requested_shift_id: requested.id,
    reason: given.reason,
    teammate_reason: null,
    manager_reason: null,
    status: 'pending',
    approval_flow_id: null,
  })
  const manager = colleagues(call).find(({ id }) => id === teammate.manager_id)
  // The teammate comes first and the manager second; if no manager is found among the colleagues,
  // the teammate decides alone.
  const flow = startApproval(call, manager ? [teammate.access_id, manager.access_id] : [teammate.access_id], {
    details: {
      'swap-shift-id': swap.id,
      'current-shift-access-id': asker.access_id,
      'requested-shift-access-id': teammate.access_id,
      'swap-shift-reason': given.reason || null,
    },
    question: {
      type: 'swap_shift_request_approvals',
      text: new Sentence('{{name}} asks to swap a shift', { name: fullName(call.me.access) }),
      description: exchangeOf(current, requested),
      avatar_access_identifier: asker.access_id,
    },
    // Must not run before startApproval has returned, because it reads flow, which can't be used
    // until then.
    decide: isApproved => {
      // The owners are compared with those at the time of the request, so a shift that has gone to
      // somebody else meanwhile is never traded away from them.
      const isStillTheirs = current.employee_id === asker.id && requested.employee_id === teammate.id
      const isPossible = isStillTheirs && !hasBegun(call, current) && !hasBegun(call, requested)
      const outcome = !isApproved ? 'rejected' : isPossible ? 'approved' : 'expired'
      swap.status = outcome
      if (outcome === 'approved') exchange(call, current, requested)
      const tell = (accessId: number, given: PlannedShift, taken: PlannedShift) =>
        notify(call, accessId, {
          title: outcomes[outcome],
          body: exchangeOf(given, taken),
          notifier: 'shift_management',
        })
      tell(asker.access_id, current, requested)
      // Who has declined gets no notice; after a yes the teammate hears the outcome too, with
      // given and taken the other way round.
      const hasAgreed = flow.steps[0]?.approvers[0]?.status === 'approved'
      if (hasAgreed) tell(teammate.access_id, requested, current)
      // Comes last, so that the status and the notices are in place by then.
      if (outcome === 'expired') refuse(422, 'These shifts can no longer be swapped')
    },
  })
  swap.approval_flow_id = flow.id
  return { swapShift: swap }
}

/** A swap is there for who takes part in it: who asks, who is asked, and who approves. */
export function findSwap(call: Call, id: number | undefined): SwapShift | undefined {
  const swap = planning(call).swaps.get(id)
  // Approvers of all steps count, so the manager finds the swap even before it is their turn.
  const flow = approvals(call).flows.get(swap?.approval_flow_id)
  const involved = [
    swap?.access_id,
    ...(flow?.steps.flatMap(({ approvers }) => approvers.map(({ access_id }) => access_id)) ?? []),
  ]
  return involved.includes(call.me.access.id) ? swap : undefined
}

const update: Resolver = (
  _source,
  {
    id,
    teammateReason,
    managerReason,
  }: { id: number; teammateReason?: string | null; managerReason?: string | null },
  call,
) => {
  const swap = findSwap(call, id)
  if (!swap) return refusal('There is no such swap')
  // A reason that is null or missing leaves the old one as it is.
  if (teammateReason != null) swap.teammate_reason = teammateReason
  if (managerReason != null) swap.manager_reason = managerReason
  return { swapShift: swap }
}

const cancel: Resolver = (_source, { id }: { id: number }, call) => {
  const swap = findSwap(call, id)
  if (!swap || swap.status !== 'pending') return refusal('There is no such swap any more')
  if (swap.access_id !== call.me.access.id) return refusal('Only who has asked for a swap can cancel it')
  withdrawApproval(call, swap.approval_flow_id)
  // No longer pending, the swap stops blocking its shift, and create can accept a new request for
  // it.
  swap.status = 'cancelled'
  return {}
}

export const swapMutations = {
  createShiftmanagementSwapShift: create,
  updateShiftmanagementSwapShift: update,
  deleteShiftmanagementSwapShift: cancel,
}

export const swapFields: Record<string, Resolver> = {
  currentShift: (swap: SwapShift, _args, call) => planning(call).shifts.get(swap.current_shift_id) ?? null,
  requestedShift: (swap: SwapShift, _args, call) =>
    planning(call).shifts.get(swap.requested_shift_id) ?? null,
  approvalFlow: (swap: SwapShift, _args, call) => {
    const flow = approvals(call).flows.get(swap.approval_flow_id)
    if (!flow) return null
    const steps = flow.steps.map(({ approvers }) => ({
      stepApprovers: approvers.map(({ id, access_id, status }) => ({
        id,
        status,
        access: people(call).accesses.get(access_id) ?? null,
      })),
    }))
    // The status is that of the flow, which is kept apart from the status of the swap itself.
    return { reason: swap.reason, status: flow.status, steps }
  },
}
