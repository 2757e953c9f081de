import { requireOptionalNativeModule } from 'expo'

import type { ReadLaunchArguments } from './types'

interface LaunchArgumentsModule {
  read(): Record<string, string>
}

/** Our own small native module: `modules/launch-arguments`. */
const native = requireOptionalNativeModule<LaunchArgumentsModule>('LaunchArguments')

export const readLaunchArguments = (() => native?.read() ?? {}) satisfies ReadLaunchArguments
