import { ApolloLink } from '@apollo/client'
import { act, renderHook, screen } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'
import { of, throwError } from 'rxjs'

import { resetAllSingletonCollections } from '@/core/state'
import { graphqlClient, GraphQLProvider } from '@/data/graphql'
import { BootstrapDocument } from '@/data/graphql/generated/operations/Bootstrap'
import { bootstrapAnswer } from '@/data/graphql/testing/bootstrapAnswer'
import { ToastProvider } from '@/orlim/organisms/ToastProvider'

import { EditRequestModel, editRequestStore, useCreateEditTimesheetRequest } from './'
import { useDeleteEditTimesheetRequest } from './editRequestMutations'

afterEach(resetAllSingletonCollections)

const wrapper = ({ children }: PropsWithChildren) => (
  <GraphQLProvider>
    <ToastProvider>{children}</ToastProvider>
  </GraphQLProvider>
)

const wish = { attendanceShiftId: 5, date: '2026-05-21', employeeId: 1, requestType: 'update_shift' } as const

/** What waits for a manager, by the times that were asked for. It takes no request for 8 o'clock. */
function keepRequests() {
  const waiting: { id: number; clockIn: string }[] = []
  const line = { isLost: false, losesNew: false, makesNone: false, bringsNone: false }
  let lastId = 0
  const payloads = {
    CreateAttendanceEditTimesheetRequest({ clockIn }: { clockIn: string }) {
      if (line.losesNew) {
        line.losesNew = false
        throw new TypeError('The line is lost')
      }
      if (line.makesNone) {
        line.makesNone = false
        return { errors: [] }
      }
      if (clockIn === '08:00')
        return { errors: [{ __typename: 'SimpleError', type: 'x', message: 'Overlaps' }] }
      const editTimesheetRequest = {
        __typename: 'AttendanceEditTimesheetRequest',
        approved: null,
        clockOut: null,
        locationType: null,
        observations: null,
        reason: null,
        timeSettingsBreakConfigurationId: null,
        workable: null,
        ...wish,
        clockIn,
        id: ++lastId,
      }
      waiting.push(editTimesheetRequest)
      return { editTimesheetRequest, errors: [] }
    },
    DeleteEditTimesheetRequest({ id }: { id: number }) {
      const place = waiting.findIndex(request => request.id === id)
      if (place < 0) return { errors: [{ __typename: 'SimpleError', type: 'x', message: 'No such request' }] }
      const [editTimesheetRequest] = waiting.splice(place, 1)
      return { editTimesheetRequest, errors: [] }
    },
  }
  graphqlClient.setLink(
    new ApolloLink(({ operationName = '', variables }) => {
      const change = Object.entries(payloads).find(([name]) => name === operationName)?.[1]
      const payload = change?.(variables as { id: number; clockIn: string })
      if (line.isLost) return throwError(() => new TypeError('The line is lost'))
      if (!payload) {
        const editTimesheetRequestsConnection = { __typename: 'Requests', nodes: [...waiting] }
        return of({ data: { attendance: { __typename: 'attendance', editTimesheetRequestsConnection } } })
      }
      const field = `${operationName.startsWith('Create') ? 'create' : 'delete'}AttendanceEditTimesheetRequest`
      const answer = { __typename: 'Payload', editTimesheetRequest: null, ...payload }
      if (line.bringsNone) answer.editTimesheetRequest = null
      return of({ data: { attendanceMutations: { __typename: 'attendanceMutations', [field]: answer } } })
    }),
  )
  return { line, times: () => waiting.map(({ clockIn }) => clockIn) }
}

async function open() {
  graphqlClient.writeQuery({ query: BootstrapDocument, data: bootstrapAnswer })
  const requests = keepRequests()
  const { result } = await renderHook(
    () => ({ ...useCreateEditTimesheetRequest(), ...useDeleteEditTimesheetRequest() }),
    { wrapper },
  )
  const ask = (clockIn: string) => act(() => result.current.createEditRequest({}, { ...wish, clockIn }))
  return { ...requests, result, ask }
}

test('a request gives way only to one that the platform takes', async () => {
  const { line, times, ask } = await open()

  line.isLost = true
  expect(await ask('09:00')).toBe(false)
  line.isLost = false
  expect(await ask('08:00')).toBe(false)
  expect(screen.getByText('Overlaps')).toBeOnTheScreen()
  expect(times()).toEqual(['09:00'])
  expect(await ask('08:30')).toBe(true)
  expect(times()).toEqual(['08:30'])
})

test('a request counts as made only where it is there, whatever the answer lacks', async () => {
  const { line, times, ask } = await open()

  line.isLost = true
  expect(await ask('09:00')).toBe(false)
  line.isLost = false
  line.makesNone = true
  expect(await ask('09:30')).toBe(false)
  expect(times()).toEqual(['09:00'])
  line.bringsNone = true
  expect(await ask('10:00')).toBe(true)
  expect(times()).toEqual(['10:00'])
})

test('a request that can’t be moved to another day stands as before, and its form knows it', async () => {
  const { line, times, ask, result } = await open()
  await ask('20:00')
  const draft = new EditRequestModel({ ...wish, id: 1, clockIn: '20:00' })
  const move = (clockIn: string) => {
    draft.set({ clockIn, date: '2026-05-22' })
    return act(() => result.current.moveEditRequest(draft))
  }

  expect(await move('08:00')).toBe(false)
  expect([times(), draft.id]).toEqual([['20:00'], 2])
  line.losesNew = true
  expect(await move('00:10')).toBe(false)
  expect([times(), draft.id]).toEqual([['20:00'], 3])
  expect(await move('00:10')).toBe(true)
  expect(times()).toEqual(['00:10'])
  // It has gone from under this id, which is all that somebody wants who takes it back.
  expect(await act(() => result.current.deleteEditRequest(3))).toBe(true)
})

test('a request that is moved to another day keeps what an earlier save has brought meanwhile', async () => {
  const { times, ask, result } = await open()
  await ask('20:00')
  const draft = new EditRequestModel({ ...wish, id: 1, clockIn: '20:00' })
  draft.set({ date: '2026-05-22' })
  editRequestStore().add({ id: 1, clockIn: '19:30' })
  expect(await act(() => result.current.moveEditRequest(draft))).toBe(true)
  expect(times()).toEqual(['19:30'])
})
