import type { Page } from 'playwright-core'
import { journey } from './harness'
import { TODAY } from './harness/clockWidget'
import { Atlas, Crawler, type Places } from './harness/crawl'
import { signIn } from './harness/signIn'

/** Every tab, and one of each kind of thing that it leads to, by what people press. */
const PLACES: Places = {
  Home: { Inbox: { 'Complete survey': {} }, 'Out of office': {}, Birthdays: {}, 'New flour': {} },
  Shifts: {},
  Expenses: { 'Café Comercial': {}, Groups: { 'Bank meetings': {} } },
  'Time off': { Holidays: {}, 'Request time off': {} },
  'Clock in': { 'Tue 19': { Shift: {} } },
  Trainings: { 'Food safety': {} },
  Tasks: { 'Check what Aitana': {} },
  Performance: {},
  Goals: {},
  Documents: { 'My documents': { Payslips: {}, 'First day': {} } },
  People: { 'Alba Serrano': {} },
  Calendar: { 'Out of office': {} },
  Cards: { Travel: { 'See card controls': {} } },
  Social: { 'New flour from two mills': {} },
  Spaces: { 'New booking': { 'Book desk': {} } },
  Profile: {
    Personal: {},
    Profile: {},
    Contract: {},
    Notifications: {},
    'New at Quorvelle': { 'A handbook': {} },
  },
}

/** How many phones share the work. */
const PHONES = 4

journey(
  'whichever question is never answered, a screen shows its content, or offers to try again',
  async ({ page, platform, openPhone }) => {
    const now = new Date(`${TODAY}T07:00:00Z`)
    await platform.reset(now)
    const { email } = await platform.person('manager')
    const atlas = new Atlas(PLACES)
    const enter = (phone: Page) =>
      Crawler.enter(phone, atlas, async () => {
        await phone.clock.install({ time: now })
        await phone.goto('/')
        await signIn(phone, email)
        await phone.getByRole('tab', { name: 'Shifts' }).click()
        await phone.getByRole('button', { name: 'Ok', exact: true }).click() // on turning the phone
        await phone.getByRole('tab', { name: 'Home' }).click()
      })
    const others = Array.from({ length: PHONES - 1 }, openPhone)
    const crawlers = await Promise.all([page, ...(await Promise.all(others))].map(enter))

    const tabs = Object.keys(PLACES)
    await Promise.all(
      crawlers.map((crawler, own) => crawler.explore(tabs.filter((_, index) => index % PHONES === own))),
    )
    await Promise.all(crawlers.map(crawler => crawler.crawl()))
    expect(atlas.failures).toEqual([])
  },
  { takes: 300_000 },
)
