/**
 * Compares the app with the smallest one that the same tools can build, both in a browser slowed down to a cheap phone,
 * and counts what the Android app does until somebody can clock in. Budgets hold for counts alone: on a busy machine
 * even the ratio of two times says little.
 */
import { resolve } from 'node:path'
import { countWork } from '~/scripts/bench/countWork'
import {
  countAnswers,
  countModules,
  countPages,
  measureDirectory,
  measureOpening,
  measureScrolling,
  measureSignIn,
  median,
  middleHalf,
  type Opening,
  type Scrolling,
} from '~/scripts/bench/measure'
import { buildApp, journeyBuild } from '~/scripts/lib/appBuild'
import { ensureChromium } from '~/scripts/lib/chromium'
import { Advice, command } from '~/scripts/lib/command'
import { runTool } from '~/scripts/lib/run'
import { launchChromium } from '~/e2e/harness/chromium'
import { createSandbox } from '~/sandbox'

const ROUNDS = 7
const SCROLLING_ROUNDS = 3

/** A little above what each came to last. Whoever makes one smaller lowers its budget, too. */
const BUDGETS = {
  // Beside the smallest app. Before the form shows, the app has asked for its version and for who is signed in, which
  // takes the GraphQL client, the stores and the texts.
  modulesBeforeForm: 1.45,
  scriptBeforeForm: 2.25,
  /**
   * How often the directory of a thousand people lays itself out, beside a list of as many that has no photos and asks
   * for nothing. That comes to 1.0 to 1.2, and to 2 when each photo or page that comes has rows drawn again.
   */
  directory: 1.6,
  // On the phone, after the tap on the icon.
  untilClockIn: 815,
  // Ten of them are the hosts of notices, alerts and wheels, which lie over the app so that its screens can stay.
  untilSettled: 1490,
  ofOneCard: 2,
  onReturn: 215,
  modules: 1650,
}

async function buildBoth() {
  const smallest = resolve('dist/smallest')
  const builds = [
    await buildApp(journeyBuild),
    await runTool('expo', ['export', '--platform', 'web', '--output-dir', smallest], {
      cwd: resolve('scripts/bench/smallest'),
      env: { ...process.env, NODE_ENV: 'production' },
    }),
  ]
  const failure = builds.find(({ ok }) => !ok)
  if (failure) throw new Advice(failure.output)
  return { ours: resolve(journeyBuild.folder), smallest }
}

/** What shows on each of the two apps when it can be used. */
const FIRST_SIGHT = { ours: 'input[type=password]', smallest: '[role=heading], h1' }

const middle = (openings: Opening[], part: keyof Opening) => median(openings.map(opening => opening[part]))

command(async () => {
  const advice = await ensureChromium()
  if (advice) throw new Advice(advice)
  console.log('Building both apps …')
  const folders = await buildBoth()
  const ours = await createSandbox({ port: 0, appFolder: folders.ours })
  const smallest = await createSandbox({ port: 0, appFolder: folders.smallest })
  const browser = await launchChromium()

  const openings: Record<'ours' | 'smallest', Opening[]> = { ours: [], smallest: [] }
  const signIns: number[] = []
  // Turn and turn about, so that whatever else the machine does hits both alike.
  for (let round = 0; round < ROUNDS; round += 1) {
    openings.smallest.push(await measureOpening(browser, smallest.url, FIRST_SIGHT.smallest))
    openings.ours.push(await measureOpening(browser, ours.url, FIRST_SIGHT.ours))
    signIns.push(await measureSignIn(browser, ours.url))
  }
  const modules = await countModules(browser, ours.url, FIRST_SIGHT.ours)
  const fewestModules = await countModules(browser, smallest.url, FIRST_SIGHT.smallest)
  const answers = await countAnswers(browser, ours.url)
  const scrolled: Record<'list' | 'directory', Scrolling[]> = { list: [], directory: [] }
  for (let round = 0; round < SCROLLING_ROUNDS; round += 1) {
    scrolled.list.push(await measureScrolling(browser, ours.url))
    scrolled.directory.push(await measureDirectory(browser, ours))
  }
  const pages = await countPages(browser, ours)
  await browser.close()
  await Promise.all([ours.close(), smallest.close()])
  const work = await countWork()

  const yardstick = middle(openings.smallest, 'milliseconds')
  const line = (name: string, ratio: number, ours: string, theirs: string) =>
    console.log(`${ratio.toFixed(2).padStart(6)}   ${name} (${ours}; smallest app ${theirs})`)
  const form = middle(openings.ours, 'milliseconds')
  const ratios = openings.ours.map(
    ({ milliseconds }, round) => milliseconds / (openings.smallest[round]?.milliseconds ?? NaN),
  )
  const milliseconds = (value: number) => `${Math.round(value)} ms`
  const kilobytes = (value: number) => `${Math.round(value / 1000)} kB`
  const [bytes, leastBytes] = [middle(openings.ours, 'scriptBytes'), middle(openings.smallest, 'scriptBytes')]

  console.log(`\n ratio   median of ${ROUNDS} rounds, processor slowed four times`)
  const spread = middleHalf(ratios).map(ratio => ratio.toFixed(2))
  line(
    `until the sign-in form can be used, half of the rounds between ${spread.join(' and ')}`,
    median(ratios),
    milliseconds(form),
    milliseconds(yardstick),
  )
  line('script sent before it', bytes / leastBytes, kilobytes(bytes), kilobytes(leastBytes))
  const home = median(signIns)
  line(
    'from "Log in" to the home screen',
    home / yardstick,
    milliseconds(home),
    `opens in ${milliseconds(yardstick)}`,
  )

  line(
    'modules run before it',
    modules.run / fewestModules.run,
    `${modules.run} of ${modules.sent}`,
    `${fewestModules.run}`,
  )

  console.log('\n answers that people wait for, one after another, until they can clock in')
  const count = (answers: number, name: string) => console.log(`${String(answers).padStart(6)}   ${name}`)
  count(answers.opened, 'after opening the app')
  count(answers.openedWithSix, 'the same, where only six questions can be on their way at once')
  count(answers.afterLogIn, 'after "Log in"')

  const lost = (list: Scrolling[]) =>
    `${Math.round(median(list.map(({ lostFrames }) => lostFrames)) * 100)} %`
  const layouts = (list: Scrolling[]) => median(list.map(one => one.layouts))
  const directory = layouts(scrolled.directory) / layouts(scrolled.list)
  console.log(`\n${lost(scrolled.list)} of the frames are lost while a list of 1,000 people scrolls.`)
  console.log(
    `${lost(scrolled.directory)} are lost in the directory of a company of that size, ` +
      `which lays itself out ${directory.toFixed(2)} times as often and asks ${pages.asked} times for its ${pages.pages} pages.`,
  )

  const counts: Record<keyof typeof BUDGETS, [name: string, count: number]> = {
    modulesBeforeForm: ['modules run before the sign-in form', modules.run / fewestModules.run],
    scriptBeforeForm: ['script sent before it', bytes / leastBytes],
    directory: ['layouts of the directory', directory],
    untilClockIn: ['components rendered on the phone until "Clock in" stands', work.untilClockIn],
    untilSettled: ['the same until home is settled', work.untilSettled],
    ofOneCard: ['renders of one card until then, at most', work.ofOneCard],
    onReturn: ['components rendered when somebody comes back to home', work.onReturn],
    modules: ['modules run on the phone until "Clock in" stands', work.modules],
  }
  console.log('\n  count  budget')
  const isOver = Object.entries(BUDGETS).map(([key, budget]) => {
    const [name, count] = counts[key as keyof typeof BUDGETS]
    const figures = [count, budget].map(value => String(Math.round(value * 100) / 100).padStart(7))
    console.log(`${figures.join(' ')}   ${name}${count > budget ? '   OVER' : ''}`)
    return count > budget
  })
  process.exit(isOver.includes(true) ? 1 : 0) // the phone's app goes on by itself
})
