import type { Page } from 'playwright-core'

/** Between two answers, in milliseconds: each of them shows what it does to the page. */
const APART = 60

/** Less than a finger notices. */
const SLIP = 8

/** Has the platform's answers come one after another, as on a slow line. */
export async function spreadAnswers(page: Page) {
  let last = Promise.resolve()
  await page.route(/\/platform\//, async route => {
    last = last.then(() => new Promise(resolve => setTimeout(resolve, APART)))
    await last
    await route.continue().catch(() => {}) // the page may have gone on
  })
}

/** Looks at every frame from now on. The result lists what can be pressed and has left the place where it first stood. */
export async function watchJumps(page: Page): Promise<() => Promise<string[]>> {
  const watch = await page.evaluateHandle(slip => {
    const first = new Map<string, number>()
    const jumps = new Map<string, string>()
    const look = () => {
      const tops = new Map<string, number[]>()
      for (const element of Array.from(
        document.querySelectorAll('a[href], button, [role=button], [role=tab], [role=link]'),
      )) {
        if (!element.checkVisibility({ opacityProperty: true, visibilityProperty: true })) continue
        const name = element.getAttribute('aria-label') ?? element.textContent ?? ''
        tops.set(name, [...(tops.get(name) ?? []), element.getBoundingClientRect().top])
      }
      for (const [name, [top = 0, ...others]] of tops) {
        const before = first.get(name)
        if (others.length > 0)
          first.delete(name) // nobody can tell which is which
        else if (before === undefined) first.set(name, top)
        else if (Math.abs(top - before) > slip) jumps.set(name, `${name}: from ${before} to ${top}`)
      }
      requestAnimationFrame(look)
    }
    look()
    return jumps
  }, SLIP)
  return () => watch.evaluate(jumps => Array.from(jumps.values()))
}
