/*
 * Renders useFollowing once and then changes the listed record and the draft directly, to see when
 * one reaches the other.
 */
import { renderHook } from '@testing-library/react-native'
import { useEffect } from 'react'

import { Model } from './Model'
import { useFollowing } from './useFollowing'

test('an open form shows what an earlier save has brought, but nothing pushes off what somebody types', async () => {
  const listed = new Model<{ hours: number; half?: string }>({ hours: 2 })
  const draft = new Model(listed.toJS())
  await renderHook(() => {
    // This effect runs after the hook's layout effect, so the reaction is already listening.
    useEffect(() => listed.receive({ hours: 2.5 }), []) // it comes while the form is being drawn
    useFollowing(draft, listed)
  })
  expect(draft.toJS()).toEqual({ hours: 2.5 })

  listed.receive({ hours: 3 })
  expect(draft.toJS()).toEqual({ hours: 3 })

  draft.set({ hours: 4 })
  // One edited field stops all following: even the untouched half stays out.
  listed.receive({ hours: 0, half: 'first' })
  expect([draft.toJS(), draft.changes]).toEqual([{ hours: 4 }, { hours: 4 }])
})
