import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { setTimeout as pause } from 'node:timers/promises'
import type { Page } from 'playwright-core'

const axeSource = readFileSync(createRequire(__filename).resolve('axe-core/axe.min.js'), 'utf8')

/** What is wanted as it is, though it breaks a rule. */
const EXCEPTIONS: { rule: string; found: RegExp; why: string }[] = [
  { rule: 'color-contrast', found: /#ff355e/, why: 'the brand’s own red, below white and as a mark' },
  {
    rule: 'color-contrast',
    found: /#aeaeb8/,
    why: 'what is done, over or can’t be chosen is greyed in every list, and so are rows that can’t be edited',
  },
  { rule: 'color-contrast', found: /#06838c/, why: 'the design’s green for what is chosen' },
]

const TAGS = ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa']

const LEFT_OUT = {
  // Shift cells and pictures of people are named by more, or by other words, than stand in them.
  'label-content-name-mismatch': { enabled: false },
  // Browsers let the keyboard scroll whatever scrolls.
  'scrollable-region-focusable': { enabled: false },
}

/** What keeps people with a screen reader, a keyboard or weak eyes from using the page, once it has come to rest. */
export async function findBarriers(page: Page): Promise<string[]> {
  const found = await look(page)
  if (found.length === 0) return found
  await pause(1000) // what is still on its way in or out is pale, or has lost its name
  return look(page)
}

async function look(page: Page): Promise<string[]> {
  await page.evaluate(axeSource)
  const nodes = await page.evaluate(
    async ([tags, rules]) => {
      const { axe } = window as unknown as { axe: typeof import('axe-core') }
      const options = { runOnly: [...tags], rules, resultTypes: ['violations' as const], iframes: false }
      const { violations } = await axe.run(document, options)
      return violations
        .filter(({ impact }) => impact === 'critical' || impact === 'serious')
        .flatMap(({ id, nodes }) =>
          nodes.map(({ html, any, all, none }) => {
            const [reason] = [...any, ...all, ...none]
            return { rule: id, found: `${html.slice(0, 300)} (${reason?.message})` }
          }),
        )
    },
    [TAGS, LEFT_OUT] as const,
  )
  return nodes
    .filter(({ rule, found }) => !EXCEPTIONS.some(known => known.rule === rule && known.found.test(found)))
    .map(({ rule, found }) => `${rule}: ${found}`)
}
