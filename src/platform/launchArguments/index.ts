import { nativeDevice } from '../nativeDevice'
import type { ReadLaunchArguments } from './types'

export const readLaunchArguments = (() =>
  nativeDevice?.readLaunchArguments() ?? {}) satisfies ReadLaunchArguments
