import { useEffect } from 'react'

import { useIsOverdue } from '@/core/hooks'

import { useWidgetsContext } from '../WidgetsProvider'
import type { WidgetState } from '../WidgetsStore'

/** A server that never answers must not keep a whole list in skeletons. */
export const LONGEST_WAIT = 15_000

/** Tells the widget's list how it is doing, and gives the result back. Whoever waits for too long has failed. */
export function useRecordedState(identifier: string, currentState: WidgetState): WidgetState {
  const { store } = useWidgetsContext()
  const isOverdue = useIsOverdue(currentState === 'loading', { limit: LONGEST_WAIT })
  const state = isOverdue ? 'error' : currentState

  useEffect(() => store.setWidgetState(identifier, state), [store, identifier, state])

  // Nobody would take back the "loading" of a widget that has left.
  useEffect(
    () => () => {
      if (store.widgetStates.get(identifier) === 'loading') store.setWidgetState(identifier, 'empty')
    },
    [store, identifier],
  )
  return state
}
