import { LONGEST_WAIT, useDebounce } from '@/core/hooks'

/** Whether somebody has waited too long by now. */
export const useIsOverdue = (isWaiting: boolean): boolean =>
  useDebounce({ value: isWaiting, delay: LONGEST_WAIT, notDelayIf: false, initialValue: false })

/** Both lists come up at once, not row by row: their skeletons stay for a moment. */
export const useListLoading = (isLoading: boolean): boolean =>
  useDebounce({ value: isLoading, delay: 1000, notDelayIf: true })
