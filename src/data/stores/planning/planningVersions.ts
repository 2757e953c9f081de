/*
 * Answers how an employee's working time is planned on a given day. The versions of an answer
 * become models, a built-in default is put before them, and the list is sorted by beginning so
 * that the last one begun can be picked. The collection itself holds only the versions from the
 * answer; the default is added on reading.
 */
import { DateTime } from 'luxon'

import { createSingleton } from '@/core/state'
import type { ShiftsPlanningVersionFragment } from '@/data/graphql/generated/fragments/ShiftsPlanningVersion'
import { CacheableCollection, Model } from '@/data/rest'

import { sortedByDate } from '../sortedByDate'
import { momentOf } from './moments'

/** By what an employee's working time is planned. */
export const PLANNING_TOOL = {
  contractHours: 'contract_hours',
  workSchedule: 'work_schedule',
  shiftManagement: 'shift_management',
} as const

/**
 * Everything is optional so that the default version can be made from a few fields; the flag that
 * marks it has no counterpart in the answer.
 */
interface VersionItem extends Omit<Partial<ShiftsPlanningVersionFragment>, '__typename'> {
  default?: boolean
}

/** How an employee's working time is planned from a moment on. */
export class PlanningVersionModel extends Model<VersionItem> {
  readonly effectiveAt: DateTime
  readonly planningTool
  readonly default: boolean

  constructor(item: VersionItem) {
    // An item without an id gets 0, which is also the default version's id, so tell the default by
    // its flag.
    super({ ...item, id: item.id ?? 0 })
    // A missing beginning becomes an invalid moment. It compares as false with every date, so such
    // a version is never in force.
    this.effectiveAt = momentOf(item.effectiveAt)
    this.planningTool = item.planningTool
    this.default = item.default ?? false
  }

  get isContractHoursTool(): boolean {
    return this.planningTool === PLANNING_TOOL.contractHours
  }

  get isWorkScheduleTool(): boolean {
    return this.planningTool === PLANNING_TOOL.workSchedule
  }

  get isShiftManagementTool(): boolean {
    return this.planningTool === PLANNING_TOOL.shiftManagement
  }
}

export class PlanningVersionCollection extends CacheableCollection<PlanningVersionModel> {
  static buildFromGraphQL(items: readonly ShiftsPlanningVersionFragment[]): PlanningVersionCollection {
    return new PlanningVersionCollection(items.map(item => new PlanningVersionModel(item)))
  }

  get planningVersions(): readonly PlanningVersionModel[] {
    return this.models
  }

  /** Holds for everybody until a version of their own does. */
  get defaultPlanningVersion(): PlanningVersionModel {
    // A new object at each read, so compare versions by id and not by identity.
    return new PlanningVersionModel({
      id: 0,
      default: true,
      planningTool: PLANNING_TOOL.contractHours,
      effectiveAt: '1970-01-01',
    })
  }

  get employeePlanningVersions(): PlanningVersionModel[] {
    return [this.defaultPlanningVersion, ...this.planningVersions]
  }

  /** The oldest comes first. */
  get orderByEffectiveAt(): PlanningVersionModel[] {
    return sortedByDate(this.employeePlanningVersions, ({ effectiveAt }) => effectiveAt)
  }

  /** The version in force at a moment: the last of those that have begun. */
  currentEmployeePlanningVersionWithinDate(date: DateTime): PlanningVersionModel | undefined {
    // With versions from 1 March and 1 June, 31 May gives the March one and 28 February the
    // default. The search runs from the end and relies on the oldest-first order; it finds nothing
    // for an invalid date or one before 1970.
    return this.orderByEffectiveAt.findLast(({ effectiveAt }) => effectiveAt <= date)
  }
}

export const planningVersionsStore = createSingleton(PlanningVersionCollection, { emptiedAtLogout: true })
