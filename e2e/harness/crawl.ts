import type { Page } from 'playwright-core'
import { leaveSheets, openFromMore } from './sheets'
import { openSilentLine, type Sight } from './silentLine'

/** What people press, and what each of these leads on to. */
export interface Places {
  [name: string]: Places
}

/** How long the app waits for an answer, with a moment to tell, and how much longer for a file. */
const LIMITS = [20_500, 160_000] as const

const START = 'the start'

/** What the phones of a crawl know together. */
export class Atlas {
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
export class Crawler {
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
    const line = await openSilentLine(page)
    await signIn()
    await page.getByTestId('TabNavigator').waitFor()
    await line.settle()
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
    if (!usual) this.atlas.describe(START, sight)
    if (!usual || !question) return true
    this.silenced.push(question)
    await this.pass(LIMITS[0])
    await this.line.silence() // it asks again by itself
    for (const time of [LIMITS[0], LIMITS[1], LIMITS[0]]) {
      sight = await this.pass(time)
      if (sight.loading <= usual.loading) break
    }
    const isWell = await this.judge(START, usual, sight)
    const notice = this.page.getByRole('alertdialog').getByRole('button', { name: 'OK' })
    if (await notice.count()) await notice.click() // the line was lost for a while
    return isWell
  }

  private visitTab = (name: string) =>
    this.visit(name, this.atlas.tabs[name] ?? {}, async () => {
      const tab = this.page.getByRole('tab', { name, exact: true })
      if (await tab.isVisible()) await tab.click()
      else await openFromMore(this.page, name)
    })

  /** False when something has failed there: who knows what else would, then. */
  private async visit(place: string, leadsTo: Places, open: () => Promise<void>): Promise<boolean> {
    const usual = this.atlas.usual(place)
    const question = this.atlas.takeQuestion(place)
    await this.line.silence(question)
    await open()
    let sight = await this.line.settle()
    if (!usual) this.atlas.describe(place, sight)
    else {
      const isAsked = question && sight.questions.includes(question)
      if (isAsked) this.silenced.push(question)
      else if (question && this.visited.size > 0) this.atlas.giveBack(place, question) // known from another tab
      if (isAsked) sight = await this.pass(LIMITS[0])
      if (sight.loading > usual.loading) sight = await this.pass(LIMITS[1])
      if (!(await this.judge(place, usual, sight))) return false
    }
    await this.line.silence()
    for (const [name, inner] of Object.entries(leadsTo)) {
      const detail = `${place} > ${name}`
      if (this.atlas.usual(detail) && !this.atlas.countVisits(detail)) continue
      if (!(await this.visit(detail, inner, () => this.press(name)))) return false
      await this.leave()
    }
    return true
  }

  /** Whether everything is there, or comes when it is asked for again. */
  private async judge(place: string, usual: Sight, first: Sight): Promise<boolean> {
    const compare = ({ loading, words }: Sight) => ({
      isLoading: loading > usual.loading,
      lacks: usual.words.filter(word => !words.includes(word)).join(', '),
    })
    const { isLoading, lacks } = compare(first)
    if (isLoading) return this.fail(place, 'loads for ever')
    const again = this.page.getByRole('button', { name: 'Try again' }).filter({ visible: true })
    if (!(await again.count())) return !lacks || this.fail(place, `lacks ${lacks}`)
    await this.line.silence()
    await again.first().click()
    let outcome = compare(await this.line.settle())
    if (outcome.isLoading) outcome = compare(await this.pass(2000))
    if (outcome.isLoading) return this.fail(place, '"Try again" loads for ever')
    return !outcome.lacks || this.fail(place, `"Try again" doesn't bring ${outcome.lacks}`)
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
