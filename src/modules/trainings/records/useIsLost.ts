import { LONGEST_WAIT, useDebounce } from '@/core/hooks'

/** Whether an answer has been waited for too long. Another question begins a new wait. */
export function useIsLost(isLoading: boolean, question = '') {
  const waitsFor = isLoading ? `?${question}` : ''
  const longest = useDebounce({ value: waitsFor, delay: LONGEST_WAIT, notDelayIf: '', initialValue: '' })
  return isLoading && longest === waitsFor
}
