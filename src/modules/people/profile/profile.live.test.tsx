/*
 * Checks two hooks behind the profile form against a sandbox server: which changes a save sends
 * under different rights, and how the company's questions come out as form fields. The first is
 * judged by the requests the sandbox has recorded, the second by fields and values after loading.
 * The sandbox is reset before each test.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'

import { GraphQLProvider } from '@/data/graphql'
import { employeeStore } from '@/data/stores/people'
import { contextlessPermissionsStore, policyAuthorizationsStore } from '@/data/rights'
import { signInAs } from '@/data/stores/testing/signIn'
import { CustomFieldsProvider, ModelRefs, UsageGroups } from '@/modules/custom_fields'
import { useEmployeeQuestion } from '@/modules/personal_data'
import { createSandbox, type Sandbox } from '~/sandbox'
import { company } from '~/sandbox/domains/company/state'
import { customFields } from '~/sandbox/domains/custom_fields/state'
import { control } from '~/sandbox/testClient'

import { useProfileRights } from './useProfileRights'
import { useSaveProfile } from './useSaveProfile'

let sandbox: Sandbox
beforeAll(async () => {
  sandbox = await createSandbox({ port: 0 })
})
beforeEach(() => sandbox.reset())
afterAll(() => sandbox.close())

async function enter(person: string) {
  await signInAs(sandbox.url, person)
  const employee = employeeStore().current
  if (!employee) throw new Error('Nobody is signed in')
  return employee
}

// Each row names the person, what they changed, and what may reach the server. The mover changes
// three things, but only the workplace is sent; undefined means no request at all.
test.each([
  ['peoplelead', { locationId: 52 }, { locationId: 52 }],
  ['peoplelead', { managerId: null, companyIdentifier: 'B' }, { managerId: null, companyIdentifier: 'B' }],
  ['mover', { locationId: 52, managerId: 2, companyIdentifier: 'B' }, { locationId: 52 }],
  ['fixed', { locationId: 52 }, undefined],
  ['peoplelead', {}, undefined],
])('%s, who has changed %j, sends %j', async (person, changes, sent) => {
  const currentEmployee = await enter(person)
  // Rights and save share one hook, so each render gives the save the rights just read. The custom
  // fields are replaced by an empty success, which leaves the employee's own data to be judged.
  const useSaving = () => {
    const rights = useProfileRights(currentEmployee)
    const saveCustomFields = () => Promise.resolve([])
    return { rights, save: useSaveProfile({ currentEmployee, rights, saveCustomFields }) }
  }
  await contextlessPermissionsStore().fetch()
  const { result, unmount } = await renderHook(useSaving, { wrapper: GraphQLProvider })
  // Saving earlier would decide by rights that have not arrived yet.
  await waitFor(() => expect(policyAuthorizationsStore()).toHaveLength(2))
  const saved = await act(() => result.current.save(changes))
  // True also where nothing was sent: a change without the right to it is left out, not reported
  // as a failure.
  expect(saved).toBe(true)
  const requests: { operation?: string; variables?: object }[] = await control(
    sandbox.url,
    'GET',
    '/requests',
  )
  // The log holds other operations as well, so only the mutations are compared, and there may be
  // one at most.
  const mutations = requests.filter(({ operation }) => operation === 'MutateEmployee')
  expect(mutations.map(({ variables }) => variables)).toEqual(
    sent ? [{ id: currentEmployee.id, ...sent }] : [],
  )
  await unmount()
})

test.each([
  [2, ['S', 'M', 'L', 'XL']],
  [5, ['S', 'M', 'L', 'XL', 'XXS']], // which nobody else is offered
])('the company’s questions come in its order, and hold what can be answered: %j', async (size, sizes) => {
  const employee = await enter('settled')
  const apron = customFields(sandbox.platform).values.find(
    ({ instance_id, value }) => instance_id === employee.id && value === 2,
  )
  // Overwrites the stored answer before the hook loads it. In the first case 2 replaces 2, so the
  // seeds stay as they are.
  Object.assign(apron ?? {}, { value: size })
  const Questions = ({ children }: PropsWithChildren) => (
    <GraphQLProvider>
      <CustomFieldsProvider
        employee={employee}
        resourcesModelRef={ModelRefs.company}
        resourcesInstanceId={company(sandbox.platform).bakery.id}
        valuesModelRef={ModelRefs.employee}
        valuesInstanceId={employee.id}
        usageGroups={[UsageGroups.employeeProfile, UsageGroups.employeeQuestions]}
      >
        {children}
      </CustomFieldsProvider>
    </GraphQLProvider>
  )
  const { result, unmount } = await renderHook(useEmployeeQuestion, { wrapper: Questions })
  await waitFor(() => expect(result.current.isFetching).toBe(false))
  const { customFieldSectionFields: fields, customFieldsDefaultValues: values } = result.current
  // Type, whether it can be edited, and the value it starts with. Numeric answers come as text,
  // the select holds the number of its option, and a question without an answer holds null. Closed
  // fields are listed too.
  expect(fields.map(field => [field.type, field.enabled, values[field.name]])).toEqual([
    ['select', true, size],
    ['text', true, null],
    ['day', false, null],
    ['numeric', true, '12.5'],
    ['checkbox', false, true],
    ['text', true, 'Tana'],
    ['numeric', true, '1250'],
    ['day', true, expect.any(String)],
    ['checkbox', true, false],
  ])
  // The number of items is compared as well, so with size 2 the extra XXS must be missing.
  expect(fields[0]).toMatchObject({
    items: sizes.map(title => ({ title })),
  })
  await unmount()
})
