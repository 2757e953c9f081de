/*
 * Walks through a catalogue of stories in a browser and gathers, story by story, the controls that
 * lack a role, a name or a checked state, together with whatever findBarriers returns. The titles
 * are read once from the buttons of the index; a click on the first opens it, and "Next story"
 * leads on, so the two have to agree on the order. Findings go into one record that is compared at
 * the end, so a story with a finding does not hide those after it.
 */
import { journey } from './harness'
import { findBarriers } from './harness/barriers'

/** Whatever takes the keyboard's focus must say what it is and what it does, and a choice whether it is made. */
function findSilentControls() {
  // Runs inside the page through page.evaluate, so it can use nothing from this module and has to
  // return plain data.
  const canFocus = 'button, input, textarea, select, a[href], [tabindex="0"]'
  return Array.from(document.querySelectorAll<HTMLElement>(canFocus))
    .filter(element => {
      const isShown = element.checkVisibility() && !element.closest('[aria-hidden="true"]')
      // A native element counts by its tag, but a div or span without a role attribute gets an
      // empty role and is reported.
      const role = element.getAttribute('role') ?? (element.matches('div, span') ? '' : element.tagName)
      const name =
        element.getAttribute('aria-label') || element.getAttribute('placeholder') || element.innerText.trim()
      // A native input exposes its checked state by itself; anything else with such a role needs
      // aria-checked, be it "true" or "false".
      const isChoice =
        /^(checkbox|radio|switch)$/.test(role) &&
        element.tagName !== 'INPUT' &&
        !element.hasAttribute('aria-checked')
      return isShown && (!role || !name || isChoice)
    })
    .map(element => {
      const marks = Array.from(element.attributes).filter(({ name }) => !['class', 'style'].includes(name))
      const around = element.parentElement?.parentElement?.innerText.replace(/\s+/g, ' ').slice(0, 80)
      return `${element.tagName} ${marks.map(({ name, value }) => `${name}=${value}`).join(' ')} near "${around}"`
    })
}

journey(
  'every story draws without complaint and without a platform, and each of its controls has a role and a name',
  async ({ page, open, platform }) => {
    platform.expectLostLine()
    await platform.next({ path: '/*', drop: true, times: 10_000 })
    await page.addInitScript(() => (window.__launchArguments = { catalogue: 'true' }))
    await open()
    const entries = page.getByRole('button', { name: /^.+: / })
    await entries.first().waitFor()
    const stories = await entries.evaluateAll(buttons => buttons.map(button => button.ariaLabel ?? ''))
    await entries.first().click()

    const silent: Record<string, string[]> = {}
    for (const story of stories) {
      // Without this wait the story before would be inspected again. An entry "Forms: Switch" is
      // expected under the heading "Switch".
      await page
        .getByRole('heading', { name: story.replace(/^.+?: /, ''), exact: true })
        .first()
        .waitFor()
      const found = [...(await page.evaluate(findSilentControls)), ...(await findBarriers(page))]
      if (found.length) silent[story] = found
      // This is clicked after the last story too, so the button has to be there as well.
      await page.getByRole('button', { name: 'Next story' }).click()
    }
    expect(silent).toEqual({})
  },
)
