/*
 * Checks the picker through what a user sees: rows found by role and name, a typed search, and the
 * values handed to the caller. The second test guards the drawing of long lists.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'

import { Picker } from './Picker'

/**
 * The values are the positions: Müller 0, Mueller & Sons 1, Schmidt 2.
 */
const projects = ['Müller', 'Mueller & Sons', 'Schmidt'].map((label, value) => ({ label, value }))

test('a search keeps "None" at the top, and a press hands on the value of the row that is seen', async () => {
  const handleChange = jest.fn()
  await render(<Picker noneLabel="None" items={projects} selectedValues={[2]} onValueChange={handleChange} />)
  expect(screen.getByRole('button', { name: /Schmidt/, selected: true })).toBeOnTheScreen()

  // Capitals on purpose, as case must not matter. Schmidt moves up from the fourth row to the
  // second, yet its press must still hand on 2.
  await fireEvent.changeText(screen.getByLabelText('Search'), 'SCHM')
  expect(screen.getByRole('button', { name: 'None' })).toBeOnTheScreen()
  expect(screen.queryByText('Müller')).toBeNull()
  await fireEvent.press(screen.getByRole('button', { name: /Schmidt/ }))
  await fireEvent.press(screen.getByRole('button', { name: 'None' }))
  expect(handleChange.mock.calls).toEqual([[2], [null]])
})

test('of a thousand choices only those in sight are drawn', async () => {
  const many = Array.from({ length: 1000 }, (_, value) => ({ label: `Project ${value}`, value }))
  await render(<Picker hasSearch={false} items={many} selectedValues={[]} onValueChange={() => {}} />)
  // `getAllByRole` throws when it finds nothing, so this also proves that some rows are drawn.
  expect(screen.getAllByRole('button').length).toBeLessThan(100)
})
