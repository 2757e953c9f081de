/** What one feature may tell the others. */
export const EventTypes = {
  INBOX_NOTIFICATIONS_READ: 'INBOX_NOTIFICATIONS_READ',
  SURVEY_ANSWERED: 'SURVEY_ANSWERED',
  TIMESHEET_CHANGED: 'TIMESHEET_CHANGED',
} as const

export interface AppEvent {
  type: string
  data: Record<string, unknown>
}

export type EventHandler = (event: AppEvent) => void

const handlersByType = new Map<string, EventHandler[]>()

/** A handler that subscribes twice is called twice. */
export function subscribe(types: string | string[], handler: EventHandler): void {
  for (const type of [types].flat()) {
    handlersByType.set(type, [...(handlersByType.get(type) ?? []), handler])
  }
}

/** Ends the subscriptions of a handler, to one type or to all. */
export function unsubscribe(handler: EventHandler, type?: string): void {
  for (const each of type === undefined ? [...handlersByType.keys()] : [type]) {
    const others = (handlersByType.get(each) ?? []).filter(other => other !== handler)
    if (others.length > 0) handlersByType.set(each, others)
    else handlersByType.delete(each)
  }
}

/**
 * Calls the handlers at once, in the order of their subscription. A list is never changed in place, so those who
 * come or go meanwhile count from the next event on.
 */
export function dispatch({ type, data = {} }: { type: string; data?: Record<string, unknown> }): void {
  const event = { type, data }
  handlersByType.get(type)?.forEach(handler => handler(event))
}
