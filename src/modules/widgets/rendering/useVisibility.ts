import { useEffect, useState } from 'react'

import { ErrorLogger } from '@/core/logging'

import type { WidgetDescriptor } from '../descriptors'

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

/** A widget is asked once whether it shows. One that can't tell doesn't. */
export function useVisibility({ shouldShow = true }: WidgetDescriptor): Visibility {
  const [asked] = useState(() => (typeof shouldShow === 'function' ? ask(shouldShow) : undefined))
  const [answer, setAnswer] = useState<Visibility>(typeof asked === 'string' ? asked : 'pending')

  useEffect(() => {
    if (asked instanceof Promise) void asked.then(setAnswer)
  }, [asked])

  return typeof shouldShow === 'boolean' ? toVisibility(shouldShow) : answer
}
