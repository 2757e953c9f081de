import { useState } from 'react'

import { useDay } from '@/core/hooks'

/** The day that somebody needs a space on, as "2026-12-24". One that has passed since it was chosen gives way to today. */
export function useChosenDay(first: string) {
  const today = useDay()
  const [choice, setChoice] = useState({ date: first, chosenOn: today })
  const hasPassed = choice.chosenOn <= choice.date && choice.date < today
  const choose = (date: string) => setChoice({ date, chosenOn: today })
  return [hasPassed ? today : choice.date, choose] as const
}
