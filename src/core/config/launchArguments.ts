import { readLaunchArguments } from '@/platform/launchArguments'

let parsed: Record<string, unknown> | undefined

function parse(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}

/** The arguments that a test runner started the app with; a value that is not JSON stays text. */
export const LaunchArguments = {
  value(): Record<string, unknown> {
    parsed ??= Object.fromEntries(
      Object.entries(readLaunchArguments()).map(([name, value]) => [name, parse(value)]),
    )
    return parsed
  },
}
