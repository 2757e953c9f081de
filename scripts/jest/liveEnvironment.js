const ReactNativeEnvironment = require('@react-native/jest-preset/jest/react-native-env')

const OF_THE_NETWORK = [
  ...['fetch', 'Request', 'Response', 'Headers', 'FormData', 'Blob', 'File', 'URL', 'URLSearchParams'],
  ...['AbortController', 'AbortSignal', 'ReadableStream', 'TextEncoder', 'TextDecoder'],
]

/** The phone's test environment, with Node's own network classes kept aside for liveSetup.js. */
module.exports = class LiveEnvironment extends ReactNativeEnvironment {
  constructor(config, context) {
    super(config, context)
    const { File } = require('node:buffer') // no global before Node 20
    this.global.nodeNetwork = Object.fromEntries(
      OF_THE_NETWORK.map(name => [name, globalThis[name] ?? { File }[name]]),
    )
  }
}
