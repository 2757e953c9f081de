/*
 * Runs the data collection provider against a sandbox platform and compares the stored record
 * before and after saving. Each test opens the task as a manager, reports form values through
 * `change`, then saves and reads the record straight from the sandbox's state. One sandbox serves
 * the whole run and is reset before each test, so no case sees what another has saved.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'

import { initializeI18n } from '@/core/i18n'
import { fetchQuery, GraphQLProvider } from '@/data/graphql'
import { GetTaskListDocument } from '@/data/graphql/generated/operations/GetTaskList'
import { signInAs } from '@/data/stores/testing/signIn'
import { createSandbox, type Sandbox } from '~/sandbox'
import type { Fault } from '~/sandbox/core/faults'
import { people } from '~/sandbox/domains/people/state'

import type { FormCategory } from './categories'
import {
  EmployeeDataCollectionProvider,
  useEmployeeDataCollectionProvider,
} from './EmployeeDataCollectionProvider'

let sandbox: Sandbox
beforeAll(async () => {
  await initializeI18n()
  // Port 0 lets the system pick a free port, so the address has to be taken from `sandbox.url`.
  sandbox = await createSandbox({ port: 0 })
})
beforeEach(() => sandbox.reset())
afterAll(() => sandbox.close())

/**
 * Both toast hooks hand out this one function, so toasts from either are counted together. Jest
 * lifts `jest.mock` above the imports and lets its factory use outside variables only if their
 * names begin with "mock".
 */
const mockShowToast = jest.fn()
jest.mock('@/orlim/organisms/ToastProvider', () => ({
  useToast: () => mockShowToast,
  useRevocableToast: () => mockShowToast,
}))

/** Opens the task that asks a manager about her report. */
async function openTask() {
  await signInAs(sandbox.url, 'manager')
  const { tasks } = await fetchQuery(GetTaskListDocument, { search: 'Fill in what' })
  const taskId = tasks?.tasksConnection.nodes[0]?.id ?? NaN
  const { employees, accesses } = people(sandbox.platform)
  const report = employees.find(({ email }) => email.startsWith('abroad'))
  const Task = ({ children }: PropsWithChildren) => (
    <GraphQLProvider>
      <EmployeeDataCollectionProvider taskId={taskId} employeeId={report?.id}>
        {children}
      </EmployeeDataCollectionProvider>
    </GraphQLProvider>
  )
  const { result, unmount } = await renderHook(useEmployeeDataCollectionProvider, { wrapper: Task })
  await waitFor(() => expect(result.current?.affectee?.id).toBe(report?.id))
  return {
    unmount,
    // The spread makes a new copy on each call, so a record read before saving keeps its old
    // values. Where both hold a key, the access wins.
    readRecord: () => ({ ...report, ...accesses.get(report?.access_id) }),
    save: async () => {
      mockShowToast.mockClear()
      const isSaved = await act(() => result.current.onSubmit())
      // However many requests a save starts, and whether or not one is refused, it must end in a
      // single toast.
      expect(mockShowToast).toHaveBeenCalledTimes(1)
      return isSaved
    },
    change: (category: FormCategory, values: object) =>
      act(async () => {
        result.current.onValuesChange(category, { ...values }, true, true)
        result.current.applyReports()
      }),
  }
}

/**
 * In the platform's units: a typed '12' is stored as 1200, and '33,33' as 3333.
 */
const saved = {
  last_name: 'Brand',
  city: 'Potsdam',
  contact_name: 'Jonas',
  bank_number: 'DE02120300000000202051',
  irpf: 1200,
  disability_percentage_cents: 3333,
}

test.each<[keyof typeof saved, Fault]>([
  ['last_name', { operation: 'MutateAccess' }],
  ['city', { operation: 'MutateEmployee' }],
  ['bank_number', { operation: 'MutateBanking' }],
  ['irpf', { path: '/employees/*', method: 'PATCH' }],
])(
  'when %s is refused, all else is saved at once, and the next try completes it',
  async (refused, request) => {
    const { change, save, readRecord, unmount } = await openTask()
    const before = readRecord()
    await change('general_information', { lastName: 'Brand' })
    await change('address', { city: 'Potsdam' })
    await change('emergency_contact', { contactName: 'Jonas' })
    await change('bank_information', {
      bankInformationFormat: 'iban',
      accountField: 'DE02120300000000202051',
      extraAccountField: 'BYLADEM1001',
    })
    await change('fiscal_residence', { payrollInformationType: '12' })
    await change('personal_situation', { disabilityPercentageCents: '33,33' })

    // Nothing here takes the fault away, so the first save must use it up for the second to
    // succeed. With `last_name` refused, the first save keeps the old name but stores 'Potsdam'
    // and the rest.
    sandbox.platform.faults.add({ ...request, status: 422, body: { errors: { base: ['no'] } } })
    expect(await save()).toBe(false)
    expect(readRecord()).toMatchObject({ ...saved, [refused]: before[refused] })
    expect(await save()).toBe(true)
    expect(readRecord()).toEqual({ ...before, ...saved, swift_bic: 'BYLADEM1001' })
    await unmount()
  },
)

test('an account without its number is no account, and a task in which nothing was changed is sound', async () => {
  const { change, save, readRecord, unmount } = await openTask()
  const before = readRecord()
  expect(await save()).toBe(true)
  await change('address', {}) // typed, and deleted again
  expect(await save()).toBe(true)
  // The format alone starts no request, but 'iban' is a filled value, so the category counts as
  // failed and not as unchanged.
  await change('bank_information', { bankInformationFormat: 'iban', accountField: '' })
  expect(await save()).toBe(false)
  expect(readRecord()).toEqual(before)
  await unmount()
})
