/*
 * Draws a real Form around useReport and watches what it reports, first when the defaults change
 * from outside and then when somebody types.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { z } from 'zod'

import { Form } from '@/orlim/organisms/form/Form'

import { useReport } from './useReport'

// Stands in for the whole records module, of which the hook needs only saving. As that stays
// false, no changes are ever taken as sent.
jest.mock('../../../records', () => ({ useEmployeeDataCollectionProvider: () => ({ saving: false }) }))

test('news from the platform are no change of the person who looks at the form', async () => {
  const report = jest.fn()
  const Category = ({ name }: { name: string }) => (
    <Form
      {...useReport({ name }, report)}
      sections={[{ title: 'You', fields: [{ type: 'text', name: 'name', label: 'Name' }] }]}
      schema={z.looseObject({})}
    />
  )
  await render(<Category name="Ada" />)
  await screen.rerender(<Category name="Bea" />)
  // The new name is among the values but not among the changes, so a save would not send it.
  const unchanged = { values: { name: 'Bea' }, changes: {}, hasChanges: false, isDirty: false, isValid: true }
  expect(report).toHaveBeenLastCalledWith(unchanged)

  // Typed text differs from the held default 'Bea', so it counts as a change and makes the form
  // dirty.
  await fireEvent.changeText(screen.getByLabelText('Name'), 'Cleo')
  expect(report).toHaveBeenLastCalledWith({
    values: { name: 'Cleo' },
    changes: { name: 'Cleo' },
    hasChanges: true,
    isDirty: true,
    isValid: true,
  })
})
