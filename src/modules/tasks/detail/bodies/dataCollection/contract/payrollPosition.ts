import type { FormValues } from '@/orlim/organisms/form/types'

import type { A3innuvaJobPosition } from './a3innuvaJobPositions'

type Positions = readonly A3innuvaJobPosition[]

/**
 * The platform tells a contract's position by an id of its own, and takes it by code and name of the payroll office. Its
 * name is all that both have.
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
