import { reaction } from 'mobx'
import { useEffect, useRef, useState } from 'react'

import type { DataWidgetDescriptor, Judgement, Registered, SuperWidgetDescriptor } from '../descriptors'
import { useWidgetsContext } from '../WidgetsProvider'
import { useWidgetLoad } from './useWidgetLoad'
import type { Visibility } from './useVisibility'

type Child = Registered<DataWidgetDescriptor>

interface Made extends Judgement {
  children: readonly Child[]
}

/** Has a super widget judge its results by the widgets that it makes of them. */
function toMaker(widget: Registered<SuperWidgetDescriptor>) {
  const register = (widgets: readonly DataWidgetDescriptor[]): readonly Child[] =>
    widgets.map((child, index) => ({
      ...child,
      module: widget.module,
      identifier: `${child.name}-${index + 1}`,
    }))
  const { dataWidget, optimisticNumberOfChildren = 0 } = widget
  /** They stand for results that are still to come. */
  const placeholders = register(
    dataWidget ? Array.from({ length: optimisticNumberOfChildren }, () => dataWidget) : [],
  )
  const afterFetch = (result: unknown): Made => {
    const { widgets, refreshInterval } = widget.afterFetch?.(result) ?? { widgets: [] }
    return { children: register(widgets), isEmpty: widgets.length === 0, refreshInterval }
  }
  return { ...widget, placeholders, afterFetch }
}

/** The widgets that a super widget makes of its results, to be read where they are needed. For observers. */
export function useMadeWidgets(widget: Registered<SuperWidgetDescriptor>, visibility: Visibility) {
  const [maker] = useState(() => toMaker(widget))
  const load = useWidgetLoad(maker, visibility)
  const [readChildren] = useState(
    () => () => load.judgement?.children ?? (load.hasFailed ? [] : maker.placeholders),
  )
  return { readChildren, hasFailed: load.hasFailed }
}

/** Mixes the widgets into the list that their maker stands in. */
export function useHandOver(readChildren: () => readonly Child[], isWanted: boolean) {
  const { addExtraWidgets } = useWidgetsContext()
  const handedOver = useRef<readonly Child[]>([])

  useEffect(() => {
    if (!isWanted) return
    return reaction(
      readChildren,
      children => {
        const isGone = ({ identifier }: Child) => !children.some(child => child.identifier === identifier)
        // A list never lets go of a widget. Those that a later result no longer has are hidden.
        const gone = handedOver.current.filter(isGone).map(widget => ({ ...widget, shouldShow: false }))
        handedOver.current = [...children, ...gone]
        addExtraWidgets(handedOver.current)
      },
      { fireImmediately: true },
    )
  }, [readChildren, isWanted, addExtraWidgets])
}
