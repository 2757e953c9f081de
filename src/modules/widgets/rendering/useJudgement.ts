import { useCallback, useRef, useState } from 'react'

import type { DataWidgetDescriptor, Registered } from '../descriptors'
import { useWidgetsContext } from '../WidgetsProvider'

interface Judged {
  isReady: boolean
  isEmpty: boolean
  refreshInterval?: number
  result?: unknown
}

/** What the widget itself makes of its results. Without `afterFetch` it takes them as they come. */
export function useJudgement(widget: Registered<DataWidgetDescriptor>) {
  const { identifier } = widget
  const { store } = useWidgetsContext()
  const [judged, setJudged] = useState<Judged>({
    isReady: !widget.afterFetch,
    isEmpty: Boolean(widget.afterFetch),
  })
  const newest = useRef<unknown>(undefined)
  // Of the descriptor, only these decide: a copy of it is no reason to judge anew.
  const { afterFetch, onPress } = widget
  const isPressable = onPress !== undefined

  const judge = useCallback(
    async (result: unknown) => {
      newest.current = result
      if (isPressable) store.setWidgetData(identifier, result)
      const judgement = await afterFetch?.(result)
      if (newest.current !== result) return // a later one has overtaken it
      if (judgement?.sortingValue !== undefined) {
        store.setWidgetSortingValue(identifier, judgement.sortingValue)
      }
      setJudged({
        isReady: true,
        isEmpty: judgement?.isEmpty ?? false,
        refreshInterval: judgement?.refreshInterval,
        result,
      })
    },
    [afterFetch, isPressable, identifier, store],
  )
  return { ...judged, judge }
}
