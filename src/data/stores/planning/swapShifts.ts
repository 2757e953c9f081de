/*
 * Turns the swap requests of a GraphQL answer into models. The collection wraps each fragment, and
 * the model's constructor copies the reasons and the status, reads both agreements from the
 * approval flow and wraps the two shifts as planned shifts. These fields are worked out once, when
 * the model is built, so a newer answer needs newly built models.
 */
import { createSingleton } from '@/core/state'
import { ApprovalsMaterializedApprovalStepApproverApproverStatusEnum as ApproverStatuses } from '@/data/graphql/generated/enums/ApprovalsMaterializedApprovalStepApproverApproverStatusEnum'
import type { ShiftsSwapShiftFragment } from '@/data/graphql/generated/fragments/ShiftsSwapShift'
import { CacheableCollection, Model } from '@/data/rest'

import { PlannedShiftModel } from './plannedShifts'

/** Whether the first approver of a step of the approval has agreed. */
const hasAgreed = ({ approvalFlow }: ShiftsSwapShiftFragment, step: number) =>
  approvalFlow?.steps[step]?.stepApprovers[0]?.status === ApproverStatuses.APPROVED

/** A request to swap one's own shift for a teammate's. The teammate agrees first, then the manager. */
export class SwapShiftModel extends Model<ShiftsSwapShiftFragment> {
  static readonly types = {
    Pending: 'pending',
    Approved: 'approved',
    Rejected: 'rejected',
    Expired: 'expired',
    Cancelled: 'cancelled',
  } as const

  /** Why it was asked for. */
  readonly reason
  readonly teammateReason
  readonly managerReason
  readonly status
  readonly approverFirstName
  readonly managerFirstName
  readonly approverStateApproved: boolean
  readonly managerStateApproved: boolean
  /** That of who asks. */
  readonly currentShift: PlannedShiftModel | undefined
  /** The teammate's. */
  readonly requestedShift: PlannedShiftModel | undefined

  /**
   * Both names hang on the requested shift: its employee is the teammate, and the manager is that
   * teammate's, not the asker's. Without a requested shift both are undefined.
   */
  constructor(item: ShiftsSwapShiftFragment) {
    super(item)
    const teammate = item.requestedShift?.employee
    this.reason = item.reason
    this.teammateReason = item.teammateReason
    this.managerReason = item.managerReason
    this.status = item.status
    this.approverFirstName = teammate?.access?.firstName ?? undefined
    this.managerFirstName = teammate?.manager?.access?.firstName ?? undefined
    // Step 0 belongs to the teammate, step 1 to the manager. If only the first has agreed, this
    // gives true and the next line false. A missing flow, step or approver counts as not agreed,
    // since undefined doesn't equal APPROVED.
    this.approverStateApproved = hasAgreed(item, 0)
    this.managerStateApproved = hasAgreed(item, 1)
    this.currentShift = item.currentShift ? new PlannedShiftModel(item.currentShift) : undefined
    this.requestedShift = item.requestedShift ? new PlannedShiftModel(item.requestedShift) : undefined
  }
}

export class SwapShiftCollection extends CacheableCollection<SwapShiftModel> {
  static buildFromGraphQL(items: readonly ShiftsSwapShiftFragment[]): SwapShiftCollection {
    return new SwapShiftCollection(items.map(item => new SwapShiftModel(item)))
  }
}

/** @spare */
export const swapShiftsStore = createSingleton(SwapShiftCollection, { emptiedForOthers: true })
