import { type Ref, useImperativeHandle, useLayoutEffect, useRef } from 'react'
import { ScrollView, View, type ViewProps } from 'react-native'

import type { ListCellComponent, RenderListScroller } from './types'

/** Of a row that has never been seen. Any will do that isn't nothing. */
const UNSEEN = { clientWidth: 320, clientHeight: 64 }

/**
 * A page hides the tabs that are not in front, and what is hidden has no size. The list measures its rows all the
 * same, and would draw every one of them, as a thousand take no more room than ten: so they keep their last size.
 */
function RememberingCell({ ref, onLayout, ...viewProps }: ViewProps & { ref?: Ref<View> }) {
  const cell = useRef<View>(null)
  const seen = useRef({ ...UNSEEN })
  useImperativeHandle(ref, () => {
    // The list reads both of every row with each movement.
    const read = (side: keyof typeof UNSEEN) => {
      const element: unknown = cell.current
      const size = element instanceof HTMLElement ? element[side] : 0
      if (size || (element instanceof HTMLElement && element.offsetParent)) seen.current[side] = size
      return seen.current[side]
    }
    const measured = {
      get clientWidth() {
        return read('clientWidth')
      },
      get clientHeight() {
        return read('clientHeight')
      },
    }
    return measured as unknown as View // the list reads nothing else
  }, [])
  const report = useLatest(onLayout)
  return <View ref={cell} {...viewProps} onLayout={event => report.current?.(event)} />
}

/** A page tells sizes a moment late. By then the row may be gone, and the list fails over a place that it no longer has. */
function useLatest<Callback>(callback: Callback) {
  const latest = useRef<Callback | undefined>(callback)
  useLayoutEffect(() => {
    latest.current = callback
    return () => {
      latest.current = undefined
    }
  }, [callback])
  return latest
}

export const ListCell = RememberingCell satisfies ListCellComponent

/**
 * The end of a movement is told a moment late. In a page that was hidden by then, the list would hear that it stands
 * at its top, and stay blank where it really stands.
 */
export const renderListScroller: RenderListScroller = props => (
  <ScrollView
    scrollEventThrottle={1} // without one, only the start and the end of a movement are told
    {...props}
    onScroll={event => {
      if (event.nativeEvent.layoutMeasurement.height > 0) props.onScroll?.(event)
    }}
  />
)
