import { useState } from 'react'

import { useFreshAnswer } from '@/data/graphql'
import {
  GetWorkSpaceSlotsDocument,
  type GetWorkSpaceSlotsQuery,
} from '@/data/graphql/generated/operations/GetWorkSpaceSlots'

export type Slot = NonNullable<GetWorkSpaceSlotsQuery['spaceControl']>['workSpaceSlots'][number]

/** The numbers of the slots that are ticked. */
export type SelectedSlots = Readonly<Record<number, true>>

interface SlotsOf {
  workSpaceId: number
  date: string
  /** The booking that is being changed: its own slots are ticked at first. */
  bookingId?: number
}

/**
 * What can be booked of a space on a day, and what somebody has chosen of it. The choice begins anew with each answer
 * of the platform, and only then: for another day, and when what was chosen could not be had.
 */
export function useGetWorkSpaceSlots({ workSpaceId, date, bookingId }: SlotsOf) {
  const answer = useFreshAnswer(GetWorkSpaceSlotsDocument, { workSpaceId, date })
  const workSpaceSlots = answer.data?.spaceControl?.workSpaceSlots
  const [chosenFrom, setChosenFrom] = useState(workSpaceSlots)
  const [selectedSlots, setSelectedSlots] = useState<SelectedSlots>({})
  if (chosenFrom !== workSpaceSlots) {
    const own = workSpaceSlots?.filter(slot => bookingId !== undefined && slot.bookingIds.includes(bookingId))
    setChosenFrom(workSpaceSlots)
    setSelectedSlots(Object.fromEntries((own ?? []).map(({ slotNumber }) => [slotNumber, true])))
  }
  return {
    workSpaceSlots: workSpaceSlots ?? [],
    loadingWorkSpaceSlots: answer.loading,
    hasFailed: answer.hasFailed,
    refresh: answer.retry,
    selectedSlots,
    setSelectedSlots,
  }
}
