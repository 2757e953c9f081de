/*
 * Renders the toast provider around small probe components and moves a fake clock, to pin down how
 * long a toast stays, which one goes first and who gets to see it. The probes keep the functions
 * that the hooks return, so that a test can call them from outside, also long after the drawing
 * they came from. Most waits sit just before or after a limit: a short message stays 4000 ms,
 * counts as read after half of that, and then fades for 500 ms.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'

import { networkErrorStore } from '@/core/network'
import { type AppStateName, appState } from '@/platform/appState'

import { ToastProvider, useRevocableToast, useToastForAnybody } from './ToastProvider'
import { useFailureToast } from './useFailureToast'

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
)

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

/**
 * The clock moves inside act, so that the state set by the timers is drawn before the next
 * expectation.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds))

/**
 * Hands back a function that shows a toast and, once it is drawn, returns the one that takes it
 * back. Screen stores the hook's function anew at each drawing, so the call goes to the current
 * one.
 */
async function renderToasts() {
  let showToast: ReturnType<typeof useRevocableToast> = () => () => {}
  const Screen = () => {
    showToast = useRevocableToast()
    return null
  }
  await render(
    <ToastProvider>
      <Screen />
    </ToastProvider>,
  )
  return async (...toast: Parameters<typeof showToast>) => {
    let takeBack = () => {}
    await act(async () => void (takeBack = showToast(...toast)))
    return takeBack
  }
}

test('a toast that is taken back stays away, and takes no other one with it', async () => {
  const showToast = await renderToasts()
  const takeBack = await showToast('No connection', 'error')
  await act(async () => takeBack())
  expect(screen.queryByRole('alert')).toBeNull()
  // Longer than the 4000 ms after which the timer of the removed toast would have begun to fade
  // it.
  await pass(4100)
  expect(screen.queryByRole('alert')).toBeNull()

  await showToast('Saved')
  // Taking back compares the toast object itself, so a second call for the first toast finds
  // nothing to remove and leaves "Saved" alone.
  await act(async () => takeBack())
  expect(screen.getByText('Saved')).toBeOnTheScreen()
})

test('a toast that replaces another has its own full time', async () => {
  const showToast = await renderToasts()
  await showToast('Saved')
  await pass(1000)
  await showToast('No connection', 'error')
  expect(screen.queryByText('Saved')).toBeNull()
  expect(screen.getByRole('alert')).toHaveStyle({ backgroundColor: '#E51943' })

  // 3900 ms after its own start, though 4900 ms after that of "Saved", the error still shows.
  // Another 700 ms makes 4600, past the 4000 to read and the 500 to fade.
  await pass(3900)
  expect(screen.getByText('No connection')).toBeOnTheScreen()
  await pass(700)
  expect(screen.queryByText('No connection')).toBeNull()
})

test('a toast stays until people have read it', async () => {
  const showToast = await renderToasts()
  // 77 letters give 1000 + 77 / 15 * 1000, about 6133 ms, which is more than the minimum of 4000.
  // With the fade it is gone after some 6633 ms: still there at 6000, no longer at 7000.
  await showToast('Something that you have just changed is not saved yet. Try again in a moment.')
  await pass(6000)
  expect(screen.getByRole('alert')).toBeOnTheScreen()
  await pass(1000)
  expect(screen.queryByRole('alert')).toBeNull()
})

test('a toast that comes in the moment in which the last one has faded is shown', async () => {
  const showToast = await renderToasts()
  await showToast('Saved')
  await pass(4000)
  // The outer act holds back the drawing until the new toast has been added and the old one's fade
  // has ended. The end of the fade removes only its own toast, so the new one must survive it.
  await act(async () => {
    await showToast('No connection', 'error') // drawn once both have happened
    jest.advanceTimersByTime(500)
  })
  expect(screen.getByText('No connection')).toBeOnTheScreen()
})

test('while people are told that the line is gone, a toast waits, and then has its full time', async () => {
  const setConnected = (isConnected: boolean) =>
    act(async () => networkErrorStore().setConnected(isConnected))
  const showToast = await renderToasts()
  await showToast('Saved')
  await pass(3000)
  await setConnected(false)
  // The notice unmounts the toast and thereby clears its timers, but it stays in the provider's
  // list. However long the notice lasts, the toast is mounted anew afterwards, and the 3000 ms
  // from before don't count.
  await pass(60_000)
  expect(screen.queryByText('Saved')).toBeNull()
  await setConnected(true)
  await pass(3900)
  expect(screen.getByText('Saved')).toBeOnTheScreen()
  await pass(700)
  expect(screen.queryByText('Saved')).toBeNull()
})

test('what comes to nothing while the app is put away is told when people are back, but nothing that they have read', async () => {
  let state: AppStateName = 'active'
  const listeners = new Set<(state: AppStateName) => void>()
  // The spies have to be in place before the provider is rendered, since it subscribes to the app
  // state when it mounts.
  jest.spyOn(appState, 'getCurrent').mockImplementation(() => state)
  jest.spyOn(appState, 'onChange').mockImplementation(listener => {
    listeners.add(listener)
    return () => listeners.delete(listener)
  })
  const turnTo = (next: AppStateName) =>
    act(async () => {
      state = next
      // Runs over a copy, because a listener may cause others to be added or removed while the
      // loop is still going.
      for (const listener of [...listeners]) listener(next)
    })
  const showToast = await renderToasts()
  await turnTo('background')
  await showToast('Saved')
  await showToast('The shift runs on', 'error')
  // "Saved" was dropped when the error came, as only failures are kept when something new is told.
  // The list is now the error followed by "Uploaded".
  await showToast('Uploaded')
  await pass(11_000)
  expect(screen.queryByRole('alert')).toBeNull() // or it would be read out behind another app, and never again
  await turnTo('active')
  expect(screen.getByText('The shift runs on')).toBeOnTheScreen()

  await pass(1000)
  await turnTo('background')
  await pass(60_000)
  await turnTo('active')
  // The error was seen for only 1000 ms before, so it starts again: at 1900 ms it isn't yet read,
  // at 2100 it is, and makes way for "Uploaded", which is waiting.
  await pass(1900)
  expect(screen.getByText('The shift runs on')).toBeOnTheScreen()
  await pass(200)
  expect(screen.getByText('Uploaded')).toBeOnTheScreen()
  // Past the 2000 ms after which "Uploaded" counts as read, but short of its fade: it is the
  // change of the app state that removes it.
  await pass(3800)
  await turnTo('background')
  await turnTo('active')
  expect(screen.queryByRole('alert')).toBeNull()

  await showToast('The shift runs on', 'error')
  await pass(2100)
  await turnTo('background') // after a second press
  await showToast('Clocked out')
  await turnTo('active')
  expect(screen.getByText('Clocked out')).toBeOnTheScreen()
  jest.restoreAllMocks()
})

test('people read first what has failed, and then what has not; nothing waits for what they have read', async () => {
  const showToast = await renderToasts()
  await showToast('The size is no number', 'error')
  await showToast('The receipt is not saved', 'error')
  await pass(300)
  await showToast('Uploaded')
  // 1800 ms in all, just under the half time of the first error. With the next 300 it is read and
  // the second error follows, which in turn gives way to "Uploaded" after its own 2000 ms.
  await pass(1500)
  expect(screen.getByText('The size is no number')).toBeOnTheScreen()
  await pass(300)
  expect(screen.getByText('The receipt is not saved')).toBeOnTheScreen()
  await pass(2000)
  expect(screen.getByText('Uploaded')).toBeOnTheScreen()
  await pass(3800)
  expect(screen.getByText('Uploaded')).toBeOnTheScreen()

  await showToast('The receipt is not saved', 'error')
  // With nothing behind it, an error that has been read stays up. As soon as "Saved" joins the
  // list, it leaves at once.
  await pass(2100)
  await showToast('Saved') // by a second press
  expect(screen.getByText('Saved')).toBeOnTheScreen()
})

test('a toast that was swiped away stays away, also after a notice', async () => {
  const showToast = await renderToasts()
  await showToast('Saved')
  // A touch as the pan responder keeps it. The position also serves as the time stamp, so that the
  // move counts as newer than the grant.
  const fingerAt = (currentPageX: number) => ({
    touchHistory: {
      touchBank: [{ touchActive: true, previousPageX: 0, currentPageX, currentTimeStamp: currentPageX }],
      indexOfSingleActiveTouch: 0,
      numberActiveTouches: 1,
      mostRecentTimeStamp: currentPageX,
    },
  })
  const toast = screen.getByRole('alert')
  await fireEvent(toast, 'responderGrant', fingerAt(0))
  await fireEvent(toast, 'responderMove', fingerAt(300))
  await fireEvent(toast, 'responderRelease', fingerAt(300))
  // Time for the swipe to finish, but less than the 4000 ms after which the toast would fade by
  // itself. The notice then comes and goes, since a toast still held in the list would be mounted
  // anew and show up again.
  await pass(2000)
  await act(async () => networkErrorStore().setConnected(false))
  await act(async () => networkErrorStore().setConnected(true))
  expect(screen.queryByText('Saved')).toBeNull()
})

test('whoever is there by now is told nothing that was begun for somebody else', async () => {
  const tellers: ReturnType<typeof useRevocableToast>[] = []
  let tellAnybody: ReturnType<typeof useToastForAnybody> | undefined
  const Screen = () => {
    tellers.push(useRevocableToast())
    tellAnybody = useToastForAnybody()
    return null
  }
  const draw = (audience?: string) => (
    <ToastProvider audience={audience}>
      <Screen />
    </ToastProvider>
  )
  const { rerender } = await render(draw('Ada'))
  await rerender(draw())
  await rerender(draw('Ada'))
  // The first function belongs to an audience that has since changed twice. That it is "Ada" again
  // doesn't help: each change makes a new function, and only the latest one tells anything.
  await act(async () => void tellers[0]?.('Saved'))
  expect(screen.queryByText('Saved')).toBeNull()
  await act(async () => void tellers.at(-1)?.('Welcome'))
  expect(screen.getByText('Welcome')).toBeOnTheScreen()

  // What the last person's press came to stays while nobody is there, and no longer.
  await rerender(draw())
  expect(screen.getByText('Welcome')).toBeOnTheScreen()
  await rerender(draw('Bob'))
  expect(screen.queryByText('Welcome')).toBeNull()
  // Taken while Bob is there and called after he has gone. Unlike the functions above, this one
  // isn't bound to an audience, so it still works; the toast itself goes once Ada is there.
  const tellWhoeverIsThere = tellAnybody
  await rerender(draw())
  await act(async () => tellWhoeverIsThere?.('The app could not start'))
  expect(screen.getByText('The app could not start')).toBeOnTheScreen()
  await rerender(draw('Ada'))
  expect(screen.queryByText('The app could not start')).toBeNull()
})

test('a new try takes back what its own form has told of the last one', async () => {
  const forms: ReturnType<typeof useFailureToast>[] = []
  const Form = () => {
    forms.push(useFailureToast())
    return null
  }
  await render(
    <ToastProvider>
      <Form />
      <Form />
    </ToastProvider>,
  )
  // The first two entries are those of the two forms, in the order in which they are drawn. Each
  // takes back only its own toast, so the other form's call leaves the alert standing.
  const [one, other] = forms
  await act(async () => one?.('The receipt is not saved'))
  await act(async () => other?.takeBack())
  expect(screen.getByRole('alert')).toBeOnTheScreen()
  await act(async () => one?.takeBack())
  expect(screen.queryByRole('alert')).toBeNull()
})
