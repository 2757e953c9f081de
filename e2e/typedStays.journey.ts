/*
 * Checks that a half-filled form keeps what was typed when the connection drops and returns and,
 * where a link is given, when a tapped notification puts another screen over it. The table of
 * forms feeds the loop at the end, which registers a journey for each entry. A journey runs
 * prepare, open and fill with the hands bound to its page, and takes a look before and after
 * filling; later looks must equal the filled one. Since look repeats glance until two in a row
 * agree, no comparison is made on a moving screen.
 */
import { isDeepStrictEqual } from 'node:util'

import { journey, type Journey } from './harness'
import { MORNING } from './harness/clockWidget'
import { openFromMore, pressOnSheet } from './harness/sheets'
import { openSettings } from './harness/signOut'
import { timesheetTab } from './harness/timesheet'
import { until } from './harness/until'

/** What somebody does in any form. */
const handsOf = (walk: Journey) => {
  const { page } = walk
  const { open: openTimesheet, day } = timesheetTab(walk)
  // A string has to match the whole name, while a pattern may match part of it. Hidden buttons are
  // dropped and the first of the rest is taken, because click fails on a locator with several
  // matches.
  const press = (name: string | RegExp) =>
    page
      .getByRole('button', { name, exact: typeof name === 'string' })
      .filter({ visible: true })
      .first()
      .click()
  return {
    press,
    tab: (name: string | RegExp) => page.getByRole('tab', { name }).last().click(),
    // A label can also belong to something that takes no text, so only inputs and textareas count;
    // among the visible ones the last in the document is written to.
    write: (field: string, text: string) =>
      page.getByLabel(field).and(page.locator('input, textarea')).filter({ visible: true }).last().fill(text),
    async openDay(name: string) {
      await openTimesheet()
      await day(new RegExp(`^${name}`)).click()
    },
    openSettings: () => openSettings(page),
    openFromMore: (name: string) => openFromMore(page, name),
    pressOnSheet: (name: string | RegExp) =>
      pressOnSheet(page.getByRole('button', { name }).filter({ visible: true }).last()),
    pressText: (text: string) =>
      page.getByText(text, { exact: true }).filter({ visible: true }).first().click(),
    // A click and not a check: a box that is already ticked gets cleared.
    tick: (name: string | RegExp) => page.getByRole('checkbox', { name }).click(),
    // Takes no first or last, so two matching buttons make it fail. A string matches part of a
    // name here, unlike in press.
    sees: (name: string | RegExp) => page.getByRole('button', { name }).waitFor(),
    /** A day, or a time. */
    async pick(field: string, value: string) {
      await press(new RegExp(`^${field}`))
      // The value is written in the input's own format, 2026-05-25 for a day or 07:30 for a time,
      // and Choose has to confirm it.
      await page.getByRole('dialog').getByLabel(field).last().fill(value)
      await page.getByRole('dialog').getByRole('button', { name: 'Choose' }).click()
    },
    async attach(opener: string, name: string) {
      await press(opener)
      // The wait and the press start together; pressing first could open the chooser before
      // anybody listens.
      const [chooser] = await Promise.all([
        page.waitForEvent('filechooser'),
        press('Select existing document'),
      ])
      await chooser.setFiles({ name, mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') })
    },
    seesText: (text: string) => page.getByText(text).waitFor(),
  }
}

/**
 * Taken from what handsOf returns, so a step added there is at once open to the entries below.
 */
type Hands = ReturnType<typeof handsOf>

/**
 * A form that people fill in: who has it, what has to be there before, the way to it, and something else in each of its
 * fields.
 */
interface FilledForm {
  name: string
  /** Nobody: the form is there before anybody signs in. */
  person?: string
  /**
   * What it leaves behind, such as a sent request or a dismissed notice, is in place before open
   * starts.
   */
  prepare?: (hands: Hands) => Promise<void>
  /**
   * Has to end with the form on the screen, as the untouched look is taken right after it.
   */
  open: (hands: Hands) => Promise<void>
  /**
   * Must change some word, value or choice that the page exposes, or the journey fails before the
   * connection is cut.
   */
  fill: (hands: Hands) => Promise<void>
  /** What lies over it when a notification is tapped. */
  link?: string
}

const forms: readonly FilledForm[] = [
  {
    name: 'half a day off, with a doctor’s note',
    person: 'employee',
    async open({ tab, press }) {
      await tab('Time off')
      await press('Request time off')
    },
    async fill({ press, write, tab, pick, attach, sees, seesText }) {
      await press(/^Leave type/)
      await press('Sick leave')
      await write('Description', 'The flu')
      await tab('Half day')
      await pick('Starting from', '2026-05-25')
      await press(/^Part of the day/)
      await press('End of the day')
      await attach('Add new document', 'Doctor.pdf')
      await seesText('Doctor.pdf')
      await press(/^Delegate approver/)
      await press(/Chidi Eze/)
      await sees('Delegate approver (optional), Chidi Eze')
    },
  },
  {
    name: 'holidays that become half a day',
    person: 'employee',
    async open({ tab, press }) {
      await tab('Time off')
      await press(/^Jun 9 Jun 10 Holidays/)
    },
    // Only the chosen tab changes. The selected state is part of the page snapshot, so that is
    // enough to differ from the untouched look.
    fill: ({ tab }) => tab('Half day'),
  },
  {
    name: 'an entry of the timesheet, on a project',
    person: 'timesheet',
    async open({ openDay, press }) {
      await openDay('Tue 19')
      await press(/^Shift 08:00/)
    },
    async fill({ press, write, pick }) {
      await pick('From', '07:30')
      await write('Observations', 'The oven was late')
      await press(/^Project/)
      await press('Christmas bread')
      await press(/^Subproject/)
      await press('Packaging')
    },
  },
  {
    name: 'a request for a new entry',
    person: 'requests',
    async open({ openDay, press }) {
      await openDay('Tue 19')
      await press('Request new shift')
    },
    async fill({ write, pick }) {
      await pick('To', '18:45')
      await write('Observations', 'The wedding cake')
    },
  },
  {
    name: 'a request that waits for the manager',
    person: 'requests',
    // Sends the request that open then looks for by "Pending" in the entry's name. That word is
    // awaited before Back, so the day is not left while the request is still on its way.
    async prepare({ openDay, press, pick, sees }) {
      await openDay('Tue 19')
      await press(/^Shift 08:00/)
      await pick('From', '07:30')
      await press('Send request')
      await sees(/Pending/)
      await press('Back')
    },
    async open({ openDay, press }) {
      await openDay('Tue 19')
      await press(/^Shift 08:00.*Pending/)
    },
    async fill({ press, write, pick }) {
      await pick('To', '12:45')
      await write('Observations', 'The dentist')
      await press(/^Project/)
      await press('New shop in La Palma')
    },
  },
  {
    name: 'overtime',
    person: 'requests',
    async open({ openDay, press }) {
      await openDay('Tue 19')
      await press('Create request')
    },
    async fill({ write }) {
      await write('Description', 'The wedding cake')
      await write('Amount of hours, h', '3')
    },
  },
  {
    name: 'some hours in the phone booth, on another day',
    person: 'employee',
    async open({ openFromMore, press, pressOnSheet }) {
      await openFromMore('Spaces')
      await press('New booking')
      await pressOnSheet('Book booth')
      await press(/^Phone booth/)
    },
    async fill({ pick, tick }) {
      await pick('Date', '2026-05-22')
      await tick('10:00 - 11:00')
      await tick('12:00 - 13:00')
    },
  },
  {
    name: 'a booked desk for other hours',
    person: 'employee',
    async open({ openFromMore, press }) {
      await openFromMore('Spaces')
      await press(/^Standing desk.*08:00 - 12:00/)
      await press('Edit booking')
    },
    async fill({ tick }) {
      await tick('08:00 - 10:00')
      await tick('14:00 - 16:00')
    },
  },
  {
    name: 'why a shift is to be swapped',
    person: 'employee',
    async prepare({ tab, press }) {
      await tab('Shifts')
      await press('Ok') // on turning the phone
    },
    async open({ tab, press, pressOnSheet, pressText, tick, write }) {
      await tab('Shifts')
      await press(/^Elías Romero, Thursday 21/)
      await pressOnSheet('Request shift swap')
      // The text must match as a whole, so 22 does not hit a longer text that contains it.
      await pressText('22')
      await press('Filter')
      await write('Search', 'Hugo Beltrán')
      await tick('Hugo Beltrán')
      await pressOnSheet('Select teammate')
      // Matches a capitalised word followed by a time, as in "Thursday 08:00"; the field for the
      // reason is filled after this choice.
      await press(/^[A-Z][a-z]+ \d\d:\d\d/)
    },
    fill: ({ write }) => write('Reason', 'A wedding'),
  },
  {
    name: 'the group that an expense goes into',
    person: 'spender',
    async open({ tab, press, pressOnSheet }) {
      await tab('Expenses')
      await press(/^Café Comercial/)
      await press('Next')
      await pressOnSheet('Add to a group')
    },
    async fill({ press, pressOnSheet, write }) {
      await press(/^Group/)
      await pressOnSheet('New group')
      await write('Group title', 'Trip to León')
    },
    link: 'expenses/2141',
  },
  {
    name: 'an expense',
    person: 'spender',
    async open({ tab, press }) {
      await tab('Expenses')
      await press(/^Café Comercial/)
    },
    async fill({ write }) {
      await write('Vendor name', 'Café Zamora')
      await write('Amount', '12.75')
    },
    link: 'expenses/2141',
  },
  {
    name: 'the company’s own questions in the profile',
    person: 'settled',
    async open({ openSettings, press }) {
      await openSettings()
      await press('Profile')
    },
    async fill({ write, press, pressText, sees }) {
      await write('Monthly bus ticket', '34,56')
      await write('Allergies', 'Sesame')
      await press(/^Size of the apron/)
      await pressText('XL')
      await sees('Size of the apron, XL')
    },
  },
  {
    name: 'one’s own data',
    person: 'settled',
    async open({ openSettings, press }) {
      await openSettings()
      await press('Personal')
    },
    async fill({ write }) {
      await write('City', 'Toro')
      await write('IBAN', 'ES7921000813610123456789')
    },
  },
  {
    name: 'the data that a task asks for',
    person: 'settled',
    async open({ openFromMore, press }) {
      await openFromMore('Tasks')
      await press(/^Check what we know about you/)
    },
    async fill({ write }) {
      await write('City', 'Toro')
      await write('Type of IRPF (%)', '16')
    },
    link: 'tasks',
  },
  {
    name: 'a comment on a task',
    person: 'tasks',
    async open({ openFromMore, press }) {
      await openFromMore('Tasks')
      await press(/^Return the spare key/)
    },
    fill: ({ write }) => write('Write a comment', 'It hangs next to the oven'),
    link: 'tasks',
  },
  {
    name: 'a photographed paper with its details',
    person: 'employee',
    async open({ openFromMore, press, attach }) {
      await openFromMore('Documents')
      await press(/^My documents/)
      await attach('Add document', 'IMG_7.pdf')
    },
    async fill({ write, press }) {
      await write('File name', 'Passport')
      await press(/^Select folder/)
      // A string given to press must be the whole name, so "IDs" and "Select IDs" are two
      // different buttons: the folder, then its confirmation.
      await press('IDs')
      await press('Select IDs')
      await write('Number', 'X123')
    },
    link: 'documents/1301',
  },
  {
    name: 'what a group of expenses is about, and its papers',
    person: 'spender',
    async open({ tab, press }) {
      await tab('Expenses')
      await tab(/^Groups/)
      await press(/^Trade fair/)
      await press('Group information')
    },
    async fill({ write, attach, seesText }) {
      await write('Description', 'Two days')
      await attach('Add document', 'Map.pdf')
      await seesText('Map.pdf')
    },
    link: 'expenses/2141',
  },
  {
    name: 'a new trip',
    person: 'spender',
    async open({ tab, press, pressOnSheet }) {
      await tab('Expenses')
      await press(/^Add( expense)?$/)
      await pressOnSheet('Mileage expense')
    },
    fill: ({ write }) => write('Total mileage', '300'),
    link: 'expenses/2141',
  },
  {
    name: 'a survey',
    person: 'employee',
    async open({ press }) {
      await press(/^Inbox/)
      await press('Complete survey')
    },
    fill: ({ write }) => write('What would make it better?', 'A second one'),
  },
  {
    name: 'e-mail address and password',
    // Nobody is signed in, so the form is there once the app has opened, and only its button is
    // awaited.
    open: ({ sees }) => sees(/^Log in$/),
    async fill({ write }) {
      await write('Email', 'employee@quorvelle.test')
      await write('Password', 'quorvelle')
    },
  },
  {
    name: 'project and place of the next clock-in',
    person: 'projects',
    open: ({ sees }) => sees('Clock in'),
    async fill({ press, sees }) {
      await press(/^Project/)
      await press('Christmas bread')
      await press('Packaging')
      // Leads out of the choice again, because the look has to show the form itself, whose project
      // button then names the packaging.
      await press('Back')
      await sees(/^Project.*Packaging/)
    },
  },
]

/** All that somebody sees: every word, value and choice, each picture, how far they have scrolled, and where they write. */
async function glance({ page }: Journey) {
  // The snapshot gives roles, names, values and states as text, so one comparison covers them
  // together.
  const words = await page.locator('body').ariaSnapshot()
  const rest = await page.evaluate(() => {
    const all = Array.from(document.querySelectorAll('*'))
    const { activeElement: held } = document
    return {
      pictures: all.flatMap(each => (each instanceof HTMLImageElement ? each.currentSrc : [])),
      scrolled: all.flatMap(({ scrollTop }) => scrollTop || []),
      focus: held?.getAttribute('aria-label') ?? held?.tagName,
    }
  })
  return { words, ...rest }
}

/** The same once it has come to rest. */
async function look(walk: Journey) {
  const { page } = walk
  let sight = await glance(walk)
  await until(page, 'it has come to rest', async () => {
    await page.waitForLoadState('networkidle')
    await page.waitForTimeout(500)
    // The former look is kept before the new one replaces it. Two equal ones at least half a
    // second apart, with no progress bar left, end the wait.
    const last = sight
    sight = await glance(walk)
    return isDeepStrictEqual(sight, last) && !(await page.getByRole('progressbar').count())
  })
  return sight
}

async function loseLine({ page }: Journey) {
  const notice = page.getByRole('heading', { name: 'There is no connection' })
  await page.context().setOffline(true)
  // The app has to notice the loss before the line returns, and the return before anybody looks
  // again; otherwise the outage could pass without the screen having reacted to it.
  await notice.waitFor()
  await page.context().setOffline(false)
  await notice.waitFor({ state: 'detached' })
}

async function followLink({ page }: Journey, url: string) {
  const screen = page.getByRole('main')
  // A changed main area shows that the link has been followed. Pressing Back any earlier could
  // leave the form itself.
  const before = await screen.ariaSnapshot()
  await page.evaluate(
    address => window.__device?.tapNotification({ identifier: address, data: { url: address } }),
    url,
  )
  await until(page, 'it shows something else', async () => (await screen.ariaSnapshot()) !== before)
  await page.getByRole('button', { name: 'Back' }).filter({ visible: true }).last().click()
}

for (const { name, person, prepare, open, fill, link } of forms) {
  journey(
    `what was typed stays${link ? ', also when a link is followed' : ''}: ${name}`,
    async walk => {
      const { page } = walk
      const hands = handsOf(walk)
      walk.platform.expectLostLine()
      if (person) await walk.signIn(person)
      else await walk.open()
      await prepare?.(hands)
      await open(hands)
      const untouched = await look(walk)
      await fill(hands)
      // The wheel scrolls what lies under the pointer, so the pointer is placed first. The wheel
      // call does not wait for the scrolling to end; the look after it does. A form too short to
      // scroll simply stays where it is.
      await page.mouse.move(200, 400)
      await page.mouse.wheel(0, 150)
      const filled = await look(walk)
      // A fill that changed nothing would let the later comparisons pass without having tested any
      // typing.
      expect(filled.words).not.toBe(untouched.words)

      await loseLine(walk)
      expect(await look(walk)).toEqual(filled)
      if (!link) return
      await followLink(walk, link)
      expect(await look(walk)).toEqual(filled)
    },
    MORNING,
  )
}
