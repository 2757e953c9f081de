import { useState } from 'react'

import { useFreshAnswer } from '@/data/graphql'
import {
  GetWorkSpaceSlotsDocument,
  type GetWorkSpaceSlotsQuery,
} from '@/data/graphql/generated/operations/GetWorkSpaceSlots'

import { useChosenDay } from '../records/useChosenDay'

export type Slot = NonNullable<GetWorkSpaceSlotsQuery['spaceControl']>['workSpaceSlots'][number]

/** The numbers of the slots that are ticked. */
export type SelectedSlots = Readonly<Record<number, true>>

interface SlotsOf {
  workSpaceId: number
  /** The day that shows at first. */
  firstDate: string
  /** The booking that is being changed: its own slots are ticked at first. */
  bookingId?: number
}

/**
 * The day and the slots that somebody chooses of a space. The slots begin anew with each answer of the platform, and only
 * then: for another day, and when what was chosen could not be had.
 */
export function useGetWorkSpaceSlots({ workSpaceId, firstDate, bookingId }: SlotsOf) {
  const [date, setDate] = useChosenDay(firstDate)
  const answer = useFreshAnswer(GetWorkSpaceSlotsDocument, { workSpaceId, date })
  const workSpaceSlots = answer.data?.spaceControl?.workSpaceSlots
  const isOwn = (slot: Slot) => bookingId !== undefined && slot.bookingIds.includes(bookingId)

  const [chosenFrom, setChosenFrom] = useState(workSpaceSlots)
  const [selectedSlots, setSelectedSlots] = useState<SelectedSlots>({})
  if (chosenFrom !== workSpaceSlots) {
    const own = workSpaceSlots?.filter(isOwn) ?? []
    setChosenFrom(workSpaceSlots)
    setSelectedSlots(Object.fromEntries(own.map(({ slotNumber }) => [slotNumber, true])))
  }
  return {
    date,
    setDate,
    workSpaceSlots: workSpaceSlots ?? [],
    /** What the booking holds itself can be chosen, however full it is. */
    isTaken: (slot: Slot) => (slot.currentCapacity ?? 0) <= 0 && !isOwn(slot),
    loadingWorkSpaceSlots: answer.loading,
    hasFailed: answer.hasFailed,
    refresh: answer.retry,
    selectedSlots,
    setSelectedSlots,
  }
}
