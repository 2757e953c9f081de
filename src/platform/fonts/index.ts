import type { Fonts } from './types'

export const fonts = {
  /** Nothing to do: the files are part of the installed app (see the expo-font plugin in app.config.ts). */
  register: () => {},
  withFallback: family => family,
} satisfies Fonts
