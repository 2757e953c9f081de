import { makeAutoObservable } from 'mobx'
import { useLayoutEffect } from 'react'
import type { GestureResponderEvent } from 'react-native'

import { createSingleton } from '@/core/state'

interface Place {
  x: number
  y: number
}

/** For what pushes the whole screen: there is no telling what somebody was about to press. */
export const EVERYWHERE = 'everywhere'

/** The second of two taps comes within this time, and nobody has read by then what has come. */
const STANDS_FOR = 700
/** A button that stays where it was and does something else takes longer to notice. */
const STANDS_AFTER_NEW_MEANING = 1000

/**
 * Whoever taps twice means what was there at the first tap. When something else lies there now, the place takes no press
 * for a moment, while everything around it does.
 */
class SecondTapStore {
  /** Where a press would come too soon. */
  shielded: Place | typeof EVERYWHERE | undefined = undefined
  private lastPress: Place | undefined = undefined
  private timer: ReturnType<typeof setTimeout> | undefined = undefined

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  notePress({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
    this.lastPress = { x: pageX, y: pageY }
    return false // the press itself belongs to what lies there
  }

  shield(standsFor = STANDS_FOR, place: Place | typeof EVERYWHERE | undefined = this.lastPress) {
    clearTimeout(this.timer)
    this.shielded = place
    this.timer = setTimeout(this.lift, standsFor)
  }

  private lift() {
    this.shielded = undefined
  }
}

export const secondTapStore = createSingleton(SecondTapStore)

/** For what lies over something else: both its coming and its going change what is under the finger. */
export function useShieldAround(isShown = true) {
  useLayoutEffect(() => {
    if (!isShown) return
    secondTapStore().shield()
    return () => secondTapStore().shield()
  }, [isShown])
}

/**
 * For a button that turns into another one where it stands, as "Clock in" into "Clock out". `meaning` is any text that changes
 * with what a press does there; a loader in the button's place counts as one. After each change, the place takes no press for
 * a moment. While there is no button, `meaning` is undefined.
 */
export function useShieldAfter(meaning: string | undefined) {
  useLayoutEffect(() => {
    if (meaning) return () => secondTapStore().shield(STANDS_AFTER_NEW_MEANING)
  }, [meaning])
}
