export { dispatch, EventTypes, subscribe, unsubscribe } from './eventBus'
export { useSubscribe } from './useSubscribe'
