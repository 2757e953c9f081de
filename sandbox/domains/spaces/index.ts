/*
 * Answers the GraphQL queries and mutations about a company's bookable spaces and who holds them.
 * Reads go through spacesOf and bookingsOf, which narrow the shared tables to the caller's company
 * and to the bookings the caller may see. Changes first ask findObstacle, and only a wish without
 * one reaches book or the stored booking. Free places are counted anew from the stored bookings
 * each time, so no tally has to be kept in step.
 */
import { found, refusal } from '../../core/answer'
import { daysFromToday } from '../../core/dates'
import type { Call, Domain } from '../../core/domain'
import { textIn } from '../../core/texts'
import { company } from '../company/state'
import { people } from '../people/state'
import { bookedTimes, isFull, openingTimes, slotsOf, slotTimes, toStretches } from './slots'
import { spaces, TYPE_NAMES, type Booking, type Space } from './state'

const spacesOf = (call: Call) =>
  spaces(call).all.filter(({ company_id }) => company_id === call.me.company.id)

/** An administrator books for everybody; most people for themselves. Two of those who sign in may do less. */
function rightsOf(call: Call) {
  const { employee, access } = call.me
  // Compares the very record and not an id, so both sides have to come from the same people state.
  // A key that finds nobody gives undefined, which equals no employee.
  const isOne = (key: string) => people(call).findByKey(key) === employee
  const forEverybody = access.role === 'admin'
  return {
    id: access.id,
    cancelForEverybody: forEverybody,
    cancelForSelf: !isOne('onlooker'),
    createEditForEverybody: forEverybody,
    createEditForSelf: !isOne('onlooker') && !isOne('requests'),
  }
}

/**
 * Reading, changing and cancelling all start here, so a booking left out can't be touched either.
 * An administrator sees everybody's, but the second condition still keeps out those of other
 * companies.
 */
const bookingsOf = (call: Call) =>
  spaces(call).bookings.filter(
    ({ access_id, space_id }) =>
      (access_id === call.me.access.id || rightsOf(call).cancelForEverybody) &&
      spacesOf(call).some(({ id }) => id === space_id),
  )

const spaceOf = (call: Call, { space_id }: Booking) => found(spaces(call).all.get(space_id), 'space')

const typeName = (call: Call, { type, name }: Space) => {
  // A recording studio has no entry in TYPE_NAMES, so it shows its own name where others show a
  // translated type.
  const key = TYPE_NAMES[type]
  return key ? textIn(call.me.access.locale, key) : name
}

interface Search {
  date: string
  startTime?: string | null
  endTime?: string | null
  locationIds: number[]
  type?: string | null
}

function findSpaces(call: Call, { date, startTime, endTime, locationIds, type }: Search) {
  return spacesOf(call).flatMap(space => {
    const area = company(call).workAreas.get(space.work_area_id)
    const location = company(call).locations.get(area?.location_id)
    // An empty list means every location. A space whose area or location isn't found counts as
    // location 0 and so drops out of a search for real ids.
    if (locationIds.length > 0 && !locationIds.includes(location?.id ?? 0)) return []
    // Whoever asks for "other" means all that has no name of its own in the app.
    const knownType = TYPE_NAMES[space.type] ? space.type : 'other'
    // A recording studio counts as "other" here: a search for "other" finds it, one for
    // "recording_studio" doesn't.
    if (type && type !== knownType) return []
    const { starts, ends } = openingTimes(space)
    // Only slots that overlap the times asked for decide isFull. From 9:30 to 11:00, at a desk
    // open from 8 in slots of 2 hours, those are 8 to 10 and 10 to 12, and both must have nothing
    // left.
    return {
      isFull: isFull(call, space, date, startTime, endTime),
      locationId: location?.id,
      locationName: location?.name,
      originalCapacity: space.capacity,
      workAreaId: area?.id,
      workAreaName: area?.name,
      workSpaceDescription: space.description,
      workSpaceEndsAt: ends,
      workSpaceId: space.id,
      workSpaceName: space.name,
      workSpaceStartsAt: starts,
      workSpaceTypeName: typeName(call, space),
      workSpaceTypeValue: space.type,
    }
  })
}

interface Wish {
  accessId: number
  workSpaceId: number
  date: string
  slots: number[]
}

/** Why the wish can't be granted; nothing when it can. What `own` holds is free for it. */
function findObstacle(call: Call, { accessId, workSpaceId, date, slots }: Wish, own?: Booking) {
  const rights = rightsOf(call)
  const mayBook =
    rights.createEditForEverybody || (rights.createEditForSelf && accessId === call.me.access.id)
  if (!mayBook) return 'You may not book spaces'
  const space = spacesOf(call).find(({ id }) => id === workSpaceId)
  if (!space) return 'There is no such space'
  // Both sides are text, so this follows the calendar only while dates are written year first,
  // with month and day padded.
  if (date < daysFromToday(call, 0)) return 'This day has passed'
  // Has to come before the last check: every is true for an empty list, so an empty wish would
  // pass.
  if (slots.length === 0) return 'Nothing was chosen'
  const offered = slotsOf(call, space, date)
  // A number that the space doesn't offer matches no entry, so it isn't free either.
  const isFree = (slot: number) =>
    offered.some(({ number, left, holders }) => {
      // When a desk booking moves from slots 1 and 2 to 2 and 3 of the same day, slot 2 has
      // nothing left, yet the booking itself holds it.
      const isOwn = !!own && holders.includes(own)
      // Matters where a space is shared: with places left, one person could otherwise hold the
      // same slot in two bookings.
      const isTwice = holders.some(holder => holder !== own && holder.access_id === accessId)
      return number === slot && (isOwn || left > 0) && !isTwice
    })
  return slots.every(isFree) ? undefined : 'Somebody else has been faster'
}

/**
 * Checks nothing itself, so findObstacle has to come first. The slots are passed apart from the
 * wish because each booking takes just one stretch of them.
 */
const book = (call: Call, { accessId, workSpaceId, date }: Wish, slots: number[]) =>
  spaces(call).bookings.add({ access_id: accessId, space_id: workSpaceId, date, slots })

export const domain: Domain = {
  schemaAdditions: 'extend enum SpaceControlWorkSpaceWorkSpaceTypeEnum { recording_studio }',
  resolvers: {
    spaceControl: {
      bookingContextlessPermissions: (_source, _args, call) => [rightsOf(call)],
      // No list means all bookings the caller may see; an empty list means none.
      bookings: (_source, { accessIds }: { accessIds?: number[] | null }, call) =>
        bookingsOf(call).filter(({ access_id }) => !accessIds || accessIds.includes(access_id)),
      booking: (_source, { id }: { id: number }, call) =>
        bookingsOf(call).find(booking => booking.id === id) ?? null,
      workSpaces: (_source, _args, call) => spacesOf(call),
      workSpaceWithBookingsConnection: (_source, search: Search, call) => ({
        nodes: findSpaces(call, search),
      }),
      workSpaceSlots: (_source, { date, workSpaceId }: { date: string; workSpaceId: number }, call) => {
        const space = found(
          spacesOf(call).find(({ id }) => id === workSpaceId),
          'space',
        )
        // At a shared table for 3 with two holders in a slot, currentCapacity is 1 and bookingIds
        // names both. A space that isn't shared drops to 0 with its first holder, whatever its
        // capacity.
        return slotsOf(call, space, date).map(({ number, holders, left }) => ({
          allowMultipleBookings: !!space.is_shared,
          bookingIds: holders.map(({ id }) => id),
          currentCapacity: left,
          endsAt: slotTimes(space, number).ends,
          originalCapacity: space.capacity,
          slotNumber: number,
          startsAt: slotTimes(space, number).starts,
          workSpaceId,
        }))
      },
    },

    SpaceControlBooking: {
      access: ({ access_id }: Booking, _args, call) => people(call).accesses.get(access_id),
      capacity: () => 1,
      startsAt: (booking: Booking, _args, call) => bookedTimes(spaceOf(call, booking), booking).starts,
      endsAt: (booking: Booking, _args, call) => bookedTimes(spaceOf(call, booking), booking).ends,
      status: () => 'active',
      workSpace: (booking: Booking, _args, call) => spaceOf(call, booking),
    },

    SpaceControlWorkSpace: {
      allowMultipleBookings: ({ is_shared }: Space) => !!is_shared,
      startTime: (space: Space) => openingTimes(space).starts,
      endTime: (space: Space) => openingTimes(space).ends,
      slotDuration: ({ slot_hours }: Space) => slot_hours * 60,
      slotSetup: () => null,
      slotStructure: () => null,
      workArea: ({ work_area_id }: Space, _args, call) => company(call).workAreas.get(work_area_id),
      workSpaceTypeName: (space: Space, _args, call) => typeName(call, space),
      workSpaceTypeValue: ({ type }: Space) => type,
    },

    spaceControlMutations: {
      bulkCreateSpacecontrolBooking: (_source, wish: Wish, call) => {
        const obstacle = findObstacle(call, wish)
        if (obstacle) return refusal(obstacle)
        // Slots 1, 2 and 4 become two bookings, one of 1 and 2, one of 4. All were checked before
        // the first is added, so a refusal leaves nothing half booked.
        return { bookings: toStretches(wish.slots).map(slots => book(call, wish, slots)) }
      },
      /** The first stretch keeps the booking; what lies apart from it becomes one of its own. */
      bulkUpdateSpacecontrolBooking: (_source, { ids, ...wish }: Wish & { ids: number[] }, call) => {
        const booking = bookingsOf(call).find(({ id }) => ids.includes(id))
        if (!booking || ids.length !== 1) return refusal('There is no such booking')
        const obstacle = findObstacle(call, wish, booking)
        if (obstacle) return refusal(obstacle)
        // The default is there for the type: findObstacle has already refused an empty list, so
        // there is a first stretch.
        const [first = [], ...others] = toStretches(wish.slots)
        Object.assign(booking, { space_id: wish.workSpaceId, date: wish.date, slots: first })
        return { bookings: [booking, ...others.map(slots => book(call, wish, slots))] }
      },
      bulkCancelSpacecontrolBooking: (_source, { ids }: { ids: number[] }, call) => {
        const bookings = bookingsOf(call).filter(({ id }) => ids.includes(id))
        // All or nothing: one id that is unknown or out of the caller's sight stops the lot before
        // anything is removed. An id sent twice is refused too, since it finds only one booking.
        if (bookings.length < ids.length) return refusal('There is no such booking')
        if (!rightsOf(call).cancelForSelf) return refusal('You may not cancel bookings')
        for (const { id } of bookings) spaces(call).bookings.remove(id)
        return { bookings }
      },
    },
  },
}
