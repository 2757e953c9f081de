import type { Locator, Page, Route } from 'playwright-core'

/** Other people's health checks are no answers that the app waits for. */
const PLATFORM = /\/platform\/(?!livez$)/

/** Resolves when the page has had nothing to do for a while, in its own time: on a busy machine that takes longer. */
const rest = (page: Page) =>
  page.evaluate(async () => {
    for (let pause = 0; pause < 8; pause += 1) {
      await new Promise(resolve => setTimeout(resolve, 30))
      await new Promise(resolve => requestIdleCallback(resolve))
    }
  })

function nameOf(route: Route) {
  const request = route.request()
  const path = new URL(request.url()).pathname.replace('/platform', '')
  return path === '/graphql' ? String(request.postDataJSON().operationName) : `${request.method()} ${path}`
}

/**
 * Counts the answers that somebody waits for one after another: holds whatever the app asks until it asks no more,
 * then lets all of it through, until `goal` shows. Gives what was asked in each of these steps. With `connections`,
 * no more than so many questions are on their way at once.
 */
export async function countSteps(page: Page, goal: Locator, connections = Infinity): Promise<string[][]> {
  const held: Route[] = []
  const steps: string[][] = []
  let isHolding = true
  await page.route(PLATFORM, route => (isHolding ? void held.push(route) : route.continue()))
  for (;;) {
    let known = -1
    while (known !== held.length) {
      known = held.length
      await rest(page)
    }
    if (await goal.isVisible()) break
    const step = held.splice(0, connections)
    if (step.length) steps.push(step.map(nameOf))
    await Promise.all(step.map(route => route.continue()))
  }
  isHolding = false
  await Promise.all(held.map(route => route.continue()))
  await page.unroute(PLATFORM)
  return steps
}
