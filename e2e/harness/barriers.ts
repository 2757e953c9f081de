import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import type { Page } from 'playwright-core'

const axeSource = readFileSync(createRequire(__filename).resolve('axe-core/axe.min.js'), 'utf8')

/** What is wanted as it is, though it breaks a rule: the rule, what the element's code holds, and why. */
const EXCEPTIONS: { rule: string; html: RegExp; why: string }[] = []

/** What keeps people with a screen reader, a keyboard or weak eyes from using the page, by the rules that most agree on. */
export async function findBarriers(page: Page): Promise<string[]> {
  await page.evaluate(axeSource)
  const violations = await page.evaluate(async () => {
    const { axe } = window as unknown as { axe: typeof import('axe-core') }
    const { violations } = await axe.run(document, { resultTypes: ['violations'], iframes: false })
    return violations.flatMap(({ id, impact, nodes }) =>
      nodes.map(({ html, any, target }) => ({
        rule: id,
        impact,
        html,
        target: String(target),
        detail: any[0]?.message ?? '',
      })),
    )
  })
  return violations
    .filter(({ impact }) => impact === 'critical' || impact === 'serious')
    .filter(({ rule, html }) => !EXCEPTIONS.some(known => known.rule === rule && known.html.test(html)))
    .map(({ rule, html, detail }) => `${rule}: ${html.slice(0, 200)} (${detail})`)
}
