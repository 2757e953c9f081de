/* global jest */
// The phone's mocks replace fetch by one that sends nothing; live tests get Node's own back.
if (global.nodeNetwork) {
  for (const [name, value] of Object.entries(global.nodeNetwork)) {
    Object.defineProperty(global, name, { value, configurable: true, writable: true })
  }
  jest.mock('expo/fetch', () => ({ fetch: (...args) => global.nodeNetwork.fetch(...args) }))
}
