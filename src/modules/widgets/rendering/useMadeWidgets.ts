import { useCallback, useEffect, useMemo, useRef, useState } from 'react'

import type { DataWidgetDescriptor, Registered, SuperWidgetDescriptor } from '../descriptors'
import { useWidgetsContext } from '../WidgetsProvider'

interface Made {
  widgets: readonly DataWidgetDescriptor[]
  refreshInterval?: number
  /** They stand for results that are still to come. */
  arePlaceholders: boolean
}

const placeholdersOf = ({ dataWidget, optimisticNumberOfChildren = 0 }: SuperWidgetDescriptor): Made => ({
  widgets: dataWidget ? Array.from({ length: optimisticNumberOfChildren }, () => dataWidget) : [],
  arePlaceholders: true,
})

/** The widgets that a super widget makes of its results. */
export function useMadeWidgets(widget: Registered<SuperWidgetDescriptor>) {
  const { afterFetch, module } = widget
  const [made, setMade] = useState(() => placeholdersOf(widget))
  const makeOf = useCallback(
    (result: unknown) => {
      if (afterFetch) setMade({ ...afterFetch(result), arePlaceholders: false })
    },
    [afterFetch],
  )
  const children = useMemo(
    () =>
      made.widgets.map((child, index) => ({ ...child, module, identifier: `${child.name}-${index + 1}` })),
    [made.widgets, module],
  )
  return { ...made, children, makeOf }
}

/** Mixes the widgets into the list that their maker stands in. */
export function useHandOver(children: readonly Registered<DataWidgetDescriptor>[], isWanted: boolean) {
  const { addExtraWidgets } = useWidgetsContext()
  const handedOver = useRef(children)

  useEffect(() => {
    if (!isWanted) return
    const isGone = ({ identifier }: Registered<DataWidgetDescriptor>) =>
      !children.some(child => child.identifier === identifier)
    // A list never lets go of a widget. Those that a later result no longer has are hidden.
    const gone = handedOver.current.filter(isGone).map(widget => ({ ...widget, shouldShow: false }))
    handedOver.current = [...children, ...gone]
    addExtraWidgets(handedOver.current)
  }, [children, isWanted, addExtraWidgets])
}
