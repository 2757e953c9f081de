const ReactNativeEnvironment = require('@react-native/jest-preset/jest/react-native-env')

const OF_THE_NETWORK = [
  ...['fetch', 'Request', 'Response', 'Headers', 'FormData', 'Blob', 'File', 'URL', 'URLSearchParams'],
  ...['AbortController', 'AbortSignal', 'ReadableStream', 'TextEncoder', 'TextDecoder'],
]

/**
 * The phone's test environment. Live tests find Node's own network classes in it, which liveSetup.js puts in their
 * places. They are no project of their own: each project translates all that it loads anew.
 */
module.exports = class PhoneEnvironment extends ReactNativeEnvironment {
  constructor(config, context) {
    super(config, context)
    if (!context.testPath.includes('.live.test.')) return
    const { File } = require('node:buffer') // no global before Node 20
    this.global.nodeNetwork = Object.fromEntries(
      OF_THE_NETWORK.map(name => [name, globalThis[name] ?? { File }[name]]),
    )
  }
}
