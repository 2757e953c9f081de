import { useState } from 'react'

import { TYPES, type LeaveModel, type LeaveUnit } from '@/data/stores/timeoff'

import { getUnits } from './tabs'

/**
 * The unit that somebody asks in. While a leave is new, it follows the type: one that is counted in hours begins with
 * hours, and a unit that another type doesn't allow is left.
 */
export function useActiveTab(leave: LeaveModel, isCreate: boolean) {
  const [chosen, setChosen] = useState<{ unit: LeaveUnit; isHourlyType: boolean }>()
  const { isHourlyLeaveType: isHourlyType } = leave

  const isStillGood =
    chosen && (!isCreate || (getUnits(leave).includes(chosen.unit) && (chosen.isHourlyType || !isHourlyType)))
  const unitOfType = isHourlyType ? TYPES.hours : TYPES.days
  return {
    activeTab: isStillGood ? chosen.unit : isCreate ? unitOfType : leave.storedUnit,
    // Whoever is back at the unit that the platform has doesn't mind when somebody else changes it.
    setActiveTab: (unit: LeaveUnit) =>
      setChosen(isCreate || unit !== leave.storedUnit ? { unit, isHourlyType } : undefined),
  }
}
