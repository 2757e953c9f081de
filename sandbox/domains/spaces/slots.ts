import type { Call } from '../../core/domain'
import { spaces, type Booking, type Space } from './state'

const time = (hour: number) => `${String(hour).padStart(2, '0')}:00`

/** "9:30" and "09:30:00" are the same time. */
const toHours = (text: string) => {
  const [hours = 0, minutes = 0] = text.split(':').map(Number)
  return hours + minutes / 60
}

export const openingTimes = ({ opens, closes }: Space) => ({ starts: time(opens), ends: time(closes) })

export const slotTimes = ({ opens, slot_hours }: Space, number: number) => ({
  starts: time(opens + (number - 1) * slot_hours),
  ends: time(opens + number * slot_hours),
})

/** What can be booked of a space on a day, and what is left of it. */
export function slotsOf(call: Call, space: Space, date: string) {
  const bookings = spaces(call).bookings.filter(
    booking => booking.space_id === space.id && booking.date === date,
  )
  const count = Math.floor((space.closes - space.opens) / space.slot_hours)
  return Array.from({ length: count }, (_, index) => {
    const number = index + 1
    const holders = bookings.filter(({ slots }) => slots.includes(number))
    const isTaken = !space.is_shared && holders.length > 0
    return { number, holders, left: isTaken ? 0 : space.capacity - holders.length }
  })
}

/** Whether nothing is left between two times. Outside the opening hours the whole day counts, or nobody could plan in the evening. */
export function isFull(call: Call, space: Space, date: string, from?: string | null, to?: string | null) {
  const start = from ? toHours(from) : 0
  const end = to && toHours(to) > start ? toHours(to) : 24
  const slots = slotsOf(call, space, date)
  const wanted = slots.filter(
    ({ number }) =>
      toHours(slotTimes(space, number).starts) < end && toHours(slotTimes(space, number).ends) > start,
  )
  return (wanted.length > 0 ? wanted : slots).every(({ left }) => left <= 0)
}

/** Slots that follow each other make one booking; each gap begins another. */
export const toStretches = (slots: readonly number[]) =>
  [...new Set(slots)]
    .sort((one, other) => one - other)
    .reduce<number[][]>((stretches, slot) => {
      const last = stretches.at(-1)
      if (last?.at(-1) === slot - 1) last.push(slot)
      else stretches.push([slot])
      return stretches
    }, [])

export const bookedTimes = (space: Space, { slots }: Booking) => ({
  starts: slotTimes(space, Math.min(...slots)).starts,
  ends: slotTimes(space, Math.max(...slots)).ends,
})
