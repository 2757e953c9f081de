import type { HardwareBack } from '../types'

type Listener = Parameters<HardwareBack['addListener']>[0]

const listeners: Listener[] = []

/**
 * A back button that a test can press. It takes the place of the phone's own by
 * `jest.mock('@/platform/hardwareBack', () => jest.requireActual('@/platform/hardwareBack/testing'))`.
 */
export const hardwareBack = {
  /** The newest first. */
  listeners,
  addListener(listener: Listener) {
    listeners.unshift(listener)
    return () => void listeners.splice(listeners.indexOf(listener), 1)
  },
  /** Answers whether anybody has taken it. */
  press: () => listeners.some(listener => listener()),
}
