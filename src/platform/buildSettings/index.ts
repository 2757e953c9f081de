import Constants from 'expo-constants'

import type { settings } from '~/app.config'

/** Each is absent when the build was made without it. */
type BuildSettings = Partial<Record<keyof typeof settings, string>>

/** The settings that the build was made with; the app's config explains each one. */
export const buildSettings: BuildSettings = Constants.expoConfig?.extra ?? {}
