/** The phone below the app's scripts. This runs in the same engine as they do, and before them. */
import { installCounter } from './counter'
import { installExpo } from './expo'
import { expoAnswers } from './expoAnswers'
import { installGlobals } from './globals'
import { hand, obey } from './hand'
import { libraries } from './libraries'
import { getModule, reactNative } from './reactNative'
import { uiManager } from './views'

installGlobals()
installCounter()
installExpo(expoAnswers)
const answers = { ...reactNative, ...libraries }
const find = (name: string) => getModule(name, answers[name])
Object.assign(globalThis, {
  nativeFabricUIManager: { ...uiManager, dispatchCommand: obey },
  __turboModuleProxy: find,
  nativeModuleProxy: new Proxy(
    {},
    { get: (all, name) => (typeof name === 'string' ? find(name) : undefined) },
  ),
  hand,
})
