import type { Locator, Page, Request, Route } from 'playwright-core'

/** What the app asks the platform, but for whether it answers at all, which goes on behind everything else. */
export const PLATFORM = /\/platform\/(?!livez$)/

export function nameOf(request: Request) {
  const path = new URL(request.url()).pathname.replace('/platform', '')
  return path === '/graphql' ? String(request.postDataJSON().operationName) : `${request.method()} ${path}`
}

/** Tells what the app asks the platform from now on, in the order in which it leaves. */
export function listQuestions(page: Page): string[] {
  const names: string[] = []
  page.on('request', request => {
    if (PLATFORM.test(request.url()) && request.method() !== 'OPTIONS') names.push(nameOf(request))
  })
  return names
}

/** Tells whether a late part of the app is still on its way. */
function watchLoading(page: Page) {
  const loading = new Set<Request>()
  page.on('request', request => request.resourceType() === 'script' && loading.add(request))
  page.on('requestfinished', request => loading.delete(request))
  page.on('requestfailed', request => loading.delete(request))
  return () => loading.size > 0
}

/** Resolves when the page has had nothing to do for a while, in its own time: on a busy machine that takes longer. */
const rest = (page: Page) =>
  page.evaluate(async () => {
    for (let pause = 0; pause < 8; pause += 1) {
      await new Promise(resolve => setTimeout(resolve, 30))
      await new Promise(resolve => requestIdleCallback(resolve))
    }
  })

/** Far more than any walk takes, also on a busy machine. */
const PATIENCE = 80_000 * Number(process.env.SLOWDOWN ?? 1)

interface Walk {
  begin: () => Promise<unknown>
  goal: Locator
  /** So many questions at most are on their way at once. */
  connections?: number
}

/**
 * Counts the answers that somebody waits for one after another: holds whatever the app asks until it asks no more,
 * then lets all of it through, until the goal shows. Gives what was asked in each of these steps.
 */
export async function countSteps(page: Page, { begin, goal, connections }: Walk): Promise<string[][]> {
  const held: Route[] = []
  const steps: string[][] = []
  let isHolding = true
  const isLoading = watchLoading(page)
  await page.route(PLATFORM, route => (isHolding ? void held.push(route) : route.continue()))
  await begin()
  const end = Date.now() + PATIENCE
  for (;;) {
    if (Date.now() > end) throw new Error(`Not there after these answers: ${JSON.stringify(steps)}`)
    let known = -1
    while ((known !== held.length || isLoading()) && Date.now() < end) {
      known = held.length
      await rest(page)
    }
    if (await goal.isVisible()) break
    const step = held.splice(0, connections ?? held.length)
    if (step.length) steps.push(step.map(route => nameOf(route.request())))
    await Promise.all(step.map(route => route.continue()))
  }
  isHolding = false
  await Promise.all(held.map(route => route.continue()))
  await page.unroute(PLATFORM)
  return steps
}
