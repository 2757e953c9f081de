/** Opens the running app in a browser the size of a phone, does a few steps and saves a picture. */
import type { Page } from 'playwright-core'
import { launchChromium, PHONE } from '~/e2e/harness/chromium'
import { spareAnnouncements } from '~/e2e/harness/device'
import { signIn } from '~/e2e/harness/signIn'
import { ensureChromium } from '~/scripts/lib/chromium'
import { Advice, command } from '~/scripts/lib/command'

const HELP = `npm run look -- ADDRESS [STEP …]

ADDRESS is whole (http://localhost:4201/tasks) or a path, then under http://localhost:$PORT (4100).
The steps run in the order given:
  --as PERSON        signs in as one of the sandbox's people, by key or e-mail
  --press NAME       presses the button, link, tab or text of that name
  --type LABEL=TEXT  fills a field
  --key KEY          presses a key (Escape, Enter, …)
  --scroll PIXELS    scrolls down by so much
  --goto ADDRESS     opens another address
  --wait TEXT|MS     waits for a text, or for so many milliseconds
  --run CODE         runs JavaScript in the page and prints what it gives
  --save FILE.png    saves a picture here; may stand several times (without it: look.png at the end)
Whatever the page writes to its console is printed. News that would lie over the app are left out.
`

/**
 * `base` stays the address that was opened first, even after a goto: from a base at /tasks,
 * `--goto settings` opens /settings on the same host and port.
 */
type Step = (page: Page, value: string, base: string) => Promise<unknown>

/**
 * Whatever holds an @ is taken as an e-mail without asking. A key is looked up in the sandbox's
 * own list, whose path starts with a slash and so replaces the path of `base`.
 */
const emailOf = async (person: string, base: string) => {
  if (person.includes('@')) return person
  const people: { key: string; email: string }[] = await (
    await fetch(new URL('/sandbox/people', base))
  ).json()
  const found = people.find(({ key }) => key === person)
  if (!found)
    throw new Advice(`Nobody is called ${person}; there are ${people.map(({ key }) => key).join(', ')}`)
  return found.email
}

/**
 * Roles match `name` as a part and in any case, while plain text must match exactly. The first
 * visible match in page order wins, so "Save" may press an earlier "Save all".
 */
const pressable = (page: Page, name: string) =>
  (['button', 'link', 'tab', 'menuitem', 'checkbox', 'radio', 'switch'] as const)
    .map(role => page.getByRole(role, { name }))
    .reduce((all, one) => all.or(one), page.getByText(name, { exact: true }))
    .filter({ visible: true }) // screens below stay in the page
    .first()

const steps: Record<string, Step> = {
  as: async (page, person, base) => {
    await signIn(page, await emailOf(person, base))
    await page.getByRole('main').filter({ visible: true }).first().waitFor() // the first screen of the app
  },
  press: (page, name) => pressable(page, name).click(),
  type: (page, value) => {
    // Only the first = divides label from text: `Note=a=b` fills Note with "a=b". Without any =
    // the text is empty, which clears the field.
    const [label = '', ...text] = value.split('=')
    return page.getByLabel(label).first().fill(text.join('='))
  },
  key: (page, key) => page.keyboard.press(key),
  scroll: async (page, pixels) => {
    // The wheel scrolls what lies under the pointer, so the pointer has to be over the page first.
    await page.mouse.move(206, 457)
    await page.mouse.wheel(0, Number(pixels))
  },
  goto: (page, address, base) => page.goto(new URL(address, base).href),
  // Digits alone are a time, so "500" waits half a second and a text made only of digits can't be
  // waited for.
  wait: (page, value) =>
    /^\d+$/.test(value)
      ? page.waitForTimeout(Number(value))
      : page.getByText(value).filter({ visible: true }).first().waitFor(),
  run: async (page, code) => console.log(await page.evaluate(code)),
  save: async (page, path) => {
    await page.waitForLoadState('networkidle', { timeout: 3000 }).catch(() => {}) // a live page may never rest
    await page.waitForTimeout(400) // animations
    await page.screenshot({ path })
    console.log(`saved ${path}`)
  },
}

/**
 * Arguments are taken in pairs: `--press Save --wait 500` gives [press, Save] and [wait, 500]. A
 * name without a value ends the command here, before any browser starts.
 */
function readSteps(args: string[]) {
  const list: [string, string][] = []
  for (let index = 0; index < args.length; index += 2) {
    const name = args[index]?.replace(/^--/, '') ?? ''
    const value = args[index + 1]
    if (!(name in steps) || value === undefined) throw new Advice(`Not a step: ${args[index]}\n\n${HELP}`)
    list.push([name, value])
  }
  // Without a save among the steps one is added at the end, so a run that succeeds leaves a
  // picture.
  return list.some(([name]) => name === 'save') ? list : [...list, ['save', 'look.png'] as [string, string]]
}

async function look([address, ...rest]: string[]) {
  if (!address || address === '--help') return console.log(HELP)
  // A whole address ignores the second argument; a path such as /tasks lands on localhost at PORT,
  // or at 4100 when that is unset.
  const base = new URL(address, `http://localhost:${process.env.PORT ?? 4100}`).href
  const list = readSteps(rest)
  const advice = await ensureChromium()
  if (advice) throw new Advice(advice)
  const browser = await launchChromium()
  const page = await browser.newPage({ ...PHONE, timezoneId: 'Europe/Madrid', locale: 'en-GB' })
  page.setDefaultTimeout(20_000)
  await spareAnnouncements(page)
  // Both listeners are attached before the first goto, or what the page writes while it loads
  // would be lost.
  page.on('console', message => console.log(`  console.${message.type()}: ${message.text()}`))
  page.on('pageerror', error => console.log(`  page error: ${error.stack ?? error.message}`))
  try {
    // The bundler's first answer takes its time.
    await page.goto(base, { timeout: 120_000 }).catch((error: Error) => {
      const isNobodyThere = error.message.includes('ERR_CONNECTION_REFUSED')
      const where = new URL(base).origin
      throw new Advice(
        isNobodyThere
          ? `Nothing answers at ${where}. Open the app first: npm start, or npm run dev.`
          : error.message,
      )
    })
    // One step at a time, since each relies on the page that the last one left; the first failure
    // ends the run.
    for (const [name, value] of list) {
      try {
        await steps[name]?.(page, value, base)
      } catch (error) {
        // Advice, such as that of `emailOf` about an unknown person, already explains itself and
        // needs no picture.
        if (error instanceof Advice) throw error
        await page.screenshot({ path: 'look-failed.png' })
        const reason = error instanceof Error ? error.message : String(error)
        throw new Advice(`--${name} "${value}" failed; look-failed.png shows the page then.\n${reason}`)
      }
    }
  } finally {
    // Runs after a failed step too, so that no browser process is left behind.
    await browser.close()
  }
}

command(() => look(process.argv.slice(2)))
