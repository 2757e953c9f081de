/** Hands what happens to whoever listens at that moment. */
export function createEmitter<Event = void>() {
  const listeners = new Set<{ call: (event: Event) => void }>()
  return {
    emit: (event: Event) => [...listeners].forEach(listener => listener.call(event)),
    /** The result ends the listening. */
    addListener(call: (event: Event) => void) {
      const listener = { call }
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },
  }
}
