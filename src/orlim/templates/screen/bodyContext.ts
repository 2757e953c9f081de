import { createContext, createRef, type RefObject } from 'react'

export interface ScrollingList {
  scrollToOffset: (options: { offset: number; animated?: boolean }) => void
}

interface ScreenBody {
  /** What a list leaves free below its last row, to end clear of the device's edge. */
  bottomSpace: number
  /** The list that a second press on the screen's tab takes back to its top. */
  listRef: RefObject<ScrollingList | null>
}

/** For content that scrolls by itself, in a screen without `withScroll`. */
export const BodyContext = createContext<ScreenBody>({ bottomSpace: 0, listRef: createRef() })
