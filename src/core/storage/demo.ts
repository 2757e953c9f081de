import type { DemoParams } from '@/core/config'

import {
  getBooleanFromSecureStore,
  getJSONFromSecureStore,
  setBooleanWithSecureStore,
  setJSONWithSecureStore,
} from './primitives'

const FLAG = 'demo.enabled'
const PARAMS = 'demo.params'

/** Demo mode decides the namespace of everything else, so its own state always lies in the default one. */
const ALWAYS_DEFAULT = {}

export const getDemoFlag = () => getBooleanFromSecureStore(FLAG, ALWAYS_DEFAULT)

export const setDemoFlag = (isEnabled: boolean) => setBooleanWithSecureStore(FLAG, isEnabled, ALWAYS_DEFAULT)

export const getDemoParams = () => getJSONFromSecureStore<DemoParams>(PARAMS, ALWAYS_DEFAULT)

export const setDemoParams = (params: DemoParams) => setJSONWithSecureStore(PARAMS, params, ALWAYS_DEFAULT)
