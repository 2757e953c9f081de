/*
 * Turns a widget's shouldShow into one of four visibilities. A boolean is read afresh at each
 * render; a function is put through ask, whose answer or promise is kept in asked, and an effect
 * carries it from there into answer once it has settled. A throw and a rejected promise both end
 * as 'failed'.
 */
import { reaction } from 'mobx'
import { useEffect, useState } from 'react'

import { ErrorLogger } from '@/core/logging'

import type { WidgetDescriptor } from '../descriptors'
import { useLostPart } from '../WidgetRegistry'

export type Visibility = 'pending' | 'shown' | 'hidden' | 'failed'

const toVisibility = (shouldShow: boolean): Visibility => (shouldShow ? 'shown' : 'hidden')

function handleFailure(error: unknown): Visibility {
  ErrorLogger.trackError(error, { hint: 'A widget could not tell whether it shows' })
  return 'failed'
}

function ask(shouldShow: () => boolean | Promise<boolean>): Visibility | Promise<Visibility> {
  try {
    const answer = shouldShow()
    return typeof answer === 'boolean' ? toVisibility(answer) : answer.then(toVisibility, handleFailure)
  } catch (error) {
    return handleFailure(error)
  }
}

/**
 * A widget is asked whether it shows, and again when something changes that it answered by. One that can't tell
 * doesn't, until somebody asks for what is missing.
 */
export function useVisibility({ shouldShow = true }: WidgetDescriptor): Visibility {
  const [asked, setAsked] = useState(() => (typeof shouldShow === 'function' ? ask(shouldShow) : 'pending'))
  const [answer, setAnswer] = useState<Visibility>(asked instanceof Promise ? 'pending' : asked)

  useEffect(() => {
    // The flag drops a promise that a newer question has replaced, so a slow old answer can't
    // overwrite a later one.
    let isAwaited = true
    void Promise.resolve(asked).then(visibility => isAwaited && setAnswer(visibility))
    return () => void (isAwaited = false)
  }, [asked])
  const isKnownAtOnce = !(asked instanceof Promise)
  useEffect(() => {
    // MobX tracks only what shouldShow reads before it returns, so this follows answers that come
    // at once, not promises.
    if (typeof shouldShow === 'function' && isKnownAtOnce) return reaction(() => ask(shouldShow), setAsked)
  }, [shouldShow, isKnownAtOnce])
  useLostPart(answer === 'failed', () => {
    if (typeof shouldShow === 'function') setAsked(ask(shouldShow))
  })

  return typeof shouldShow === 'boolean' ? toVisibility(shouldShow) : answer
}
