import type { ReadLaunchArguments } from './types'

declare global {
  /** Set by a test runner before the page's scripts run; nothing in an address can set it. */
  var __launchArguments: Record<string, string> | undefined
}

export const readLaunchArguments: ReadLaunchArguments = () => globalThis.__launchArguments ?? {}
