/*
 * Checks what the text field tells others: its caller, when return is pressed, and a screen
 * reader, through the hint beside its name.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'

import { TextField } from './TextField'

test('the return key hands on what was typed, also in a field that keeps its text to itself', async () => {
  const handleSubmit = jest.fn()
  // No `value` is passed, so the text can only come from the event itself.
  await render(<TextField label="Message" onSubmitEditing={handleSubmit} />)
  await fireEvent(screen.getByLabelText('Message'), 'submitEditing', {
    nativeEvent: { text: 'Happy birthday' },
  })
  expect(handleSubmit).toHaveBeenCalledWith('Happy birthday')
})

// Each case gives the end of the test's name, the props beside the label, and the hint expected.
// An error takes the place of the mandatory note: with both, only 'Too short' is heard.
test.each([
  ['that it must be filled in', { mandatory: true }, 'This field is mandatory'],
  ['what is wrong with it', { mandatory: true, errorText: 'Too short' }, 'Too short'],
  ['its name, where the value is read in its place', { mandatory: true, value: 'Ada' }, 'Name'],
  [
    'both, where the placeholder is',
    { mandatory: true, placeholder: 'As on your passport' },
    'Name, This field is mandatory',
  ],
  ['nothing more where that says the same', { placeholder: 'Name' }, undefined],
])('a screen reader says of a field %s', async (_, props, hint) => {
  await render(<TextField label="Name" {...props} />)
  // `undefined` stands for no hint at all; an empty text would fail.
  expect(screen.getByLabelText('Name').props.accessibilityHint).toBe(hint)
})
