import { DateTime } from 'luxon'
import { useMemo, useState } from 'react'

import { ROUTES, useScreenParams, useSetParams } from '@/core/navigation'

/** The month that the list shows: the one in which it was opened, also after midnight, until somebody chooses another. */
export function useMonth() {
  const [openedOn] = useState(() => DateTime.now())
  const { periodMonth = openedOn.month, periodYear = openedOn.year } =
    useScreenParams(ROUTES.expensablesScreen) ?? {}
  const setParams = useSetParams(ROUTES.expensablesScreen)
  const activeMonth = useMemo(() => DateTime.local(periodYear, periodMonth), [periodYear, periodMonth])
  return {
    activeMonth,
    handleActiveMonthChange: ({ month, year }: DateTime) =>
      setParams({ periodMonth: month, periodYear: year }),
  }
}
