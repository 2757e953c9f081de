/*
 * Runs the home screen through an evening, the next morning and the evening after it, with fake
 * timers and hand-made changes of the app's state. What is read back is the header's greeting and
 * date, and the visits that were logged.
 */
import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client'
import { ApolloProvider } from '@apollo/client/react'
import { act, render, screen } from '@testing-library/react-native'

import { log } from '@/core/analytics'
import { setupI18n } from '@/core/i18n'
import { Providers } from '@/orlim/catalogue/Providers'
import { type AppStateName, appState } from '@/platform/appState'

import { Home } from './Home'

jest.mock('@/core/analytics', () => ({ ...jest.requireActual('@/core/analytics'), log: jest.fn() }))
// One widget that renders nothing is enough to appear in the log by its name and group.
jest.mock('@/modules/time_tracking', () => ({
  timeTrackingWidgetModule: {
    name: 'timetracking',
    widgets: [{ name: 'ClockIn', group: 'Today', categories: ['home'], component: () => null }],
  },
}))

/**
 * The empty link completes without a result, so no query reaches a network.
 */
const client = new ApolloClient({ cache: new InMemoryCache(), link: ApolloLink.empty() })
const wait = (milliseconds: number) => act(async () => jest.advanceTimersByTimeAsync(milliseconds))
const visits = () => jest.mocked(log).mock.calls.filter(([name]) => /Home$/.test(String(name)))

test('who comes back the next morning finds that day, and each visit is told with what it showed', async () => {
  jest.useFakeTimers({ now: new Date('2026-12-05T20:00') })
  await setupI18n('en')
  const listeners = new Set<(state: AppStateName) => void>()
  // Keeps the listeners, so that turn can tell them of a state as the phone would.
  jest.spyOn(appState, 'onChange').mockImplementation(listener => {
    listeners.add(listener)
    return () => listeners.delete(listener)
  })
  const turn = (state: AppStateName) => act(async () => listeners.forEach(listener => listener(state)))

  await render(
    <ApolloProvider client={client}>
      <Providers firstLevel>
        <Home />
      </Providers>
    </ApolloProvider>,
  )
  // The greeting is worked out asynchronously and isn't there on the first render.
  await wait(1000)
  screen.getByText(/^Good evening/)
  screen.getByText('Today, December 05')

  await turn('background')
  await wait(1000)
  expect(visits()).toEqual([
    ['Go to Home', undefined],
    [
      'Leave Home',
      {
        widgets: expect.arrayContaining(['Today', 'TodayCarousel', 'ClockIn']),
        viewed_widgets: [],
        empty_widgets: [],
        loading_time: expect.any(Number),
      },
    ],
  ])

  // The clock has to move first, since the date is read when the listeners hear "active".
  jest.setSystemTime(new Date('2026-12-06T07:00'))
  await turn('active')
  await wait(1000)
  screen.getByText(/^Good morning/)
  screen.getByText('Today, December 06')
  // Skips the two entries of the first visit.
  expect(visits().slice(2)).toEqual([['Go to Home', undefined]])

  // No "background" comes before this one: "active" alone renews the greeting.
  jest.setSystemTime(new Date('2026-12-06T20:00'))
  await turn('active')
  await wait(1000)
  screen.getByText(/^Good evening/)
})
