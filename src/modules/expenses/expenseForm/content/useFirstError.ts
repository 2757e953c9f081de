/*
 * Finds the topmost field with an error on the screen and scrolls to it whenever the count of
 * attempts goes up. Names with errors are matched with the views registered in `places` of the
 * form context, the views are measured, and the smallest distance from the top wins. The order of
 * the error messages therefore does not matter.
 */
import { type RefObject, use, useEffect } from 'react'
import type { View } from 'react-native'

import { RevealContext } from '@/orlim/templates/screen/revealContext'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { useExpenseForm } from '../formContext'

/**
 * A view that is no longer mounted counts as infinitely far down. Its promise must still resolve,
 * or Promise.all below would wait for ever.
 */
const getTop = (view: RefObject<View | null>) =>
  new Promise<number>(resolve => {
    if (view.current) view.current.measureInWindow((_left, top) => resolve(top))
    else resolve(Infinity)
  })

/** Scrolls to the highest field that is wrong, each time that somebody has wanted to send the expense. */
export function useFirstError(attempts: number) {
  const { errorMessages, places } = useExpenseForm()
  const reveal = use(RevealContext)

  // An effect event, so it reads the errors as they are when it runs, while the effect itself
  // depends on `attempts` alone. Otherwise each new error would scroll the form during typing.
  const revealFirst = useEffectEvent(async () => {
    // An error without a registered place adds nothing to the list.
    const wrong = Object.keys(errorMessages).flatMap(name => places.get(name) ?? [])
    const tops = await Promise.all(wrong.map(getTop))
    // With tops of 420, 180 and Infinity the least is 180, at index 1, so the second view is
    // shown. With no views Math.min() gives Infinity, indexOf gives -1 and `first` is undefined,
    // so nothing scrolls.
    const first = wrong[tops.indexOf(Math.min(...tops))]
    if (first) reveal(first)
  })
  useEffect(() => {
    // Zero means that nobody has tried to send yet.
    if (attempts > 0) void revealFirst()
  }, [attempts])
}
