/*
 * Plays link and app-state events into the native session and checks the ends of a private page:
 * success with the address sent back, dismissal without one, rejection when the tab can't open.
 * setUp has to come first, because each opened page subscribes through the functions it replaces.
 */
import { AppState, Linking } from 'react-native'

import { nativeDevice } from '../nativeDevice'
import { authSession } from '.'

jest.mock('../nativeDevice', () => ({ nativeDevice: { openPrivateTab: jest.fn(), forgetLink: jest.fn() } }))

const PAGE = 'https://sign-in.test/'
const openPage = jest.mocked(nativeDevice!.openPrivateTab)

const openPrivately = () => authSession.withPage(page => page.open(PAGE, { isEphemeral: true }))

/** What Android tells while the page is open, in its order. */
function setUp() {
  const remove = jest.fn()
  const tell: Record<string, (event: never) => void> = {}
  const listen = (name: string, listener: (event: never) => void) => {
    tell[name] = listener
    return { remove }
  }
  jest.spyOn(AppState, 'addEventListener').mockImplementation(listen as never)
  jest.spyOn(Linking, 'addEventListener').mockImplementation(listen as never)
  const events = {
    url: (url: string) => tell.url?.({ url } as never),
    change: (state: string) => tell.change?.(state as never),
  }
  return { ...events, remove }
}

test('a private page ends with what it sends back, or with whoever comes back without it', async () => {
  const { url, change, remove } = setUp()
  const returned = openPrivately()
  // No await is needed before this: the listeners are registered and the native call is made
  // synchronously, so events told from here on are heard.
  expect(openPage).toHaveBeenLastCalledWith(PAGE)
  change('background')
  url('https://elsewhere.test/?code=1')
  url(`${authSession.redirectAddress}?code=2`)
  // The matching link has already settled the promise, so this return can't turn the success into
  // a dismissal.
  change('active')
  expect(await returned).toEqual({ type: 'success', url: `${authSession.redirectAddress}?code=2` })

  const closed = openPrivately()
  change('background')
  change('active')
  expect(await closed).toEqual({ type: 'dismiss' })

  openPage.mockRejectedValueOnce(new Error('No browser'))
  await expect(openPrivately()).rejects.toThrow('No browser')
  // Three pages with two listeners each make 3 × 2 = 6 removals, the page that failed to open
  // included.
  expect(remove).toHaveBeenCalledTimes(6)
})
