/*
 * Plays an evening and the following morning against a real client whose link answers from a table
 * and notes each question. Fake timers set the day, and a captured listener stands for the return
 * to the app. The questions noted in each phase show what came from the cache and what went to the
 * server.
 */
import { ApolloClient, ApolloLink, gql } from '@apollo/client'
import { AppState } from 'react-native'
import { of } from 'rxjs'

import { refreshAfterNight } from './afterNight'
import { setupCache } from './cache'
import { BootstrapDocument } from './generated/operations/Bootstrap'
import { bootstrapAnswer } from './testing/bootstrapAnswer'

// Without an offset this is local time, as is the day that the code under test compares.
jest.useFakeTimers({ now: new Date('2026-03-02T18:00') })

/**
 * Answers that carry the day show whether a reader got an old or a new one.
 */
const answers: Record<string, (day: string) => Record<string, unknown>> = {
  Bootstrap: () => ({ ...bootstrapAnswer }),
  Due: day => ({ tasks: { __typename: 'tasks', due: `due on ${day}` } }),
  Setting: () => ({
    attendance: {
      __typename: 'attendance',
      employeesSetting: { __typename: 'AttendanceEmployeesSetting', id: 3, geofencing: true },
    },
  }),
  News: day => ({ posts: { __typename: 'posts', news: `news of ${day}` } }),
}

const due = { query: gql('query Due { tasks { due } }') }
const news = { query: gql('query News { posts { news } }') }
const setting = {
  query: gql('query Setting($id: Int!) { attendance { employeesSetting(id: $id) { id geofencing } } }'),
  variables: { id: 3 },
}

test('the next morning, what is on screen stays and is asked again; the rest is asked when it is used', async () => {
  const asked: string[] = []
  const link = new ApolloLink(({ operationName = '' }) => {
    asked.push(operationName)
    return of({ data: answers[operationName]?.(new Date().toDateString()) })
  })
  const client = new ApolloClient({ cache: setupCache(), link })
  let wake = (_state: 'active') => {}
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_type, listener) => {
    // Kept so that the test itself can bring the app back.
    wake = listener
    return { remove: () => {} }
  })
  refreshAfterNight(client)

  const shown: unknown[] = []
  // Stays subscribed and thus counts as on screen, unlike the single queries below.
  client.watchQuery({ ...due, notifyOnNetworkStatusChange: false }).subscribe(({ data }) => shown.push(data))
  await client.query({ query: BootstrapDocument })
  await client.query(news)
  await client.query(setting)

  // Still the same day, so nothing is dropped and the second News comes from the cache.
  wake('active')
  await client.query(news)
  // splice also empties the list, so each phase counts from zero.
  expect(asked.splice(0)).toEqual(['Due', 'Bootstrap', 'News', 'Setting'])

  jest.setSystemTime(new Date('2026-03-03T08:00'))
  wake('active')
  expect(client.readQuery({ query: BootstrapDocument })).toEqual(bootstrapAnswer)
  // This answer was not among those kept, but its record was, and the cache finds it by id.
  expect(client.readQuery(setting)).toMatchObject({ attendance: { employeesSetting: { geofencing: true } } })
  await jest.runOnlyPendingTimersAsync()
  expect(asked.splice(0)).toEqual(['Due'])
  // Two values and no empty one between them: the old answer stayed until the new one came.
  expect(shown.map(data => JSON.stringify(data))).toEqual([
    expect.stringContaining('due on Mon Mar 02'),
    expect.stringContaining('due on Tue Mar 03'),
  ])

  await client.query(news)
  await client.query(news)
  // The first use asked the server, the second found that answer in the cache.
  expect(asked).toEqual(['News'])
})
