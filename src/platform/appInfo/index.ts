/*
 * Reads the installed build's version and the kind of device once, on load.
 */
import * as Application from 'expo-application'
import { isDevice } from 'expo-device'

import type { AppInfo } from './types'

export const appInfo: AppInfo = {
  version: Application.nativeApplicationVersion,
  buildVersion: Application.nativeBuildVersion,
  isPhysicalDevice: isDevice,
}
