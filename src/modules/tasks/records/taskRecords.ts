import { DateTime } from 'luxon'

import { DateToStringFormat, formatDateWithLocale } from '@/core/dates'
import type { BaseTaskFragment } from '@/data/graphql/generated/fragments/BaseTask'
import type { TaskListItemFragment } from '@/data/graphql/generated/fragments/TaskListItem'
import type { GetTaskDetailQuery } from '@/data/graphql/generated/operations/GetTaskDetail'
import type { GetTaskDetailInfoQuery } from '@/data/graphql/generated/operations/GetTaskDetailInfo'

const dueStates = {
  today: 'champagne200',
  tomorrow: 'viridian200',
  yesterday: 'radical200',
  days_left: 'viridian200',
  days_overdue: 'radical200',
} as const

type DueState = keyof typeof dueStates

const nearDays = new Map<number, DueState>([
  [-1, 'yesterday'],
  [0, 'today'],
  [1, 'tomorrow'],
])

/** What every task is. The days are counted anew on each read: a list may stay open over midnight. */
export class BaseTask {
  readonly id
  readonly name
  readonly dueOn
  readonly completedAt

  constructor(node: BaseTaskFragment) {
    this.id = node.id
    this.name = node.name ?? ''
    this.dueOn = node.dueOn ?? undefined
    this.completedAt = node.completedAt ?? undefined
  }

  /** Calendar days until it is due, negative once that has passed. Nobody counts them for a task that is done. */
  get daysLeft(): number | undefined {
    if (this.completedAt || !this.dueOn) return undefined
    return Math.round(DateTime.fromISO(this.dueOn).diff(DateTime.now().startOf('day'), 'days').days)
  }

  get daysLeftString(): DueState | undefined {
    const days = this.daysLeft
    if (days === undefined) return undefined
    return nearDays.get(days) ?? (days > 0 ? 'days_left' : 'days_overdue')
  }

  get daysLeftColor() {
    const state = this.daysLeftString
    return state ? dueStates[state] : 'grey200'
  }

  get daysAbsolute(): number {
    return Math.abs(this.daysLeft ?? 0)
  }
}

export class TaskListItem extends BaseTask {
  readonly type
  /** Whether the platform lets the signed-in person resolve it. */
  readonly resolvePermission: boolean

  constructor(node: TaskListItemFragment) {
    super(node)
    this.type = node.type ?? undefined
    this.resolvePermission = node._policies?.resolve?.can ?? false
  }
}

type TaskDetailNode = NonNullable<GetTaskDetailQuery['tasks']>['tasksConnection']['nodes'][number]

/** A task with all that its screen shows. Of the last four there is at most the one that belongs to its type. */
export class TaskDetail extends TaskListItem {
  /** HTML that somebody in the company wrote. */
  readonly content
  readonly uploadDocumentData
  readonly dataCollectionData
  readonly signDocumentsData
  readonly sendDocumentTemplateData

  constructor(node: TaskDetailNode) {
    super(node)
    this.content = node.content ?? undefined
    this.uploadDocumentData = node.uploadDocumentTypeData ?? undefined
    this.dataCollectionData = node.dataCollectionTypeData ?? undefined
    this.signDocumentsData = node.signatureDocumentsTypeData ?? undefined
    this.sendDocumentTemplateData = node.sendDocumentTemplateTypeData ?? undefined
  }
}

/** Where a task comes from, and whom it concerns. */
export class TaskDetailInfo {
  /** The first few only. */
  readonly assignees
  readonly totalAssigneeCount
  readonly mandatory: boolean
  readonly stepName
  /** The access of the person whose workflow it belongs to. */
  readonly ownerId
  /** The same person as an employee: the task's data are about them. */
  readonly employeeId
  readonly dueOn

  constructor({ processes, tasks }: GetTaskDetailInfoQuery) {
    const task = tasks?.task
    const processItem = processes?.materializedItemsConnection.nodes[0]
    const step = processItem?.materializedStep
    const relationship = step?.materializedProcess?.resourceRelationshipsConnection.nodes[0]
    this.assignees = task?.assigneesConnection.nodes
    this.totalAssigneeCount = task?.assigneesConnection.totalCount
    this.mandatory = processItem?.item?.taskConfiguration?.mandatory ?? false
    this.stepName = step?.name ?? undefined
    this.ownerId = relationship?.resourceId ?? undefined
    this.employeeId = relationship?.access?.employee?.id
    this.dueOn = task?.dueOn ?? undefined
  }

  get dateString(): string {
    return this.dueOn ? formatDateWithLocale(DateTime.fromISO(this.dueOn), DateToStringFormat.longDate) : ''
  }

  get mandatoryTitle() {
    return this.mandatory ? 'yes' : 'no'
  }
}
