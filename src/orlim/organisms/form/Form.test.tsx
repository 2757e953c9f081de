import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native'
import { z } from 'zod'

import { networkErrorStore } from '@/core/network'
import { loadingStore } from '@/orlim/stores/loadingStore'

import { Form } from './Form'
import type { FormSection, FormValues } from './types'
import { useHeldDefaults } from './useHeldDefaults'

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
  expect(setIsValid).toHaveBeenLastCalledWith(false)

  await fireEvent.changeText(screen.getByLabelText('Name'), 'Ada')
  expect(setIsValid).toHaveBeenLastCalledWith(true)
  expect(screen.queryByLabelText('Secret')).toBeNull()
})

test('records with numbers and gaps fill the fields of a form', async () => {
  const fields: FormSection['fields'] = [
    { type: 'text', name: 'name', label: 'Name' },
    { type: 'numeric', name: 'children', label: 'Children' },
  ]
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
    setOnSubmit: (action: typeof submit) => (submit = action),
  }

  const { rerender } = await render(<Form {...props} defaultValues={{ name: 'Too long a name' }} />)
  await act(() => submit())
  expect(onError).toHaveBeenCalled()
  expect(sent).toEqual([])
  expect(screen.getByText('Too long')).toBeTruthy()

  await rerender(<Form {...props} defaultValues={{ name: 'Ada' }} />)
  let failure: unknown
  await act(async () => {
    try {
      await submit()
    } catch (error) {
      failure = error
    }
  })
  expect(failure).toEqual(new Error('refused'))
  expect(sent).toEqual([{ name: 'Ada' }])
  expect(loadingStore().loading).toBe(false)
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
  await screen.rerender(<Screen record={{ name: 'Bea' }} />)
  expect(name()).toBe('Bea')

  await fireEvent.changeText(screen.getByLabelText('Name'), 'Cleo')
  await screen.rerender(<Screen record={{ name: 'Dora' }} />)
  expect(name()).toBe('Cleo')

  await act(() => renewDefaults())
  expect(name()).toBe('Dora')
  await fireEvent.changeText(screen.getByLabelText('Name'), 'Edna')
  await screen.rerender(<Screen record={{ name: 'Fay' }} />)
  expect(name()).toBe('Edna')
})

test('a save sends what was changed, and what one before has sent that was refused in part', async () => {
  const { result } = await renderHook(() => useHeldDefaults({ city: 'Madrid', phone: null }))
  const { takeChanges, renew } = result.current
  expect(takeChanges({ city: 'Madrid', phone: '' })).toEqual({})
  expect(takeChanges({ city: 'Toledo', phone: '' })).toEqual({ city: 'Toledo' })
  expect(takeChanges({ city: 'Madrid', phone: '1' })).toEqual({ city: 'Madrid', phone: '1' })

  await act(() => renew())
  expect(result.current.takeChanges({ city: 'Madrid', phone: '' })).toEqual({})
})

test('a lost line takes the forms away, but not what was typed into each', async () => {
  const show = () =>
    render(
      <>
        {['one', 'other'].map(name => (
          <Form key={name} name={name} sections={sections} schema={schema} defaultValues={{ name: 'Ada' }} />
        ))}
      </>,
    )
  const names = () => screen.getAllByLabelText('Name').map(({ props }) => props.value)
  const { unmount } = await show()
  for (const [index, name] of ['Bea', 'Cleo'].entries()) {
    await fireEvent.changeText(screen.getAllByLabelText('Name')[index]!, name)
  }
  await act(async () => networkErrorStore().setConnected(false))
  await unmount()
  await act(async () => networkErrorStore().setConnected(true))

  const { unmount: leave } = await show()
  expect(names()).toEqual(['Bea', 'Cleo'])
  await leave()
  await show()
  expect(names()).toEqual(['Ada', 'Ada'])
})

test.each([
  ['returns while the platform has the old value', 'Ada', 'Bea'],
  ['does not when somebody has changed it since', 'Dora', 'Dora'],
])('what was being saved when the line was lost %s', async (_case, stored, shown) => {
  let submit = async () => {}
  // The one saves by itself; the other is saved by its screen.
  const fields = ['its own', 'the screen’s']
  const show = (name: string, isBeingSaved = false) => (
    <>
      {fields.map((button, index) => (
        <Form
          key={button}
          name={button}
          sections={sections}
          schema={schema}
          defaultValues={{ name, secret: '' }}
          onSubmit={() => new Promise(() => {})}
          setOnSubmit={action => (submit = index === 0 ? action : submit)}
          isBeingSaved={index > 0 && isBeingSaved}
        />
      ))}
    </>
  )
  const names = () => screen.getAllByLabelText('Name')
  const { rerender, unmount } = await render(show('Ada'))
  for (const index of fields.keys()) await fireEvent.changeText(names()[index]!, 'Bea')
  await act(async () => void submit())
  await rerender(show('Ada', true))
  await act(async () => networkErrorStore().setConnected(false))
  await unmount()
  await act(async () => networkErrorStore().setConnected(true))
  await render(show(stored))
  expect(names().map(({ props }) => props.value)).toEqual([shown, shown])
})

test('of two screens with one form, what was typed into either comes back', async () => {
  const show = () =>
    render(<Form name="you" sections={sections} schema={schema} defaultValues={{ name: 'Ada' }} />)
  const typed = await show()
  await fireEvent.changeText(screen.getByLabelText('Name'), 'Bea')
  const untouched = await show()
  await act(async () => networkErrorStore().setConnected(false))
  for (const { unmount } of [typed, untouched]) await unmount()
  await act(async () => networkErrorStore().setConnected(true))
  await show()
  expect(screen.getByLabelText('Name')).toHaveProp('value', 'Bea')
})
