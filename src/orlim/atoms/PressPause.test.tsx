/*
 * Checks with fake timers that a change of `meaning` makes both kinds of pressable inside a
 * `PressPause` deaf for a second.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'

import { Button } from './Button'
import { PressPause } from './PressPause'
import { Touchable } from './Touchable'

beforeEach(() => jest.useFakeTimers())

test('the second tap of a double tap doesn’t reach the button that has taken the first one’s place', async () => {
  const onPress = jest.fn()
  // Both share one `onPress`, so a round of presses that gets through adds two calls.
  const draw = (meaning: string) => (
    <PressPause meaning={meaning}>
      <Button title={meaning} onPress={onPress} />
      <Touchable accessibilityLabel={`${meaning}, too`} onPress={onPress} />
    </PressPause>
  )
  const pressBoth = async () => {
    for (const button of screen.getAllByRole('button')) await fireEvent.press(button)
  }
  const { rerender } = await render(draw('Clock out'))
  await pressBoth()
  expect(onPress).toHaveBeenCalledTimes(2)

  await rerender(draw('busy'))
  await act(async () => jest.advanceTimersByTime(900))
  // At the next presses 1800 ms have gone by since "busy", but only 900 since this change, so the
  // count stays at 2.
  await rerender(draw('Clock in')) // the second begins anew
  await act(async () => jest.advanceTimersByTime(900))
  await pressBoth()
  expect(onPress).toHaveBeenCalledTimes(2)

  await act(async () => jest.advanceTimersByTime(100))
  await pressBoth()
  expect(onPress).toHaveBeenCalledTimes(4)
})
