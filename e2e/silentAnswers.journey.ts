import type { Page } from 'playwright-core'
import { journey } from './harness'
import { TODAY } from './harness/clockWidget'
import { leaveForMoment } from './harness/device'
import { leaveSheets, openFromMore } from './harness/sheets'
import { signIn } from './harness/signIn'
import { openSilentLine, type Sight } from './harness/silentLine'

/** What people press, and what each of these leads on to. */
interface Places {
  [name: string]: Places
}

/** Every tab, and one of each kind of thing that it leads to, by what people press. */
const PLACES: Places = {
  Home: { Inbox: { 'Complete survey': {} }, 'Out of office': {}, Birthdays: {}, 'New flour': {} },
  Shifts: {},
  Expenses: { 'Café Comercial': {}, Groups: { 'Bank meetings': {} } },
  'Time off': { Holidays: {}, 'Request time off': {} },
  'Clock in': { 'Tue 19': { '- 13:00': {} } },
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

/** They share the work, which is mostly waiting. */
const PHONES = 8

/** How long the app waits for an answer, with a moment to tell, and how much longer for a file. */
const LIMITS = [20_500, 160_000] as const

/** What is lost in two steps may take two presses. */
const MOST_PRESSES = 3

/** Some things are asked for again by themselves, and their button may go just before it is pressed. */
const GOES_BY_ITSELF = 15_000

const START = 'the start'

interface Way {
  open: () => Promise<void>
  leave: () => Promise<void>
}

const findMissing = (usual: string[], seen: string[]) => usual.filter(word => !seen.includes(word)).join(', ')

const isLoaded = ({ loading }: Sight) => loading === 0

const isComplete = (usual: Sight, { loading, words }: Sight) =>
  loading <= usual.loading && !findMissing(usual.words, words)

/** What the phones of a crawl know together. */
class Atlas {
  readonly failures: string[] = []
  /** How each place looks when every question is answered. */
  private readonly sights = new Map<string, Sight>()
  /** Which questions have yet to be silent at each place. */
  private readonly left = new Map<string, string[]>()

  constructor(readonly tabs: Places) {}

  usual = (place: string) => this.sights.get(place)

  describe(place: string, sight: Sight) {
    this.sights.set(place, sight)
    this.left.set(place, [...sight.questions])
  }

  takeQuestion = (place: string) => this.left.get(place)?.shift()
  giveBack = (place: string, question: string) => this.left.get(place)?.push(question)

  /** How often a place has to be opened until each of its questions, and of those inside, has been silent once. */
  countVisits(place: string) {
    const isInside = (name: string) => name === place || name.startsWith(`${place} > `)
    return Math.max(0, ...[...this.left].map(([name, questions]) => (isInside(name) ? questions.length : 0)))
  }

  /** The tab that needs most visits, if any does. */
  findTab(visited: Set<string>) {
    const tabs = Object.keys(this.tabs).filter(tab => !visited.has(tab) && this.countVisits(tab) > 0)
    return tabs.sort((one, other) => this.countVisits(other) - this.countVisits(one))[0]
  }
}

/** Somebody who opens one place after the other, while a question of each stays silent. */
class Crawler {
  /** The tabs that were opened since the app was, and the questions that were silent. */
  private readonly visited = new Set<string>()
  private silenced: string[] = []

  private constructor(
    private readonly page: Page,
    private readonly atlas: Atlas,
    private readonly line: Awaited<ReturnType<typeof openSilentLine>>,
  ) {}

  /** Signs in. Whenever the app is opened later, it finds what it had stored by then, and none of the answers since. */
  static async enter(page: Page, atlas: Atlas, signIn: () => Promise<void>) {
    page.setDefaultTimeout(90_000) // the phones wait for each other
    const line = await openSilentLine(page)
    await signIn()
    await page.getByTestId('TabNavigator').waitFor()
    await line.settle()
    await leaveForMoment(page)
    const stored = await page.evaluate(() => ({ ...localStorage }))
    await page.addInitScript(before => {
      if (window.origin === 'null') return
      localStorage.clear()
      Object.assign(localStorage, before)
    }, stored)
    return new Crawler(page, atlas, line)
  }

  /** Looks at places while all is well. */
  async explore(tabs: string[]) {
    await this.open()
    for (const tab of tabs) await this.visitTab(tab)
  }

  /** Goes on until every question of every place has been silent. */
  async crawl() {
    while (this.atlas.countVisits(START) > 0 || this.atlas.findTab(new Set())) {
      this.visited.clear()
      this.silenced = []
      let isWell = await this.open()
      for (let tab; isWell && (tab = this.atlas.findTab(this.visited)); this.visited.add(tab)) {
        isWell = await this.visitTab(tab).catch((error: Error) => this.fail(String(tab), error.message))
      }
    }
  }

  private async open() {
    const usual = this.atlas.usual(START)
    const question = this.atlas.takeQuestion(START)
    if (question) await this.line.silenceAtStart(question)
    await this.page.goto('/')
    let sight = await this.line.settle()
    if (!usual) this.atlas.describe(START, await this.linger(sight, isLoaded))
    if (!usual || !question) return true
    this.silenced.push(question)
    sight = await this.pass(LIMITS[0])
    await this.line.silence()
    for (const time of [LIMITS[0], LIMITS[1], LIMITS[0]]) {
      if (sight.words.includes('[Try again]') || isComplete(usual, sight)) break
      sight = await this.pass(time) // some of it is asked again by itself
    }
    const isWell = await this.judge(START, usual, sight)
    const notice = this.page.getByRole('alertdialog').getByRole('button', { name: 'OK' })
    if (await notice.count()) await notice.click() // the line was lost for a while
    return isWell
  }

  private async openTab(name: string) {
    const tab = this.page.getByRole('tab', { name, exact: true })
    if (await tab.isVisible()) await tab.click()
    else await openFromMore(this.page, name)
  }

  private visitTab = (name: string) =>
    this.visit(name, this.atlas.tabs[name] ?? {}, {
      open: () => this.openTab(name),
      leave: () => this.openTab('Home'),
    })

  /** False when something has failed there: who knows what else would, then. */
  private async visit(place: string, leadsTo: Places, way: Way): Promise<boolean> {
    const usual = this.atlas.usual(place)
    const question = this.atlas.takeQuestion(place)
    await this.line.silence(question)
    await way.open()
    let sight = await this.line.settle()
    if (!usual) this.atlas.describe(place, await this.linger(sight, isLoaded))
    else {
      const isAsked = question && sight.questions.includes(question)
      if (isAsked) this.silenced.push(question)
      else if (question && this.visited.size > 0) this.atlas.giveBack(place, question) // known from another tab
      if (isAsked) sight = await this.pass(LIMITS[0])
      if (sight.loading > usual.loading) sight = await this.pass(LIMITS[1])
      if (!(await this.judge(place, usual, sight, way))) return false
    }
    await this.line.silence()
    for (const [name, inner] of Object.entries(leadsTo)) {
      const detail = `${place} > ${name}`
      if (this.atlas.usual(detail) && !this.atlas.countVisits(detail)) continue
      const wayThere = { open: () => this.press(name), leave: () => this.leave() }
      if (!(await this.visit(detail, inner, wayThere))) return false
      await this.leave()
    }
    return true
  }

  /**
   * Whether everything is there, or comes when it is asked for again. Filters and the number of a tab may be missing until
   * somebody comes back: they help to find what is there, and people can do without.
   */
  private async judge(place: string, usual: Sight, sight: Sight, way?: Way): Promise<boolean> {
    await this.line.silence()
    const again = this.page.getByRole('button', { name: 'Try again' }).filter({ visible: true })
    for (let presses = 0; presses < MOST_PRESSES && (await again.count()) > 0; presses++) {
      await again
        .first()
        .click({ timeout: GOES_BY_ITSELF })
        .catch(() => {}) // what was lost has come meanwhile; whatever else is wrong shows below
      sight = await this.line.settle()
    }
    const isWhole = (later: Sight) => isComplete(usual, later)
    sight = await this.linger(sight, isWhole)
    if (way && findMissing(usual.extras, sight.extras)) {
      await way.leave()
      await way.open()
      sight = await this.linger(await this.line.settle(), isWhole)
    }
    if (sight.loading > usual.loading) return this.fail(place, 'loads for ever')
    const lacks = findMissing(usual.words, sight.words) || (way && findMissing(usual.extras, sight.extras))
    return !lacks || this.fail(place, `lacks ${lacks}`)
  }

  private fail(place: string, what: string) {
    this.atlas.failures.push(
      `${place}, without ${this.silenced.toReversed().join(', and before that ')}: ${what}`,
    )
    return false
  }

  private async pass(time: number) {
    await this.page.clock.fastForward(time)
    return this.line.settle()
  }

  /**
   * Some things show a moment later: a table's skeleton stays for one, and fades for another. And what was asked again by
   * itself just before the line spoke hangs until the app gives it up.
   */
  private async linger(sight: Sight, isWhole: (sight: Sight) => boolean) {
    for (let time = 0; time < LIMITS[0] && !isWhole(sight); time += 2000) sight = await this.pass(2000)
    return sight
  }

  private press = (name: string) =>
    this.page
      .getByRole('button', { name })
      .or(this.page.getByRole('tab', { name }))
      .filter({ visible: true })
      .last()
      .click()

  private async leave() {
    const back = this.page.getByRole('button', { name: 'Back', exact: true }).filter({ visible: true })
    if (await this.page.getByRole('dialog').count()) await leaveSheets(this.page)
    else if (await back.count()) await back.last().click()
    await this.line.settle()
    const yes = this.page.getByRole('alertdialog').getByRole('button', { name: 'Yes' }) // nothing was written
    if (await yes.count()) await yes.click()
  }
}

journey(
  'whichever question is never answered, a screen shows its content, or offers to try again',
  async ({ page, platform, openPhone }) => {
    const { email } = await platform.person('manager')
    const atlas = new Atlas(PLACES)
    const enter = (phone: Page) =>
      Crawler.enter(phone, atlas, async () => {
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
  { now: new Date(`${TODAY}T07:00:00Z`), takes: 600_000 },
)
