import { journey, type Journey } from './harness'
import { MORNING } from './harness/clockWidget'
import { until } from './harness/until'

/** What somebody does in any form. */
const handsOf = ({ page }: Journey) => {
  const press = (name: string | RegExp) =>
    page
      .getByRole('button', { name, exact: typeof name === 'string' })
      .filter({ visible: true })
      .first()
      .click()
  return {
    press,
    tab: (name: string | RegExp) => page.getByRole('tab', { name }).click(),
    write: (field: string, text: string) => page.getByLabel(field).filter({ visible: true }).fill(text),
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

/** A form that people fill in: who has it, the way to it from home, and something else in each of its fields. */
interface FilledForm {
  name: string
  person: string
  open: (hands: Hands) => Promise<void>
  fill: (hands: Hands) => Promise<void>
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
  await page.context().setOffline(true)
  await page.getByRole('heading', { name: 'There is no connection' }).waitFor()
  await page.context().setOffline(false)
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor()
}

for (const { name, person, open, fill } of forms) {
  journey(
    `what was typed stays when the line is lost: ${name}`,
    async walk => {
      const hands = handsOf(walk)
      walk.platform.expectLostLine()
      await walk.signIn(person)
      await open(hands)
      const untouched = await read(walk)
      await fill(hands)
      const filled = await read(walk)
      expect(filled).not.toBe(untouched)

      await loseLine(walk)
      await open(hands)
      expect(await read(walk)).toBe(filled)
    },
    MORNING,
  )
}
