/*
 * Plays losses of the line and changes of the app's state through one subscription, and collects
 * what the listener hears. Each expectation goes on from the state that the one before has left.
 */
import { type AppStateName, appState } from '@/platform/appState'

import { networkErrorStore } from './networkErrorStore'
import { onNoticeEnd } from './noticeStore'

test('the end of a notice is told once, and to whoever is behind another app when they come back', () => {
  let state: AppStateName = 'active'
  let changeState = (_state: AppStateName) => {}
  jest.spyOn(appState, 'getCurrent').mockImplementation(() => state)
  jest.spyOn(appState, 'onChange').mockImplementation(listener => {
    changeState = next => listener((state = next))
    return () => {}
  })
  const told = jest.fn()
  const stop = onNoticeEnd(told)
  const pass = (...steps: (boolean | AppStateName)[]) => {
    told.mockClear()
    for (const step of steps) {
      if (typeof step === 'boolean') networkErrorStore().setConnected(step)
      else changeState(step)
    }
    return told.mock.calls.flat()
  }

  expect(pass(false, true, 'background', 'active')).toEqual([false])
  expect(pass(false, 'background', true)).toEqual([])
  expect(pass('active', 'background', 'active')).toEqual([true])
  // The second loss, still in the background, withdraws the end that was not yet told. Coming back
  // therefore tells nothing, and the last end is told at once, as `false`.
  expect(pass(false, 'background', true, false, 'active', true)).toEqual([false])
  stop()
})
