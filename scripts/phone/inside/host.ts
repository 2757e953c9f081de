import type { NativeFunctions } from '../nativeFunctions'
import type { Answer, Question } from '../internet'
import type { Memory } from '../memory'

/** What the stand-in gets from Node: the rest of the world, as far as a phone's system knows it. */
export interface Host {
  functions: NativeFunctions
  /** The app's config, as it lies inside the package on a phone. */
  config: string
  /** What outlives the app. */
  memory: Memory
  /** The link that the app was started with. */
  link: string | null
  now: () => number
  startTimer: (action: () => void, delay: number, isRepeated?: boolean) => number
  stopTimer: (id: number) => void
  ask: (question: Question) => Promise<Answer>
  readCookies: (address: string) => string
  keepCookie: (address: string, text: string) => void
  toText: (bytes: Uint8Array) => string
  toBytes: (text: string) => Uint8Array
  /** Whether the line of the app that is running goes on with a call of that function. */
  isCalledHere: (name: string, stack: string) => boolean
  log: (text: string) => void
  /** Something that must not happen on a phone. */
  fail: (what: string, error?: unknown) => void
}

export const { host } = globalThis as unknown as { host: Host }

export type Action = (...args: any[]) => unknown

/** What the system calls by itself: nobody else would notice that it throws. */
export function guard(what: string, action: () => unknown) {
  try {
    return action()
  } catch (error) {
    return host.fail(what, error)
  }
}

export const later = (action: () => unknown, delay = 0) =>
  host.startTimer(() => guard('a timer', action), delay)

export const wait = (milliseconds: number) =>
  new Promise<void>(resolve => host.startTimer(resolve, milliseconds))

/** Node's bytes belong to another world, in which the app's `instanceof` finds nothing. */
export const ownBytes = (bytes: Uint8Array) => {
  const own = new Uint8Array(bytes.length)
  own.set(bytes)
  return own
}

/**
 * A native module: it has these functions and no others. Whoever calls one that isn't there is told on, even where the app
 * catches the exception. Looking whether it is there is allowed.
 */
export const createModule = <Module extends object>(name: string, module: Module): Module =>
  new Proxy(module, {
    get(target, key, receiver) {
      if (typeof key === 'string' && !(key in target)) {
        const { stack = '' } = new Error(`The phone's libraries have no ${name}.${key}()`)
        if (host.isCalledHere(key, stack)) host.fail('A call of a native function that is missing', { stack })
      }
      return Reflect.get(target, key, receiver)
    },
  })
