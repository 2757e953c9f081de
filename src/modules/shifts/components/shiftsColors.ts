import type { PlannedShiftModel } from '@/data/stores/planning'
import { colors } from '@/orlim/foundations/classicTheme'

import type { StatsCollection } from '../records/StatsCollection'

const palette = [
  '4BC0A4',
  'A2E4B0',
  '83DFDA',
  'EB9BFF',
  'FF98C5',
  'AB9DFF',
  '7DA9FF',
  '9EE1FE',
  'FFA490',
  'FFD788',
]

/** The colours that whoever plans can choose from: as a shift stores them, and as they are drawn. */
export const shiftsColors: ReadonlyMap<string | null, string> = new Map(
  palette.map(code => [code, `#${code}`]),
)

export function getColor(shift: PlannedShiftModel, stats: StatsCollection): string {
  if (stats.hasConflict(Number(shift.id))) return colors.red500
  return shiftsColors.get(shift.color) ?? colors.grey400
}
