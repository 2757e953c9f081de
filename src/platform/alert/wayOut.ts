import type { AlertButton } from './types'

type Buttons = readonly AlertButton[] | undefined

/** A question can be cancelled. What people are only told has no such button, and waits until they have read it. */
export const isQuestion = (buttons: Buttons) => !!buttons?.some(({ style }) => style === 'cancel')

/** Ends a question that nobody has answered: whoever waits for it hears that it was cancelled. */
export function endUnanswered(buttons: Buttons): void {
  const cancel = buttons?.find(({ style }) => style === 'cancel')
  if (!cancel?.isChoice) cancel?.onPress?.()
}
