/*
 * Connects approval flows to the outside: two routes answer flows in bulk, and the resolvers list
 * flows with their steps, approvers and details. The flows live in approvals state; answerApproval
 * there checks each answer and moves the flow on, so nothing here changes a flow directly.
 */
import { refuse } from '../../core/answer'
import { connection } from '../../core/connection'
import type { Call, Domain } from '../../core/domain'
import { people } from '../people/state'
import { answerApproval, approvals, type ApprovalFlow } from './state'

/**
 * The two id lists belong together by position: flows [7001, 7002] with approvers [3, 4] answer
 * 7001 as approver 3 and 7002 as approver 4.
 */
const decide = (isApproved: boolean) => (call: Call) => {
  const flows = call.body.numbers('materialized_approval_flow_ids') ?? []
  const approvers = call.body.numbers('materialized_step_approver_ids') ?? []
  if (flows.length === 0) refuse(422, 'Nothing was chosen')
  return flows.map((flowId, index) => {
    const { id, status } = answerApproval(
      call,
      flowId,
      approvers[index] ?? 0,
      isApproved,
      call.body.text('reason'),
    )
    // Only these two fields go out, since the flow also holds the decide function and the
    // question.
    return { id, status }
  })
}

/** The way in which the platform writes down a pair: `{"key"=>"swap-shift-id", "value"=>12}`, or `nil` for nothing. */
const detailBlock = ([key, value]: [string, string | number | null]) =>
  `{"key"=>${JSON.stringify(key)}, "value"=>${value === null ? 'nil' : JSON.stringify(value)}}`

export const domain: Domain = {
  routes: {
    'POST /approvals/materialized_approval_flows/bulk_approve': decide(true),
    'POST /approvals/materialized_approval_flows/bulk_reject': decide(false),
  },

  resolvers: {
    approvals: {
      // No ids means every flow, while an empty list matches none.
      materializedApprovalsFlowsConnection: (_source, { ids }: { ids?: number[] | null }, call) =>
        connection(approvals(call).flows.filter(({ id }) => !ids || ids.includes(id))),
      // A fixed flow, given only for the caller's own access and only if the caller has a manager.
      accessApprovalFlowsConnection: (_source, { accessId }: { accessId?: number | null }, call) =>
        connection(
          accessId === call.me.access.id && call.me.employee.manager_id !== null
            ? [
                {
                  id: 1,
                  approval_group_id: 1,
                  default: true,
                  name: 'Manager',
                  on_approval_flow_change: 'donothing',
                },
              ]
            : [],
        ),
    },

    ApprovalsMaterializedApprovalsFlow: {
      emailDetailBlocks: ({ details }: ApprovalFlow) => Object.entries(details).map(detailBlock),
    },

    ApprovalsMaterializedApprovalsFlowSteps: {
      stepApprovers: ({ approvers }: ApprovalFlow['steps'][number]) => approvers,
    },

    ApprovalsMaterializedApprovalsFlowStepsStepApprovers: {
      access: ({ access_id }: { access_id: number }, _args, call) => people(call).accesses.get(access_id),
    },
  },
}
