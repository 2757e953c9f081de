/*
 * Drives a browser through booking desks and booths: finding, booking, changing and cancelling,
 * then the same against a rival, refusals, lost answers and a cut line. Each journey builds its
 * helpers with spacesOf from its own walk and acts on screen as the employee. What the platform
 * has stored is read through separate clients, so a screen that merely claims success is not
 * enough. Later steps build on the bookings of earlier ones, so their order counts.
 */
import { GetSpaceControlBookingsDocument, GetWorkSpaceSlotsDocument } from '@/data/graphql/generated'
import { BulkCreateSpacecontrolBookingDocument } from '@/data/graphql/generated/operations/BulkCreateSpacecontrolBooking'
import type { GetSpaceControlBookingsQuery } from '@/data/graphql/generated/operations/GetSpaceControlBookings'
import {
  GetWorkSpacesDocument,
  type GetWorkSpacesQuery,
} from '@/data/graphql/generated/operations/GetWorkSpaces'
import type { GetWorkSpaceSlotsQuery } from '@/data/graphql/generated/operations/GetWorkSpaceSlots'
import { signIn as callAs } from '~/sandbox/testClient'
import { journey, type Journey } from './harness'
import { MORNING, TODAY } from './harness/clockWidget'
import { openFromMore, pressOnSheet, sheetButton } from './harness/sheets'
import { until } from './harness/until'

/**
 * The first journey starts on May 20, as its filter shows, so these are the two days after. Labels
 * such as 'May 21, 2026' and '05/22' are spelt out in the steps and have to move along with them.
 */
const THURSDAY = '2026-05-21'
const FRIDAY = '2026-05-22'

const spacesOf = ({ page, platform, signIn }: Journey) => {
  // What lies below a screen is still in the page: the last one is in sight.
  const button = (name: string | RegExp) => page.getByRole('button', { name }).last()
  // Playwright matches a string name as a part of the whole, so '09:00 - 10:00' also finds a slot
  // called '09:00 - 10:00, Booked'. Where the difference matters, pass an anchored pattern or the
  // longer name.
  const slot = (name: string | RegExp) => page.getByRole('checkbox', { name }).last()
  return {
    button,
    slot,
    back: () => button('Back').click(),
    // A journey that is signed in already passes true and keeps its session. The last wait is for
    // a row ending in 'person' or 'people', which shows that the spaces themselves have arrived.
    async openList(type: string, isSignedIn = false) {
      if (!isSignedIn) await signIn('employee')
      await openFromMore(page, 'Spaces')
      await button('New booking').click()
      await pressOnSheet(button(type))
      await button(/(person|people)$/).waitFor()
    },
    // A field is a button whose name begins with the label and goes on with the value, hence the
    // match on the start alone. The label enters the pattern unescaped, so it must hold no special
    // characters. Waiting for the dialog to go keeps the next pick from meeting two of them.
    async pick(field: string, value: string) {
      await button(new RegExp(`^${field}`)).click()
      const dialog = page.getByRole('dialog')
      await dialog.getByLabel(field).last().fill(value)
      await dialog.getByRole('button', { name: 'Choose' }).click()
      await dialog.waitFor({ state: 'detached' })
    },
    /** Who holds which slots of a space, as the platform knows it: 1 where there is room, 0 where there is none. */
    async readSlots(name: string, date: string) {
      // A client of its own leaves the page's session as it is. The name leads to the id, and the
      // id to the slots of that day; capacities 0, 0, 1, 0, 0 become '00100', in the platform's
      // order. Without slots in the answer the text is empty.
      const colleague = await callAs(platform.url, 'manager')
      const { data: known } = await colleague.graphql(GetWorkSpacesDocument)
      const space = (known as GetWorkSpacesQuery).spaceControl?.workSpaces.find(each => each.name === name)
      const { data } = await colleague.graphql(GetWorkSpaceSlotsDocument, { workSpaceId: space?.id, date })
      const slots = (data as GetWorkSpaceSlotsQuery).spaceControl?.workSpaceSlots ?? []
      return { workSpaceId: space?.id, left: slots.map(({ currentCapacity }) => currentCapacity).join('') }
    },
    /** The employee's own bookings of a space. */
    async readBookings(name: string) {
      // The platform's order is kept, and the comparisons with toEqual rely on it. A booking of
      // neighbouring slots is one entry: 08:00 - 10:00 with 10:00 - 12:00 reads '08:00 - 12:00'.
      const { data } = await (await callAs(platform.url, 'employee')).graphql(GetSpaceControlBookingsDocument)
      const bookings = (data as GetSpaceControlBookingsQuery).spaceControl?.bookings ?? []
      return bookings
        .filter(({ workSpace }) => workSpace?.name === name)
        .map(({ date, startsAt, endsAt }) => `${date} ${startsAt} - ${endsAt}`)
    },
  }
}

journey(
  'a free desk is found by day, time and place, booked, moved to another day and given back',
  async walk => {
    const { page } = walk
    const { button, slot, back, openList, pick, readSlots, readBookings } = spacesOf(walk)
    // The employee holds this booking from the outset. It stays in each expected list, so a change
    // or cancellation that hit the wrong booking would show.
    const BEFORE = ['2026-05-20 08:00 - 12:00']
    await openList('Book desk')
    await button(/^Desk with a view of the sea/).waitFor()

    // Left half-way, the filter forgets day and times, and keeps the place for the next time.
    await button('Filter').click()
    await pick('Date', FRIDAY)
    await button(/^Location/).click()
    await button('Madrid').click()
    // Both values must have reached the form before it is left, or what is kept and forgotten
    // afterwards would prove nothing.
    await button(/^Location.*Madrid/).waitFor()
    await button(/^Date.*05\/22/).waitFor()
    await back()
    await button('Date: May 20').waitFor()
    expect(await page.getByText('Location: Madrid').count()).toBe(0)

    await button('Filter').click()
    await button(/^Location.*Madrid/).waitFor()
    await button(/^Date.*05\/20/).waitFor()
    await pick('Date', THURSDAY)
    await pick('From', '08:00')
    await pick('To', '12:00')
    await button('Show results').click()
    await button('Date: May 21').waitFor()
    await button('End: 12:00').waitFor()
    // A count is taken at once, without waiting, so the labels of the new search have to be there
    // first. The desk returns when the Madrid label goes, though day and times still apply: it was
    // the place that hid it.
    expect(await button(/^Desk with a view of the sea/).count()).toBe(0)
    await button('Delete, Location: Madrid').click()
    await button(/^Desk with a view of the sea/).waitFor()

    await button(/^Standing desk.*(person|people)$/).click()
    await slot('08:00 - 10:00').click()
    await slot('10:00 - 12:00').click()
    await button('Confirm').click()
    await page.getByText('Booking created successfully').waitFor()
    await page.getByText('May 21, 2026').waitFor()
    // The booking took the first two digits. The last two are full on this day anyway, as the
    // reading after the move shows with '11100'.
    expect(await readSlots('Standing desk', THURSDAY)).toMatchObject({ left: '00100' })
    expect(await readBookings('Standing desk')).toEqual([...BEFORE, `${THURSDAY} 08:00 - 12:00`])

    await button(/^Standing desk.*08:00 - 12:00/).click()
    await button('Edit booking').click()
    await slot('10:00 - 12:00').waitFor()
    expect(await page.getByRole('checkbox', { checked: true }).count()).toBe(2)
    await pick('Date', FRIDAY)
    // The anchors pass over a slot whose name goes on after the time, as that of a booked one
    // does. This slot is full on Thursday, so the click has to wait for Friday's slots.
    await slot(/^14:00 - 16:00$/).click()
    // One tick, not three: the two slots held on Thursday do not come along to the new day.
    expect(await page.getByRole('checkbox', { checked: true }).count()).toBe(1)
    await button('Save changes').click()
    await page.getByText('May 22, 2026').waitFor()
    expect(await page.getByText('May 21, 2026').count()).toBe(0)
    expect(await readSlots('Standing desk', THURSDAY)).toMatchObject({ left: '11100' })
    // Counted in steps of two hours from 08:00, 14:00 - 16:00 is the fourth slot, hence the fourth
    // digit. Thursday has its first two back, so the booking was moved and not doubled.
    expect(await readSlots('Standing desk', FRIDAY)).toMatchObject({ left: '11101' })
    expect(await readBookings('Standing desk')).toEqual([...BEFORE, `${FRIDAY} 14:00 - 16:00`])

    await button(/^Standing desk.*14:00 - 16:00/).click()
    await button('Delete booking').click()
    await pressOnSheet(sheetButton(page, 'Delete'))
    await page.getByText('Saved successfully').waitFor()
    expect(await page.getByText('May 22, 2026').count()).toBe(0)
    expect(await readSlots('Standing desk', FRIDAY)).toMatchObject({ left: '11111' })
    expect(await readBookings('Standing desk')).toEqual(BEFORE)
  },
  MORNING,
)

journey(
  'whoever comes second for the last place is told so, and no refusal passes for a success',
  async walk => {
    const { page, platform } = walk
    const { button, slot, back, openList, readSlots, readBookings } = spacesOf(walk)
    // Runs a press and demands an error notice of its own. Without the first wait, a notice left
    // from an earlier press would satisfy the last one.
    const toldOf = async (press: () => Promise<unknown>) => {
      await page.getByText('An error has occurred').waitFor({ state: 'detached' }) // the last one's
      await press()
      await page.getByText('An error has occurred').waitFor()
    }
    await openList('Book booth')
    await button(/^Phone booth/).click()
    await slot('09:00 - 10:00').click()
    const { workSpaceId } = await readSlots('Phone booth', TODAY)
    const wish = { workSpaceId, accessId: 1001, date: TODAY, slots: [2], capacity: 1 }
    // The manager takes the hour between the employee's tick and Confirm. Done before the tick,
    // the slot would already be full on screen and the refusal would never be met.
    await (await callAs(platform.url, 'manager')).graphql(BulkCreateSpacecontrolBookingDocument, wish)
    await toldOf(() => button('Confirm').click())
    await slot('09:00 - 10:00, Booked').waitFor()
    expect(await readBookings('Phone booth')).toEqual([])

    await slot('10:00 - 11:00').click()
    await button('Confirm').click()
    await button(/^Phone booth.*10:00 - 11:00/).click()

    const refusal = { errors: [{ type: 'invalid', message: 'The office is closed' }] }
    // Both refusals can be queued up front because each is tied to its operation: saving the
    // change meets one, cancelling the other.
    await platform.next({ operation: 'BulkUpdateSpaceControlBooking', ...refusal })
    await platform.next({ operation: 'BulkCancelSpacecontrolBooking', ...refusal })
    await button('Edit booking').click()
    await slot('12:00 - 13:00').click()
    await toldOf(() => button('Save changes').click())
    await slot('12:00 - 13:00').waitFor()
    // Two hours were chosen when the change was refused, the booked one and the new one; a single
    // tick may remain.
    expect(await page.getByRole('checkbox', { checked: true }).count()).toBe(1)
    await back()

    await button('Delete booking').click()
    await toldOf(() => pressOnSheet(sheetButton(page, 'Delete')))
    await back()
    await button(/^Phone booth.*10:00 - 11:00/).waitFor()
    expect(await readBookings('Phone booth')).toEqual([`${TODAY} 10:00 - 11:00`])
  },
  MORNING,
)

journey(
  'a booking is made, changed into one more slot and given back though all answers are lost',
  async walk => {
    const { page, platform } = walk
    const { button, slot, openList, readBookings } = spacesOf(walk)
    await openList('Book booth')
    await button(/^Phone booth/).click()
    await slot('10:00 - 11:00').click()
    // The platform does the work, but the app does not hear of it. The exact list below holds one
    // entry, so finding out what happened must not book a second time.
    await platform.loseAnswer('BulkCreateSpacecontrolBooking')
    await button('Confirm').click()
    await page.getByText('Booking created successfully').waitFor()
    expect(await readBookings('Phone booth')).toEqual([`${TODAY} 10:00 - 11:00`])

    await button(/^Phone booth.*10:00 - 11:00/).click()
    await button('Edit booking').click()
    await slot('12:00 - 13:00').click()
    await platform.loseAnswer('BulkUpdateSpaceControlBooking')
    await button('Save changes').click()
    // The added hour does not adjoin the first, so it stands as a booking of its own. Cancelling
    // it has to leave 10:00 - 11:00 alone.
    await button(/^Phone booth.*12:00 - 13:00/).click()
    await platform.loseAnswer('BulkCancelSpacecontrolBooking')
    await button('Delete booking').click()
    await pressOnSheet(sheetButton(page, 'Delete'))
    await page.getByText('Saved successfully').waitFor()
    expect(await readBookings('Phone booth')).toEqual([`${TODAY} 10:00 - 11:00`])

    // Booked unheard, and meant for another hour since.
    await button('New booking').click()
    await pressOnSheet(button('Book booth'))
    await button(/^Phone booth.*(person|people)$/).click()
    await slot('14:00 - 15:00').click()
    await platform.loseAnswer('BulkCreateSpacecontrolBooking')
    // With the list of bookings lost as well, the app cannot learn whether 14:00 - 15:00 was
    // booked and has to report an error. Were the list readable, it could find the booking and
    // report success, as above.
    await platform.loseAnswer('GetSpaceControlBookings', 9)
    await button('Confirm').click()
    await page.getByText('An error has occurred').waitFor()
    await platform.clearNext()
    await slot('15:00 - 16:00').click()
    await button('Confirm').click()
    await button(/^Phone booth.*15:00 - 16:00/).waitFor()
    // 14:00 - 15:00 is missing on purpose: the booking made unheard must not survive beside the
    // one for the hour chosen later.
    const booked = [`${TODAY} 10:00 - 11:00`, `${TODAY} 15:00 - 16:00`]
    expect(await readBookings('Phone booth')).toEqual(booked)
  },
  MORNING,
)

journey(
  'a booth whose booking the line cuts short is booked once, and the next booking begins anew',
  async walk => {
    const { page, platform } = walk
    const { button, slot, openList, readBookings } = spacesOf(walk)
    await openList('Book booth')
    await button(/^Phone booth/).click()
    await slot('10:00 - 11:00').click()
    await platform.next({ operation: 'BulkCreateSpacecontrolBooking', hold: 60_000 })
    await button('Confirm').click()
    const isThere = async () => (await readBookings('Phone booth')).length === 1
    // The answer is held for a minute, but the booking is stored before that. Cutting the line
    // earlier might stop the request itself, which would be another case.
    await until(page, 'the platform has the booking', isThere)
    platform.expectLostLine()
    await page.context().setOffline(true)
    await page.getByRole('heading', { name: 'There is no connection' }).waitFor()
    await page.context().setOffline(false)
    await page.getByText('Booking created successfully').waitFor()
    await button(/^Phone booth.*10:00 - 11:00/).waitFor()

    // The second booking differs from the first in its hour alone. Both must be listed, so the app
    // may not take it for a repetition of the one that was cut short.
    await openList('Book booth', true)
    await button(/^Phone booth/).click()
    await slot('12:00 - 13:00').click()
    await button('Confirm').click()
    await button(/^Phone booth.*12:00 - 13:00/).waitFor()
    const booked = [`${TODAY} 10:00 - 11:00`, `${TODAY} 12:00 - 13:00`]
    expect(await readBookings('Phone booth')).toEqual(booked)
  },
  MORNING,
)
