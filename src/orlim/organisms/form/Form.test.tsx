/*
 * Tests the form by what is drawn and by what its callbacks receive: validity, values, and the
 * submit that it hands out. Others follow useHeldDefaults, inside a form or as a bare hook,
 * through typing, late records and saves. The two tables at the end check the rules for numbers
 * and percentages.
 */
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native'
import { z } from 'zod'

import { loadingStore } from '@/orlim/stores/loadingStore'

import { Form } from './Form'
import type { FormSection, FormValues } from './types'
import { optionalNumber, optionalPercentage } from './fieldRules'
import { useHeldDefaults } from './useHeldDefaults'

/**
 * Loose, so that fields it doesn't name pass through. An empty name passes as well: only the
 * mandatory flag can refuse it.
 */
const schema: z.ZodType<FormValues, FormValues> = z.looseObject({ name: z.string().max(5, 'Too long') })
const sections: FormSection[] = [
  {
    title: 'You',
    fields: [
      { type: 'text', name: 'name', label: 'Name', mandatory: true },
      { type: 'text', name: 'secret', label: 'Secret', visible: false },
    ],
  },
]

test('the form is valid once its mandatory fields are filled and the schema agrees', async () => {
  const setIsValid = jest.fn()
  await render(
    <Form sections={sections} schema={schema} defaultValues={{ name: '' }} setIsValid={setIsValid} />,
  )
  // The schema accepts the empty name, so this false comes from the check for mandatory fields.
  expect(setIsValid).toHaveBeenLastCalledWith(false)

  await fireEvent.changeText(screen.getByLabelText('Name'), 'Ada')
  expect(setIsValid).toHaveBeenLastCalledWith(true)
  expect(screen.queryByLabelText('Secret')).toBeNull()
})

test('a letter is told before it is drawn: the press that saves it may come with it', async () => {
  const setValues = jest.fn()
  const setIsValid = jest.fn()
  await render(<Form {...{ sections, schema, setValues, setIsValid }} defaultValues={{ name: '' }} />)
  // The handler is called directly, and the expectations stand in the same act, before React draws
  // again. Values told from an effect after drawing would come too late for them.
  await act(async () => {
    screen.getByLabelText('Name').props.onChangeText('Ada')
    expect(setValues).toHaveBeenLastCalledWith({ name: 'Ada' })
    expect(setIsValid).toHaveBeenLastCalledWith(true)
  })
})

test('of two days that are pressed together, as on a phone that lags, both are chosen', async () => {
  const setValues = jest.fn()
  const fields: FormSection['fields'] = [{ type: 'weekdays', name: 'days', label: 'Days' }]
  await render(
    <Form
      {...{ schema: z.looseObject({}), setValues }}
      sections={[{ title: 'You', fields }]}
      defaultValues={{ days: 'monday' }}
    />,
  )
  const [, , tuesday, wednesday] = screen.getAllByRole('checkbox')
  // Both presses fall into one act, so the second comes before the first choice is drawn. A
  // handler that built on the drawn value would end with monday,wednesday and lose Tuesday.
  await act(async () => [tuesday, wednesday].forEach(day => day?.props.onClick({})))
  expect(setValues).toHaveBeenLastCalledWith({ days: 'monday,tuesday,wednesday' })
})

test('records with numbers and gaps fill the fields of a form', async () => {
  const fields: FormSection['fields'] = [
    { type: 'text', name: 'name', label: 'Name' },
    { type: 'numeric', name: 'children', label: 'Children' },
  ]
  // Text inputs hold strings: the null has to arrive as an empty text and the number 2 as "2".
  const record = { name: null, children: 2 }
  await render(
    <Form sections={[{ title: 'You', fields }]} schema={z.looseObject({})} defaultValues={record} />,
  )
  expect(screen.getByLabelText('Name')).toHaveProp('value', '')
  expect(screen.getByLabelText('Children')).toHaveProp('value', '2')
})

test('what is wrong is told and not sent; what is sent releases the app even when it fails', async () => {
  let submit = async () => {}
  const sent: FormValues[] = []
  const onSubmit = async (values: FormValues) => {
    sent.push(values)
    throw new Error('refused')
  }
  const onError = jest.fn()
  const props = {
    sections,
    schema,
    onSubmit,
    onError,
    // The form calls this from an effect, so after the first render submit is the form's own and
    // no longer the empty function above.
    setOnSubmit: (action: typeof submit) => (submit = action),
  }

  const { rerender } = await render(<Form {...props} defaultValues={{ name: 'Too long a name' }} />)
  // The name has 15 characters where the schema allows 5, so onError is called and onSubmit is
  // not.
  await act(() => submit())
  expect(onError).toHaveBeenCalled()
  expect(sent).toEqual([])
  expect(screen.getByText('Too long')).toBeTruthy()

  // Defaults with other content reset the form, which makes the name valid for the second submit.
  await rerender(<Form {...props} defaultValues={{ name: 'Ada' }} />)
  let failure: unknown
  // The error is caught inside act, to show that the form passes a refusal on to whoever called
  // submit.
  await act(async () => {
    try {
      await submit()
    } catch (error) {
      failure = error
    }
  })
  expect(failure).toEqual(new Error('refused'))
  expect(sent).toEqual([{ name: 'Ada' }])
  // The flag is set before onSubmit and has to be cleared even when that throws, or the app would
  // stay in its loading state.
  expect(loadingStore().loading).toBe(false)
})

test('what is chosen in one field puts another one wrong, and right again', async () => {
  // Reads two fields but reports under code alone: the bank "iban" with an empty code fails, and
  // any other bank passes.
  const joined: z.ZodType<FormValues, FormValues> = z
    .looseObject({})
    .refine(({ bank, code }) => bank !== 'iban' || !!code, { path: ['code'], error: 'Missing' })
  const fields: FormSection['fields'] = [
    { type: 'text', name: 'bank', label: 'Bank' },
    { type: 'text', name: 'code', label: 'Code' },
  ]
  const defaultValues = { bank: 'other', code: '' }
  await render(
    <Form
      showsErrorsAtOnce
      sections={[{ title: 'You', fields }]}
      schema={joined}
      defaultValues={defaultValues}
    />,
  )
  // Only Bank is typed in, while the error belongs to Code. It appears and goes only because the
  // form judges its other fields again after each change.
  await fireEvent.changeText(screen.getByLabelText('Bank'), 'iban')
  await screen.findByText('Missing')
  await fireEvent.changeText(screen.getByLabelText('Bank'), 'clabe')
  // Judging is asynchronous, so the message may outlast the typing for a moment.
  await waitFor(() => expect(screen.queryByText('Missing')).toBeNull())
})

test('records that come late replace nothing that was typed, until all of it is saved', async () => {
  let renewDefaults = () => {}
  const Screen = ({ record }: { record: FormValues }) => {
    const { heldDefaults, renew } = useHeldDefaults(record)
    renewDefaults = renew
    return <Form {...heldDefaults} sections={sections} schema={schema} />
  }
  const name = () => screen.getByLabelText('Name').props.value
  await render(<Screen record={{ name: 'Ada' }} />)
  // Nothing has been typed yet, so the newer record may replace the older one.
  await screen.rerender(<Screen record={{ name: 'Bea' }} />)
  expect(name()).toBe('Bea')

  await fireEvent.changeText(screen.getByLabelText('Name'), 'Cleo')
  await screen.rerender(<Screen record={{ name: 'Dora' }} />)
  expect(name()).toBe('Cleo')

  // Lets in the latest record, Dora, which was held back while Cleo stood unsaved.
  await act(() => renewDefaults())
  expect(name()).toBe('Dora')
  // A renewal doesn't end the holding for good: the next typing holds back Fay in the same way.
  await fireEvent.changeText(screen.getByLabelText('Name'), 'Edna')
  await screen.rerender(<Screen record={{ name: 'Fay' }} />)
  expect(name()).toBe('Edna')
})

test('what is typed after a save that has changed nothing is held, too', async () => {
  let renewDefaults = () => {}
  const Screen = ({ record }: { record: FormValues }) => {
    const { heldDefaults, renew } = useHeldDefaults(record)
    renewDefaults = renew
    return <Form {...heldDefaults} sections={sections} schema={z.looseObject({})} />
  }
  const field = () => screen.getByLabelText('Name')
  await render(<Screen record={{ name: null }} />)
  // Typed and deleted again, the field ends with an empty text where the record has null.
  for (const text of ['A', '']) await fireEvent.changeText(field(), text)
  // The record is the same as before, so the form sees no other defaults to start anew with.
  // Typing after this must still count as a change, or Cleo would replace Bea.
  await act(() => renewDefaults())
  await fireEvent.changeText(field(), 'Bea')
  await screen.rerender(<Screen record={{ name: 'Cleo' }} />)
  expect(field().props.value).toBe('Bea')
})

test('a save sends what was changed, and what one before has sent that was refused in part', async () => {
  const { result } = await renderHook(() => useHeldDefaults({ city: 'Madrid', phone: null }))
  const { findChanges, takeChanges, renew } = result.current
  // An empty text counts as equal to a stored null. This call only looks: Toledo isn't remembered
  // as sent, so the next line finds nothing to send for Madrid.
  expect(findChanges({ city: 'Toledo', phone: '' })).toEqual({ city: 'Toledo' })
  expect(takeChanges({ city: 'Madrid', phone: '' })).toEqual({})
  expect(takeChanges({ city: 'Toledo', phone: '' })).toEqual({ city: 'Toledo' })
  // Madrid equals the record, but Toledo went out just before and may have been stored, so the
  // city has to be sent again to undo it.
  expect(takeChanges({ city: 'Madrid', phone: '1' })).toEqual({ city: 'Madrid', phone: '1' })

  await act(() => renew())
  // After a renewal only the record counts, and what was sent earlier is forgotten.
  expect(result.current.takeChanges({ city: 'Madrid', phone: '' })).toEqual({})
})

test('what is stored goes out once, though another record of the same save was refused', async () => {
  const { result, rerender } = await renderHook(useHeldDefaults, { initialProps: { city: 'Madrid' } })
  // Marks the form as changed, as typing would, so that the record arriving below doesn't become
  // the new defaults.
  await act(() => result.current.heldDefaults.setDirtyFields(true))
  expect(result.current.takeChanges({ city: 'Toledo' })).toEqual({ city: 'Toledo' })
  await rerender({ city: 'Toledo' })
  expect(result.current.takeChanges({ city: 'Toledo' })).toEqual({}) // a colleague may have changed it since
  // Compared with what was stored last, Toledo, this is a change, though it is the value that the
  // form started with.
  expect(result.current.takeChanges({ city: 'Madrid' })).toEqual({ city: 'Madrid' })
})

// A sign, grouping points, a decimal comma and a unit may belong to one number. Two numbers joined
// by a hyphen, a dash or a slash are refused, not cut down to the first.
test.each([
  ['35,5', true],
  ['-1.000,50 €', true],
  ['35 h', true],
  ['35-40', false],
  ['35 – 40', false],
  ['1/2', false],
  ['1.000,-', false],
])('"%s" as one number: %s', (text, isAccepted) =>
  expect(optionalNumber.safeParse(text).success).toBe(isAccepted),
)

// The point in 8.875 has to be a decimal one: read as grouping it would give 8875, far above the
// limit. 100 itself is still allowed, and "1 0" isn't drawn together into 10.
test.each([
  ['8.875', true],
  ['33,5 %', true],
  ['100', true],
  ['100,5', false],
  ['-1', false],
  ['1 0', false],
])('"%s" as a percentage: %s', (text, isAccepted) =>
  expect(optionalPercentage.safeParse(text).success).toBe(isAccepted),
)
