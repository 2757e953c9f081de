/*
 * Tests NumberField on a real WorkingCopy, inside a form context cut down to what the field uses.
 * Typing goes through the field into the copy, and read gathers the text, the cents and whether
 * the number is refused. Typed text lives in the copy, not in the component, so a form can be
 * unmounted and opened again on the same copy without losing it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { observer } from 'mobx-react-lite'
import type { ComponentProps } from 'react'

import { initializeI18n } from '@/core/i18n'

import { factsWith } from '../../records/testing/formFacts'
import { WorkingCopy } from '../../records/workingCopy/WorkingCopy'
import { ExpenseFormContext } from '../formContext'
import { validateNumbers } from '../validateExpensable'
import { NumberField } from './NumberField'

beforeAll(() => initializeI18n())

const facts = factsWith()

async function open(copy = new WorkingCopy({ resource_type: 'Expense', status: 'draft' }, facts)) {
  const Form = observer(function Form() {
    const form = { workingCopy: copy, places: new Map(), errorMessages: validateNumbers(copy) }
    return (
      <ExpenseFormContext value={form as unknown as ComponentProps<typeof ExpenseFormContext>['value']}>
        <NumberField
          name="amount"
          label="Total"
          value={copy.expensable.get('amount')}
          onChange={amount => copy.edit({ amount })}
        />
      </ExpenseFormContext>
    )
  })
  const { unmount } = await render(<Form />)
  const field = () => screen.getByLabelText(/^Total/)
  return {
    copy,
    unmount,
    type: (text: string) => fireEvent.changeText(field(), text),
    read: () => ({
      text: String(field().props.value),
      amount: copy.expensable.get('amount'),
      isRefused: screen.queryByText('This field must be a number') !== null,
    }),
  }
}

// The comma sets off the cents, so '12,50' makes 1250, while the dot in '1.234' groups thousands
// and makes 123400. Empty text and '12,-' both give null, but only the second is refused.
test.each([
  ['12,50', 1250, false],
  ['1.234', 123_400, false],
  ['', null, false],
  ['12,-', null, true],
])('“%s” stands as it was typed, and makes %p cents', async (text, amount, isRefused) => {
  const { type, read } = await open()
  await type(text)
  expect(read()).toEqual({ text, amount, isRefused })
})

test('a text that was typed outlives the form, but not what a receipt has brought in its place', async () => {
  const { copy, type, unmount } = await open()
  await type('10 12')
  await unmount() // as while a receipt is read
  const { read } = await open(copy)
  expect(read()).toEqual({ text: '10 12', amount: null, isRefused: true })

  await act(() => copy.edit({ amount: 900 }))
  expect(read()).toEqual({ text: '9', amount: 900, isRefused: false })
  // '10 12' was read as null, too: it would show again here had it not been deleted when 900 came.
  await act(() => copy.edit({ amount: null }))
  expect(read()).toEqual({ text: '', amount: null, isRefused: false })
})
