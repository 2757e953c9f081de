import { createContext, useContext } from 'react'

import type { PlannedShiftModel } from '@/data/stores/planning'

import type { ShiftsRowModel } from './ShiftsRowModel'

export interface ShiftDetails {
  /** Opens the sheet that tells all about a shift. */
  showShiftDetails(row: ShiftsRowModel, shift: PlannedShiftModel): void
}

/** The provider of the details gives it; the table opens them. */
export const ShiftDetailsContext = createContext<ShiftDetails>({ showShiftDetails: () => {} })

export const useShiftDetails = (): ShiftDetails => useContext(ShiftDetailsContext)
