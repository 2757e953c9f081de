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
  const press = (name: string | RegExp) =>
    page
      .getByRole('button', { name, exact: typeof name === 'string' })
      .filter({ visible: true })
      .first()
      .click()
  return {
    press,
    tab: (name: string | RegExp) => page.getByRole('tab', { name }).last().click(),
    write: (field: string, text: string) =>
      page.getByLabel(field).filter({ visible: true }).last().fill(text),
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
    tick: (name: string | RegExp) => page.getByRole('checkbox', { name }).click(),
    sees: (name: string | RegExp) => page.getByRole('button', { name }).waitFor(),
    /** A day, or a time. */
    async pick(field: string, value: string) {
      await press(new RegExp(`^${field}`))
      await page.getByRole('dialog').getByLabel(field).last().fill(value)
      await page.getByRole('dialog').getByRole('button', { name: 'Choose' }).click()
    },
    async attach(opener: string, name: string) {
      await press(opener)
      const [chooser] = await Promise.all([
        page.waitForEvent('filechooser'),
        press('Select existing document'),
      ])
      await chooser.setFiles({ name, mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') })
      await page.getByText(name).waitFor()
    },
  }
}

type Hands = ReturnType<typeof handsOf>

/**
 * A form that people fill in: who has it, what has to be there before, the way to it, and something else in each of its
 * fields.
 */
interface FilledForm {
  name: string
  person: string
  prepare?: (hands: Hands) => Promise<void>
  open: (hands: Hands) => Promise<void>
  fill: (hands: Hands) => Promise<void>
  /** What opens in its place when a notification is tapped. */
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
    async fill({ press, write, tab, pick, attach, sees }) {
      await press(/^Leave type/)
      await press('Sick leave')
      await write('Description', 'The flu')
      await tab('Half day')
      await pick('Starting from', '2026-05-25')
      await press(/^Part of the day/)
      await press('End of the day')
      await attach('Add new document', 'Doctor.pdf')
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
      await pressText('22')
      await press('Filter')
      await write('Search', 'Hugo Beltrán')
      await tick('Hugo Beltrán')
      await pressOnSheet('Select teammate')
      await press(/^\d\d:\d\d/)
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
    name: 'project and place of the next clock-in',
    person: 'projects',
    open: ({ sees }) => sees('Clock in'),
    async fill({ press, sees }) {
      await press(/^Project/)
      await press('Christmas bread')
      await press('Packaging')
      await press('Back')
      await sees(/^Project.*Packaging/)
    },
  },
]

/** Every word, value and choice on the screen in front, once it has come to rest. */
async function read({ page }: Journey) {
  const screen = page.getByRole('main')
  const loading = screen.getByRole('progressbar')
  await until(page, 'nothing loads any more', async () => {
    await page.waitForLoadState('networkidle')
    return !(await loading.count())
  })
  return screen.ariaSnapshot()
}

async function loseLine({ page }: Journey) {
  const notice = page.getByRole('heading', { name: 'There is no connection' })
  await page.context().setOffline(true)
  await notice.waitFor()
  await page.context().setOffline(false)
  await notice.waitFor({ state: 'detached' })
}

async function followLink({ page }: Journey, url: string) {
  const screen = page.getByRole('main')
  const before = await screen.ariaSnapshot()
  await page.evaluate(
    address => window.__device?.tapNotification({ identifier: address, data: { url: address } }),
    url,
  )
  await until(page, 'it shows something else', async () => (await screen.ariaSnapshot()) !== before)
  await page.getByRole('button', { name: 'Back' }).filter({ visible: true }).last().click()
}

const walks = forms.flatMap(({ link, ...form }) => [
  { ...form, event: 'when the line is lost', takeAway: loseLine },
  ...(link
    ? [{ ...form, event: 'when a link is followed', takeAway: (walk: Journey) => followLink(walk, link) }]
    : []),
])
for (const { name, event, person, prepare, open, fill, takeAway } of walks) {
  journey(
    `what was typed stays ${event}: ${name}`,
    async walk => {
      const hands = handsOf(walk)
      walk.platform.expectLostLine()
      await walk.signIn(person)
      await prepare?.(hands)
      await open(hands)
      const untouched = await read(walk)
      await fill(hands)
      const filled = await read(walk)
      expect(filled).not.toBe(untouched)

      await takeAway(walk)
      await until(walk.page, 'all is back', async () => (await read(walk)) === filled).catch(() => undefined)
      expect(await read(walk)).toBe(filled)
    },
    MORNING,
  )
}
