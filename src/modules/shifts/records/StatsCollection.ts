/*
 * Holds the shift conflicts of a range and answers whether a given shift is among them. The ids
 * are derived from the models and kept in a computed set, so asking for many shifts doesn't search
 * the list each time.
 */
import { computed, makeObservable } from 'mobx'

import type { StatsQuery } from '@/data/graphql/generated/operations/Stats'
import { CacheableCollection } from '@/data/rest'
import { type ShiftConflictModel, ShiftConflictsCollection } from '@/data/stores/planning'

type StatsNode = NonNullable<StatsQuery['shiftManagement']>['statsConnection']['nodes'][number]

/** What is wrong with a range of days: the shifts that lie on a leave, a rest day or another shift. */
export class StatsCollection extends CacheableCollection<ShiftConflictModel> {
  hasDrafts = false

  constructor(conflicts: readonly ShiftConflictModel[] = []) {
    super(conflicts)
    // The second type argument lets MobX accept the name of a private member.
    makeObservable<this, 'idsInConflict'>(this, { shiftIds: computed, idsInConflict: computed })
  }

  static buildFromGraphQL({ hasDrafts, shiftConflicts }: StatsNode): StatsCollection {
    const stats = new StatsCollection(ShiftConflictsCollection.buildFromGraphQL(shiftConflicts))
    stats.hasDrafts = Boolean(hasDrafts)
    return stats
  }

  get shiftConflicts(): readonly ShiftConflictModel[] {
    return this.models
  }

  get shiftIds(): number[] {
    // A set compares without converting: an id kept as "42" would never match the number 42.
    return this.shiftConflicts.map(({ id }) => Number(id))
  }

  hasConflict(shiftId: number): boolean {
    return this.idsInConflict.has(shiftId)
  }

  private get idsInConflict(): ReadonlySet<number> {
    return new Set(this.shiftIds)
  }
}
