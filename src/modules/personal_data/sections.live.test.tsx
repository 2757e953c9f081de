/*
 * Runs the hooks of the personal sections against a sandbox platform, with real sign-ins, stores
 * and queries. `showSections` signs somebody in, loads the person whom the form is about and
 * renders a component that does nothing but call the hooks. The tests then read fields and
 * starting values straight from what the hooks returned last, without looking at any screen.
 */
import { act, cleanup, render, waitFor } from '@testing-library/react-native'
import { observer } from 'mobx-react-lite'

import { initializeI18n } from '@/core/i18n'
import { GraphQLProvider } from '@/data/graphql'
import { type EmployeeModel, employeeStore } from '@/data/stores/people'
import { signInAs } from '@/data/stores/testing/signIn'
import { type EmployeeSettingsModel, useEmployeeSettings } from '@/modules/people'
import type { FormSection } from '@/orlim/organisms/form/types'
import { createSandbox, type Sandbox } from '~/sandbox'
import { people } from '~/sandbox/domains/people/state'

import {
  identifierStore,
  useFormBank,
  useFormIdentifier,
  useFormPayroll,
  useFormPersonalInformation,
  useTaxForm,
} from '.'

let sandbox: Sandbox
beforeAll(async () => {
  await initializeI18n()
  sandbox = await createSandbox({ port: 0 })
})
// One sandbox serves all tests here, so its state is reset before each of them.
beforeEach(() => sandbox.reset())
afterAll(() => sandbox.close())

interface Records {
  employeeDetails: EmployeeSettingsModel
  currentEmployee: EmployeeModel
}

/**
 * Calls all the hooks in one component, so that they see the same records and render together.
 */
const useSections = (records: Records) => {
  const params = { ...records, canEditPersonal: true, countries: [] }
  const information = useFormPersonalInformation(params)
  const identifier = useFormIdentifier(params)
  const tax = useTaxForm(params)
  const bank = useFormBank(params)
  const payroll = useFormPayroll(params)
  return { information, identifier, tax, bank, payroll }
}

/** The sections about one person as another one sees them, once everything has answered. */
async function showSections(viewer: string, subject = viewer) {
  await cleanup() // who signs in next empties the stores
  await signInAs(sandbox.url, viewer)
  // The `@` makes the whole name count: 'abroad' finds `abroad@…`, but not an address that merely
  // begins with the same letters.
  const { id = 0 } =
    people(sandbox.platform).employees.find(({ email }) => email.startsWith(`${subject}@`)) ?? {}
  await employeeStore().getEmployee(id)
  const currentEmployee = employeeStore().get(id)
  // Overwritten at each render of `Sections`. That is why callers get a function, `current`, and
  // have to call it again after a change: what they took out before stays as it was.
  let sections: ReturnType<typeof useSections> | undefined
  // An observer, as several of the hooks read stores: a change there has to render again for
  // `sections` to follow.
  const Sections = observer((records: Records) => {
    sections = useSections(records)
    return null
  })
  // The hooks need both records, so `Sections` is mounted only when the employee's settings have
  // arrived too.
  const Subject = () => {
    const { employee } = useEmployeeSettings({ employeeId: id })
    return (
      employee && currentEmployee && <Sections employeeDetails={employee} currentEmployee={currentEmployee} />
    )
  }
  await render(<Subject />, { wrapper: GraphQLProvider })
  // Every part that loads for itself is waited for. The document types are an empty list while
  // they load, so one option is enough to tell that they are there.
  const hasAnswered = () =>
    !!sections &&
    !sections.tax.loading &&
    optionsOf(sections.information.formSection, 'gender').length > 0 &&
    optionsOf(sections.identifier.formSection(undefined), 'identifierType').length > 0
  await waitFor(() => expect(hasAnswered()).toBe(true))
  return { id, current: () => sections ?? fail() }
}

/**
 * Returns `never`, so that `sections ?? fail()` has the type of the sections without `undefined`.
 */
const fail = (): never => {
  throw new Error('No sections')
}

/**
 * Gives the ids that can be chosen, and an empty list if the field is missing or is no selector.
 */
const optionsOf = ({ fields = [] }: FormSection, name: string) =>
  fields.flatMap(field =>
    field.name === name && field.type === 'select' ? field.items.map(({ id }) => id) : [],
  )

/**
 * A field without `visible` counts as shown; only an explicit `false` hides it.
 */
const shownIn = ({ fields = [] }: FormSection) =>
  fields.filter(({ visible }) => visible !== false).map(({ name }) => name)

test('what the law knows follows the person whom the form is about, not the one who fills it in', async () => {
  const own = (await showSections('peoplelead')).current()
  expect(own.information.defaultValues).toMatchObject({ firstName: 'Katia' })
  expect(optionsOf(own.information.formSection, 'gender')).toEqual(['female', 'male'])
  expect(shownIn(own.identifier.formSection(undefined))).toContain('socialSecurityNumber')
  expect(own.tax.formSection.visible).toBe(true)

  // The viewer stays the same and only the subject changes, so whatever differs from the first
  // half comes from the subject.
  const abroad = (await showSections('peoplelead', 'abroad')).current()
  expect(abroad.information.defaultValues).toMatchObject({
    firstName: 'Friederike-Charlotte',
    gender: 'non binary',
  })
  expect(optionsOf(abroad.information.formSection, 'gender')).toContain('non binary')
  expect(optionsOf(abroad.identifier.formSection(undefined), 'identifierType')).toEqual([
    'personalausweis',
    'passport',
  ])
  // The tax ID shows because of where the person lives. The social security number is left out, as
  // the employer is not in Spain and no number is kept.
  expect(shownIn(abroad.identifier.formSection(undefined))).toEqual(['identifierType', 'identifier', 'taxId'])
  expect(abroad.tax.formSection.visible).toBe(false)
})

test('an emptied number of social security can be filled in again, wherever somebody is employed', async () => {
  const { id, current } = await showSections('peoplelead', 'abroad')
  const isShown = () => shownIn(current().identifier.formSection(undefined)).includes('socialSecurityNumber')
  // Puts a record into the store directly, within `act` so that the observer has rendered before
  // the next line reads it.
  const know = (social_security_number: string | null) =>
    act(() => identifierStore().set([{ id: 1, employee_id: id, country: 'de', social_security_number }]))
  // `null` means that the country never had a number, so there is no field. An empty string is one
  // that was emptied: it keeps the field, but the form starts from `undefined`.
  await know(null)
  expect(isShown()).toBe(false)
  await know('')
  expect(isShown()).toBe(true)
  expect(current().identifier.defaultValues).toMatchObject({ socialSecurityNumber: undefined }) // a task does without
})

test('numbers of the country’s payroll come before those of the company’s record', async () => {
  const { id, current } = await showSections('commuter')
  const { tax, identifier } = current()
  expect(tax.defaultValues).toEqual({ typeOfFiscalResidence: 'not_resident' })
  expect(identifier.defaultValues).toMatchObject({
    taxId: undefined,
    socialSecurityNumber: expect.any(String),
  })
  // Until now the Portuguese record was not in the store, so the tax ID was undefined. Once it is,
  // its number gets a field of its own, since home and employer are in different countries.
  await act(() => identifierStore().fetchOf(id, 'pt'))
  expect(current().identifier.defaultValues).toMatchObject({
    taxId: '245 781 903',
    socialSecurityNumberPt: '11023456789', // the employer's stays what it is
  })
})

test('the tax withholding shows to who may see it, and in hundredths to nobody', async () => {
  const { current } = await showSections('settled')
  // `showSections` does not wait for the payroll section, so this does.
  await waitFor(() => expect(current().payroll.formSection.visible).toBe(true))
  expect(current().payroll.defaultValues).toEqual({ payrollInformationType: '15.25' })
  // Hiding the field is not enough: the starting value has to be empty too, or the form would
  // still carry the percentage.
  const withheld = await showSections('withheld')
  expect(withheld.current().payroll).toMatchObject({
    formSection: { visible: false },
    defaultValues: { payrollInformationType: '' },
  })
})

test('the bank section follows the chosen format, the stored one first and then that of the country', async () => {
  const { current } = await showSections('settled')
  const { defaultValues, formSection } = current().bank
  expect(defaultValues).toMatchObject({ bankInformationFormat: 'iban' })
  // Calls the section with a format as if it had just been chosen. The first field, the selector
  // itself, is dropped, and so is a hidden second account field.
  const labels = (bankInformationFormat: string) =>
    formSection({ bankInformationFormat })
      .fields?.slice(1)
      .flatMap(({ label, visible }) => (visible === false ? [] : [label]))
  expect(labels('iban')).toEqual(['IBAN', 'SWIFT/BIC'])
  expect(labels('routing_number_and_account_number')).toEqual(['Account number', 'Routing number'])
  expect(labels('clabe')).toEqual(['CLABE'])
  // Every object inherits `toString`, so a careless lookup in the table of formats would find it.
  // It has to be treated as 'other'.
  expect(labels('toString')).toEqual(['Account number'])
})
