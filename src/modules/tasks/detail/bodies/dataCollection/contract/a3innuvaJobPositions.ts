/*
 * Keeps the payroll office's job positions in one shared store, which ContractDataProvider empties
 * and fills for a legal entity and ContractForm reads.
 */
import { createSingleton } from '@/core/state'
import { Collection, Model } from '@/data/rest'

interface A3innuvaJobPositionAttributes {
  code: string
  name: string
}

/** A job as the Spanish payroll office has it. */
export class A3innuvaJobPosition extends Model<A3innuvaJobPositionAttributes> {
  /**
   * The attributes have no `id`, so the code tells one position from another.
   */
  static primaryKey = 'code'
}

export class A3innuvaJobPositions extends Collection<A3innuvaJobPosition> {
  override url() {
    return '/payroll_integrations/a3innuva/job_positions'
  }

  override model() {
    return A3innuvaJobPosition
  }
}

export const a3innuvaJobPositionStore = createSingleton(A3innuvaJobPositions, { emptiedForOthers: true })
