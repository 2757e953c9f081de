import { reaction } from 'mobx'
import { useEffect } from 'react'

import { useWidgetsContext } from '../WidgetsProvider'
import type { WidgetState } from '../WidgetsStore'
import type { Visibility } from './useVisibility'

const unshown = { pending: 'loading', hidden: 'empty', failed: 'error' } as const

export interface Shown {
  readonly state: WidgetState
}

/** Tells the widget's list how it is doing, without drawing the widget anew each time that what it shows changes. */
export function useRecordedState(identifier: string, visibility: Visibility, shown: Shown): void {
  const { store } = useWidgetsContext()

  useEffect(
    () =>
      reaction(
        () => (visibility === 'shown' ? shown.state : unshown[visibility]),
        state => store.setWidgetState(identifier, state),
        { fireImmediately: true },
      ),
    [store, identifier, visibility, shown],
  )

  // Nobody would take back the "loading" of a widget that has left.
  useEffect(
    () => () => {
      if (store.widgetStates.get(identifier) === 'loading') store.setWidgetState(identifier, 'empty')
    },
    [store, identifier],
  )
}
