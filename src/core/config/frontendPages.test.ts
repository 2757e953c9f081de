/*
 * Checks that paths become front end addresses, and are read back from them, only while they stay
 * under its root.
 */
import { readFrontendAddress, toFrontendAddress } from '.'

const mockEnv = { frontendEndpoint: 'https://app.quorvelle.test/web' as string | null }
jest.mock('./env', () => ({ env: () => mockEnv }))

// `new URL` resolves ".." and its encoded form alike: "/web/%2e%2e/platform/sessions" becomes
// "/platform/sessions", which no longer begins with "/web/".
test.each([
  ['/goals/7?tab=open', 'https://app.quorvelle.test/web/goals/7?tab=open'],
  ['goals', 'https://app.quorvelle.test/web/goals'],
  ['//elsewhere.test/goals', 'https://app.quorvelle.test/web/elsewhere.test/goals'],
  ['/goals/../../platform/sessions', undefined],
  ['/%2e%2e/platform/sessions', undefined],
])('%s stays within the web front end', (path, address) => {
  expect(toFrontendAddress(path)).toBe(address)
})

test('only the front end’s own addresses are read, without the path under which it lies', () => {
  expect(readFrontendAddress('https://app.quorvelle.test/web/done?x=1#end')).toEqual({
    path: '/done',
    query: '?x=1',
  })
  for (const address of [
    'https://app.quorvelle.test.example/web/done',
    'https://app.quorvelle.test/webinar',
    '',
  ])
    expect(readFrontendAddress(address)).toBeUndefined()
  // Without a front end the root is a bare "/", which `new URL` refuses. The change stays in
  // `mockEnv`, so a test added below would see it.
  mockEnv.frontendEndpoint = null
  expect(toFrontendAddress('/goals')).toBeUndefined()
})
