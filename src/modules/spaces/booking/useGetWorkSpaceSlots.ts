import { useLayoutEffect, useRef } from 'react'

import { getCurrentAccessId } from '@/data/context'
import { useFreshAnswer } from '@/data/graphql'
import {
  GetWorkSpaceSlotsDocument,
  type GetWorkSpaceSlotsQuery,
} from '@/data/graphql/generated/operations/GetWorkSpaceSlots'
import { Model, useDraft, useDraftState } from '@/data/rest'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { useGetBookings } from '../records/bookingQueries'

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

interface Choice {
  date: string
  slots?: SelectedSlots
}

/**
 * The day and the slots that somebody chooses of a space. The slots begin anew with each answer of the platform, and only
 * then: for another day, and when what was chosen could not be had.
 */
export function useGetWorkSpaceSlots({ workSpaceId, firstDate, bookingId }: SlotsOf) {
  // Who comes from the list of another day means that day, and not the one that was chosen before.
  const draft = useDraft(`booking of ${workSpaceId} on ${firstDate}`, () => new Model({ id: bookingId }))
  const [{ date, slots }, setChoice] = useDraftState<Choice>(draft, 'choice', { date: firstDate })
  const answer = useFreshAnswer(GetWorkSpaceSlotsDocument, { workSpaceId, date })
  const workSpaceSlots = answer.data?.spaceControl?.workSpaceSlots

  const chosenFrom = useRef(workSpaceSlots)
  const beginAnew = useEffectEvent(() => {
    // The first answer finds what was chosen before a lost line took the screen away.
    if (chosenFrom.current && workSpaceSlots) setChoice({ date })
    chosenFrom.current = workSpaceSlots ?? chosenFrom.current
  })
  useLayoutEffect(() => beginAnew(), [workSpaceSlots])

  // What was free when somebody chose it, and is theirs by now, was booked by this form before a lost line took it away.
  const isUnsure = bookingId === undefined && slots !== undefined
  const { bookings = [] } = useGetBookings({ accessIds: [getCurrentAccessId() ?? 0], skip: !isUnsure })
  const isOwn = ({ slotNumber, bookingIds }: Slot) =>
    isUnsure
      ? slotNumber in slots && bookings.some(({ id }) => bookingIds.includes(id))
      : bookingId !== undefined && bookingIds.includes(bookingId)
  const isTaken = (slot: Slot) => (slot.currentCapacity ?? 0) <= 0 && !isOwn(slot)
  const isChosen = (slot: Slot) => (slots ? slot.slotNumber in slots && !isTaken(slot) : isOwn(slot))
  const chosen = workSpaceSlots?.filter(isChosen) ?? []
  return {
    /** Known to the platform once its `commitChanges` is called. */
    draft,
    date,
    setDate: (day: string) => setChoice({ date: day }),
    workSpaceSlots: workSpaceSlots ?? [],
    /** What the booking holds itself can be chosen, however full it is. */
    isTaken,
    loadingWorkSpaceSlots: answer.loading,
    hasFailed: answer.hasFailed,
    refresh: answer.retry,
    selectedSlots: Object.fromEntries(chosen.map(({ slotNumber }) => [slotNumber, true])) as SelectedSlots,
    setSelectedSlots: (selected: SelectedSlots) => setChoice({ date, slots: selected }),
  }
}
