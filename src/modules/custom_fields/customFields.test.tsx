/*
 * Checks custom fields from a single value record up to the provider on a faked platform. The
 * first tests make records by hand from a definition and perhaps a stored value. Those of the
 * provider mount it, load once, and then look at its records and at the requests that were sent.
 * The stores of people are shared, so they are filled anew before each test.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'

import { graphqlClient, GraphQLProvider } from '@/data/graphql'
import { BootstrapDocument } from '@/data/graphql/generated/operations/Bootstrap'
import { bootstrapAnswer } from '@/data/graphql/testing/bootstrapAnswer'
import { fakePlatform } from '@/data/rest/testing/fakePlatform'
import { accessStore, employeeStore, membershipStore } from '@/data/stores/people'

import {
  buildValuesArray,
  CustomFieldsFieldModel,
  CustomFieldsProvider,
  CustomFieldsResourceFieldCollection,
  CustomFieldValueCollection,
  CustomFieldValueModel,
  isCustomFieldEditable,
  toKeptValue,
  useCustomFields,
} from '.'
import { readAmount } from './inputs/amountText'
import { CustomFieldDate } from './inputs/CustomFieldDate'

/** Elías, who is signed in, and two colleagues. */
const [ACCESS, ELIAS, NOA, PAU] = [1002, 4002, 4003, 4004]

// Elías is the signed-in person because his access_id is that of the current access. Noa is
// managed by him, Pau is not. Memberships are emptied, or those of one test would decide who may
// edit in the next.
beforeEach(() => {
  graphqlClient.writeQuery({ query: BootstrapDocument, data: bootstrapAnswer })
  accessStore().reset([{ id: ACCESS, current: true }])
  employeeStore().reset([
    { id: ELIAS, access_id: ACCESS },
    { id: NOA, access_id: 1, managed_by_current: true },
    { id: PAU, access_id: 2 },
  ])
  membershipStore().reset()
})

/**
 * Values refer to field_id and not to id, so the two differ: definition 1 has field_id 101. What
 * is passed in more wins over the defaults.
 */
const define = (id: number, more: object = {}) => ({
  id,
  field_id: id + 100,
  field_type: 'text',
  label: `Field ${id}`,
  required: false,
  editable: ['everybody'],
  position: id,
  ...more,
})

/**
 * Gives the one record made for definition 1. Without a stored value it is a new one; with it, the
 * value is tied to field_id 101.
 */
const build = (definition: object, stored?: object) => {
  const definitions = new CustomFieldsResourceFieldCollection(
    [new CustomFieldsFieldModel(define(1, definition) as object)],
    { model_ref: 'documents-folder', instance_id: 9 },
  )
  const values = stored ? [new CustomFieldValueModel({ field_id: 101, ...stored })] : []
  const [record] = buildValuesArray(definitions, values, 'document', 7)
  return record!
}

// Text starts as an empty string, and a type that is not known starts as null, like a date. An
// unticked checkbox counts as filled, since false is an answer.
test.each([
  ['text', '', false],
  ['long_text', '', false],
  ['date', null, false],
  ['single_choice', null, false],
  ['rating', null, false],
  ['from next year', null, false],
  ['checkbox', false, true],
  ['cents', '', true],
  ['money', '', true],
])('an empty %s field holds %j, which is filled: %j', (field_type, value, isFilled) => {
  const record = build({ field_type })
  expect([record.isNew, record.get('value'), record.isFilled]).toEqual([true, value, isFilled])
})

// Cents are edited as whole units and go back as cents: 1234 becomes 12.34 and then 1234 again. A
// stored "820" returns as the number 820. Empty text and null pass through unchanged, and money is
// not converted.
test.each([
  ['cents', 1234, 12.34, 1234],
  ['cents', '820', 8.2, 820],
  ['cents', '', '', ''],
  ['cents', null, null, null],
  ['money', 1234, 1234, 1234],
  ['text', '12', '12', '12'],
] as const)('%s kept as %j are edited as %j and kept again as %j', (field_type, kept, held, again) => {
  const record = build({ field_type }, { id: 5, value: kept })
  // Turning cents into the edited amount must not count as a change.
  expect([record.id, record.get('value'), record.hasChanges()]).toEqual([5, held, false])
  expect(toKeptValue(field_type, held)).toBe(again)
})

// Where both a point and a comma occur, the later one marks the decimals. A space may group
// thousands, so "1 234" is read but "10 12" is not. Null means nothing was typed, NaN that it
// can't be read.
test.each([
  ['1.234,50', 1234.5],
  ['1,234.5', 1234.5],
  ['1 234', 1234],
  ['12,', 12],
  [',5', 0.5],
  ['-3', -3],
  ['', null],
  ['10 12', NaN],
  ['-', NaN],
])('the amount “%s” is read as a whole: %p', (typed, amount) => {
  expect(readAmount(typed)).toBe(amount)
})

test('a date can be taken back by whoever may choose it', async () => {
  const record = build({ field_type: 'date' }, { id: 5, value: '2026-05-20' })
  // Matches the end of the button's name, so the translated words before the label don't matter.
  const clear = { name: /, Field 1$/ }
  await render(<CustomFieldDate readonly customFieldValue={record} />, { wrapper: GraphQLProvider })
  expect(screen.queryByRole('button', clear)).toBeNull()
  await screen.rerender(<CustomFieldDate readonly={false} customFieldValue={record} />)
  await fireEvent.press(screen.getByRole('button', clear))
  // Clearing leaves null as a pending change, and with no date left the button goes too.
  expect(record.changes).toEqual({ value: null })
  expect(screen.queryByRole('button', clear)).toBeNull()
})

test('a field is open to whom its scopes name', () => {
  const [elias, noa, pau] = [ELIAS, NOA, PAU].map(id => employeeStore().get(id))
  // Elías leads team 91 and Pau is in it, so the leader's scope opens the fields of both. Noa
  // belongs to no team.
  membershipStore().reset([
    { id: 1, employee_id: ELIAS, team_id: 91, lead: true },
    { id: 2, employee_id: PAU, team_id: 91, lead: false },
  ])
  // Each result reads Elías, Noa, Pau, and then nobody in particular. Several scopes add up: one
  // that fits is enough.
  const openTo = (scopes: Parameters<typeof isCustomFieldEditable>[0]) =>
    [elias, noa, pau, undefined].map(employee => isCustomFieldEditable(scopes, employee))
  expect(openTo(['everybody'])).toEqual([true, true, true, true])
  expect(openTo(['owned'])).toEqual([true, false, false, false])
  expect(openTo(['reportees'])).toEqual([false, true, false, false])
  expect(openTo(['team_leader'])).toEqual([true, false, true, false])
  expect(openTo(['owned', 'reportees'])).toEqual([true, true, false, false])
  expect([openTo([]), openTo(undefined)].flat()).not.toContain(true)
})

// Without an instance the path ends in "all". A stored record adds its own id, here 5, while a new
// one stops at the instance.
test('values lie under the record that they belong to', () => {
  expect(new CustomFieldValueCollection([], 'employee', 7).url()).toBe('/custom_fields/values/employee/7')
  expect(new CustomFieldValueCollection([], 'employee').url()).toBe('/custom_fields/values/employee/all')
  expect(build({}).url()).toBe('/custom_fields/values/document/7')
  expect(build({}, { id: 5 }).url()).toBe('/custom_fields/values/document/7/5')
})

describe('the provider', () => {
  const folder = (id: number) => `GET /custom_fields/resource_fields/documents-folder/${id}`
  const values = 'GET /custom_fields/values/document/7'

  // The owner is the person whose fields are shown; Elías stays signed in whoever it is.
  async function open(platform: ReturnType<typeof fakePlatform>, owner = ELIAS) {
    const wrapper = ({ children }: PropsWithChildren) => (
      <CustomFieldsProvider
        resourcesModelRef="documents-folder"
        resourcesInstanceId="1"
        valuesModelRef="document"
        valuesInstanceId={7}
        usageGroups={['documents', 'expenses']}
        employee={employeeStore().get(owner)}
      >
        {children}
      </CustomFieldsProvider>
    )
    const { result } = await renderHook(useCustomFields, { wrapper })
    const load = () => act(() => result.current.fetch())
    await load()
    return {
      load,
      // Read afresh at each call, because a redraw replaces the result and a copy would keep old
      // records and an old fetch.
      fields: () => result.current,
      held: () => result.current.customFieldValues.map(record => record.get('value')),
      platform,
    }
  }

  test('asks for the fields and the values of one record together', async () => {
    const platform = fakePlatform({
      [folder(1)]: [define(1), define(2)],
      [values]: [{ id: 5, field_id: 102, value: 'Rye' }],
    })
    const { held } = await open(platform)
    // Nothing is stored for field_id 101, so the first record is empty. "Rye" belongs to 102, the
    // second definition.
    expect(held()).toEqual(['', 'Rye'])
    const usage_group_slug = ['documents', 'expenses']
    expect(platform.requests).toEqual([
      { call: folder(1), query: { usage_group_slug, employee_id: ELIAS } },
      { call: values, query: { usage_group_slug } },
    ])
  })

  test('keeps what was typed until another folder brings its own fields', async () => {
    const { fields, held, load, platform } = await open(
      fakePlatform({
        [folder(1)]: [define(1), define(2)],
        [folder(2)]: [define(3), define(4)],
        [values]: [],
      }),
    )
    const [first] = fields().customFieldValues
    await act(async () => first?.set({ value: 'Wheat' }))
    await load()
    // It has to be the same object, not an equal one, because the typed text lives in it.
    expect(fields().customFieldValues[0]).toBe(first)

    platform.answers[values] = [{ id: 5, field_id: 102, value: 'Rye' }]
    await load()
    // The typed "Wheat" outlives the load, while the untouched second field takes the value that
    // has been stored since.
    expect(held()).toEqual(['Wheat', 'Rye'])

    await act(async () => fields().setResourcesInstanceId('2'))
    await load()
    expect(fields().customFieldValues.map(record => record.get('name'))).toEqual(['Field 3', 'Field 4'])
    // These fields have the ids 103 and 104, so the "Rye" stored for 102 fits neither.
    expect(held()).toEqual(['', ''])

    await act(async () => fields().setResourcesInstanceId(undefined))
    await load()
    expect([fields().customFieldFields, held()]).toEqual([undefined, []])
    // Four loads sent two requests each: the first one, two more in folder 1, and one in folder 2.
    // The load without a folder sent none.
    expect(platform.requests).toHaveLength(8)
  })

  test('knows the teams before it says what their leaders may edit', async () => {
    const platform = fakePlatform({
      [folder(1)]: [define(1, { editable: ['team_leader'] })],
      [values]: [],
      'GET /memberships': [
        { id: 1, employee_id: ELIAS, team_id: 91, lead: true },
        { id: 2, employee_id: PAU, team_id: 91, lead: false },
      ],
    })
    // Memberships start empty, so this is true only if they were fetched along with the
    // definitions: Elías leads the team of Pau, whose fields these are.
    const { fields } = await open(platform, PAU)
    expect(fields().customFieldValues[0]?.get('editable')).toBe(true)
  })

  test('ends a load that failed, and says so to whoever waits for it', async () => {
    const { fields, platform } = await open(fakePlatform({ [folder(1)]: [define(1)], [values]: [] }))
    // Only the values fail now; the definitions are still answered.
    delete platform.answers[values]
    const complaint = await act(() => fields().fetch().catch(String))
    expect(complaint).toContain(values)
    // The provider counts the load as ended before it throws, and the record from the first load
    // stays.
    expect([fields().isFetching, fields().customFieldValues.length]).toEqual([false, 1])
  })
})
