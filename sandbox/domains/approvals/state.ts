import { refuse } from '../../core/answer'
import type { Call } from '../../core/domain'
import { defineState, type Platform } from '../../core/platform'
import { Table } from '../../core/table'
import { type Said, Sentence } from '../../core/texts'
import { ask, inbox } from '../inbox/state'

type Status = 'pending' | 'approved' | 'rejected'

interface Approver {
  /** Also the id of the question in the approver's inbox. */
  id: number
  access_id: number
  status: Status
}

interface Step {
  id: number
  approvers: Approver[]
}

export interface ApprovalFlow {
  id: number
  status: Status
  /** The steps that were reached so far; one that nobody has come to yet is not there. */
  steps: Step[]
  /** Accesses that are still to be asked, one after the other. */
  remaining: number[]
  details: Record<string, string | number | null>
  question: { type: string; text: Said; description?: Said; avatar_access_identifier: number }
  /** Changes what was asked for, once the last one has approved or somebody has refused. */
  decide: (isApproved: boolean, reason: string | undefined) => void
}

type Caller = { platform: Platform }

export const approvals = defineState(() => ({
  flows: new Table<ApprovalFlow>(7001),
  steps: new Table<{ id: number }>(7501),
}))

/** What an approver reads about something that the app has no buttons for. */
export function decidedOnTheWeb(about?: string | null): Said {
  const where = 'Approve or reject this on the web.'
  return about ? new Sentence('{{about}}\n{{where}}', { about, where }) : where
}

/** Asks these accesses one after the other, and then does what was asked for. */
export function startApproval(
  from: Caller,
  approverAccessIds: number[],
  {
    details = {},
    ...flow
  }: Pick<ApprovalFlow, 'question' | 'decide'> & { details?: ApprovalFlow['details'] },
): ApprovalFlow {
  const added = approvals(from).flows.add({
    ...flow,
    details,
    status: 'pending',
    steps: [],
    remaining: [...approverAccessIds],
  })
  askNext(from, added)
  return added
}

function askNext(from: Caller, flow: ApprovalFlow) {
  const access_id = flow.remaining.shift()
  if (access_id === undefined) return finish(from, flow, true)
  const { id } = ask(from, access_id, { ...flow.question, resource_identifier: flow.id })
  flow.steps.push({ ...approvals(from).steps.add({}), approvers: [{ id, access_id, status: 'pending' }] })
}

function finish(from: Caller, flow: ApprovalFlow, isApproved: boolean, reason?: string) {
  flow.status = isApproved ? 'approved' : 'rejected'
  flow.decide(isApproved, reason)
}

/** Takes the question back, because what was asked for is no longer wanted. */
export function withdrawApproval(from: Caller, flowId: number | null) {
  const flow = approvals(from).flows.get(flowId)
  for (const { id } of flow?.steps.flatMap(step => step.approvers) ?? []) inbox(from).requests.remove(id)
  if (flow) approvals(from).flows.remove(flow.id)
}

/** One approver's answer. */
export function answerApproval(
  call: Call,
  flowId: number,
  approverId: number,
  isApproved: boolean,
  reason?: string,
) {
  const flow = approvals(call).flows.get(flowId)
  const approver = flow?.steps.at(-1)?.approvers.find(({ id }) => id === approverId)
  if (!flow || !approver) return refuse(404, 'There is nothing to decide any more')
  if (approver.access_id !== call.me.access.id) return refuse(403, 'Somebody else was asked')
  if (approver.status !== 'pending') return refuse(422, 'This was decided before')
  approver.status = isApproved ? 'approved' : 'rejected'
  inbox(call).requests.remove(approver.id)
  if (isApproved) askNext(call, flow)
  else finish(call, flow, false, reason)
  return flow
}
