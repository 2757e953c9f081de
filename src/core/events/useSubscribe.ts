import { useEffect } from 'react'

import { subscribe, unsubscribe, type EventHandler } from './eventBus'

/** Calls the handler for these events as long as the screen is open. */
export function useSubscribe(types: string | string[], handler: EventHandler): void {
  useEffect(() => {
    // Of its own, or closing one screen would end the subscription of another that shares the handler.
    const ownHandler: EventHandler = event => handler(event)
    subscribe(types, ownHandler)
    return () => unsubscribe(ownHandler)
  }, [types, handler])
}
