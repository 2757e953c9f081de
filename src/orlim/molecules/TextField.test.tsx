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
