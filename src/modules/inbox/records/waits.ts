import { useDebounce } from '@/core/hooks'

/** Both lists come up at once, not row by row: their skeletons stay for a moment. */
export const useListLoading = (isLoading: boolean): boolean =>
  useDebounce({ value: isLoading, delay: 1000, notDelayIf: true })
