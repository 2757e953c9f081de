import type { FormValues } from '@/orlim/organisms/form/types'

import type { A3innuvaJobPosition } from './a3innuvaJobPositions'

type Positions = readonly A3innuvaJobPosition[]

/**
 * A contract comes with the platform's own id for its position, but is saved with the payroll office's code and name. Only
 * the name is known to both, so the code is found by that.
 */
export const findCode = (positions: Positions, ownName: string | null | undefined) =>
  positions.find(position => position.get('name') === ownName)?.get('code') ?? null

/** It takes the two together, so they go out together, and with every correction. */
export function toPayrollPosition(positions: Positions, code: unknown): FormValues {
  const chosen = positions.find(position => position.get('code') === code)
  return {
    esA3innuvaJobPositionPayrollIntegrationCode: code,
    esA3innuvaJobPositionPayrollIntegrationName: chosen ? chosen.get('name') : code,
  }
}
