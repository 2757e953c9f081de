/*
 * Draws a memoised component twice and records what its effect saw.
 */
import { act, render } from '@testing-library/react-native'
import { memo, useEffect, useState } from 'react'

import { useEffectEvent } from './useEffectEvent'

test('an effect in a memoised component sees the latest render', async () => {
  const seen: number[] = []
  let draw = (_number: number) => {}
  const Counter = memo(function Counter() {
    const [number, setNumber] = useState(0)
    // Hands the setter out, so that the test can cause the second render.
    draw = setNumber
    const tell = useEffectEvent(() => void seen.push(number))
    useEffect(() => tell(), [number])
    return null
  })
  await render(<Counter />)
  await act(async () => draw(1))
  // A callback stuck at the first render would give 0 twice.
  expect(seen).toEqual([0, 1])
})
