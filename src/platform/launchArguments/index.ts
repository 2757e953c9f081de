/*
 * Asks the native module for the arguments; without it there are none.
 */
import { nativeDevice } from '../nativeDevice'
import type { ReadLaunchArguments } from './types'

export const readLaunchArguments: ReadLaunchArguments = () => nativeDevice?.readLaunchArguments() ?? {}
