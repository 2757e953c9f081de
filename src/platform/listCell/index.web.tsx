import { type RefObject, useImperativeHandle, useLayoutEffect, useRef } from 'react'
import { ScrollView, View } from 'react-native'

import type { ListCellComponent, ListCellProps, RenderListScroller } from './types'

export type { ListCellProps }

/** Of a row that has never been seen. Any will do that isn't nothing. */
const UNSEEN = { clientWidth: 320, clientHeight: 64 }

/**
 * A page hides the tabs that are not in front, and what is hidden has no size. The list measures its rows all the
 * same, and would draw all of them, as rows without a height all fit in: so each one tells the last size that it had.
 */
function RememberingCell({ ref, index, onLayout, ...viewProps }: ListCellProps) {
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
  useReadingOrder(cell, index)
  const report = useLatest(onLayout)
  return <View ref={cell} {...viewProps} onLayout={event => report.current?.(event)} />
}

const READING_ORDER = 'reading-order'

/** Keyboards and screen readers take the rows as they are drawn, whichever cells hold them. */
function useReadingOrder(cell: RefObject<View | null>, index: number) {
  const focused = useRef<EventTarget>(null)
  useLayoutEffect(() => {
    const element = cell.current as unknown as HTMLElement
    const noteFocus = ({ target }: FocusEvent) => {
      focused.current = target
    }
    element.addEventListener('focusin', noteFocus)
    return () => element.removeEventListener('focusin', noteFocus)
  }, [cell])
  useLayoutEffect(() => {
    const element = cell.current as unknown as HTMLElement
    const list = element.parentElement
    element.style.setProperty(READING_ORDER, String(index))
    list?.style.setProperty('reading-flow', 'source-order')
    return () => {
      // By then, every row is in its new place.
      queueMicrotask(() => {
        const { current: place } = focused
        const hasLeft = place instanceof HTMLElement && !place.isConnected
        if (hasLeft && list && document.activeElement === document.body) moveToRow(list, index)
        if (hasLeft) focused.current = null
      })
    }
  }, [cell, index])
}

/**
 * Whoever was at a row that has left goes on with the one that took its place. The browser would go on where the cell is
 * now, many rows below.
 */
function moveToRow(list: HTMLElement, index: number) {
  const cells = Array.from(list.children).filter(child => child instanceof HTMLElement)
  const next = cells.find(({ style }) => style.getPropertyValue(READING_ORDER) === String(index))
  if (!next) return
  next.tabIndex = -1
  next.focus({ preventScroll: true })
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
