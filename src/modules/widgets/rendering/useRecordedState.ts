import { useEffect } from 'react'

import { useWidgetsContext } from '../WidgetsProvider'
import type { WidgetState } from '../WidgetsStore'

/** Tells the widget's list how it is doing. */
export function useRecordedState(identifier: string, state: WidgetState): void {
  const { store } = useWidgetsContext()

  useEffect(() => store.setWidgetState(identifier, state), [store, identifier, state])

  // Nobody would take back the "loading" of a widget that has left.
  useEffect(
    () => () => {
      if (store.widgetStates.get(identifier) === 'loading') store.setWidgetState(identifier, 'empty')
    },
    [store, identifier],
  )
}
