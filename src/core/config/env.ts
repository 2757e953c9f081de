import { LogBox } from 'react-native'

import { buildSettings } from '@/platform/buildSettings'

import { demoState } from './demoState'
import { environments, type EnvironmentConfig, type EnvironmentKey } from './environments'
import { LaunchArguments } from './launchArguments'

const isEnvironmentKey = (name: string | undefined): name is EnvironmentKey =>
  name !== undefined && Object.hasOwn(environments, name)

function namedEnvironment(): EnvironmentKey | undefined {
  const name = buildSettings.APP_ENV || process.env.APP_ENV || undefined
  if (name === undefined || isEnvironmentKey(name)) return name
  throw new Error(`APP_ENV is "${name}"; it must be one of ${Object.keys(environments).join(', ')}`)
}

/** The environment that the build was made for, when it names one. */
export const APP_ENV = namedEnvironment()

/** The environment that this build is in, whether or not demo mode has it speak to another platform. */
export function buildEnv(): EnvironmentConfig {
  if (APP_ENV) return environments[APP_ENV]
  if (LaunchArguments.value().e2e) {
    LogBox.ignoreAllLogs() // the warning overlay would cover what the test runner presses
    return environments.e2e
  }
  return __DEV__ ? environments.dev : environments.prod
}

/** The active environment. Ask anew each time: demo mode changes the answer while the app runs. */
export const env = (): EnvironmentConfig =>
  demoState.enabled ? { ...environments.demo, ...demoState.demoParams } : buildEnv()
