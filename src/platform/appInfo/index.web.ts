import Constants from 'expo-constants'

import type { AppInfo } from './types'

export const appInfo: AppInfo = {
  version: Constants.expoConfig?.version ?? null,
  buildVersion: null,
  isPhysicalDevice: true, // the device that the browser pretends to be
}
