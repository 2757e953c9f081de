import { fireEvent, render, screen } from '@testing-library/react-native'

import { TextField } from './TextField'

test('the return key hands on what was typed, also in a field that keeps its text to itself', async () => {
  const handleSubmit = jest.fn()
  await render(<TextField label="Message" onSubmitEditing={handleSubmit} />)
  await fireEvent(screen.getByLabelText('Message'), 'submitEditing', {
    nativeEvent: { text: 'Happy birthday' },
  })
  expect(handleSubmit).toHaveBeenCalledWith('Happy birthday')
})

test.each([
  ['that it must be filled in', { mandatory: true }, 'This field is mandatory'],
  ['what is wrong with it', { mandatory: true, errorText: 'Too short' }, 'Too short'],
  ['nothing more once it is filled in', { mandatory: true, value: 'Ada' }, undefined],
])('a screen reader says of a field %s', async (_, props, hint) => {
  await render(<TextField label="Name" {...props} />)
  expect(screen.getByLabelText('Name').props.accessibilityHint).toBe(hint)
})
