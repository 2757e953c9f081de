/*
 * Follows people who congratulate colleagues, once from the birthdays and once from the calendar,
 * and checks that drafts, reactions and messages end up where they belong. The slides move on by
 * timers, so the first journey stops the clock while it tests them and lets it run again
 * afterwards. The helpers look things up by role: the first dialog holds the slides, and a sheet
 * opened from it is the second. Both journeys go to the last slide before they react and write,
 * since nothing moves on from there.
 */
import type { Page } from 'playwright-core'
import { journey, type Journey } from './harness'
import { PHONE } from './harness/chromium'
import { MORNING } from './harness/clockWidget'
import { pauseClock, runClockUntil } from './harness/pauseClock'
import { leaveSheets, openFromMore, pressOnSheet } from './harness/sheets'
import { until } from './harness/until'

/**
 * Several matches can be on the page at once, and the last in document order is taken.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last()
const sheet = (page: Page) => page.getByRole('dialog').first()
const message = (page: Page) => sheet(page).getByRole('textbox')
const goOn = (page: Page) => sheet(page).getByRole('button', { name: 'Next', exact: true })

/** The slides stop at the last person, so that nothing below has to hurry. */
async function goToLastPerson(page: Page) {
  await message(page).waitFor()
  // `isVisible` answers at once without waiting, so the slide may change between the look and the
  // click. A click that finds no button within a second is dropped, and the loop looks again until
  // there is no "Next".
  while (await goOn(page).isVisible()) {
    await goOn(page)
      .click({ timeout: 1000 })
      .catch(() => {}) // they have gone on by themselves
  }
}

async function react({ page }: Journey, emoji: string) {
  await sheet(page).getByRole('button', { name: 'Add reaction', exact: true }).click()
  // The emojis are in a second dialog above the slides, hence `nth(1)`. The count of 1 that is
  // awaited afterwards requires that nobody has reacted with this emoji before.
  await pressOnSheet(page.getByRole('dialog').nth(1).getByRole('button', { name: emoji, exact: true }))
  await sheet(page)
    .getByRole('button', { name: `${emoji} 1` })
    .waitFor()
}

/** The post about somebody's day has taken both. */
async function findInNews(page: Page, title: string, emoji: string, words: string) {
  await openFromMore(page, 'Social')
  await page.getByRole('button', { name: 'Celebrations', exact: true }).click()
  const post = button(page, title)
  // Some birthday post has to be drawn before the scrolling starts, or the wheel would turn over
  // an empty list.
  await button(page, /^Happy birthday/).waitFor()
  // Wheel events go to whatever lies under the mouse, so it is first moved over the list.
  await page.mouse.move(200, 500)
  await until(page, `${title} is among the news`, async () => {
    await page.mouse.wheel(0, 400)
    return post.isVisible()
  })
  await post.click()
  await page.getByRole('heading', { name: title }).waitFor()
  await button(page, `${emoji} 1`).waitFor()
  await page.getByRole('heading', { name: '1 comment' }).waitFor()
  await page.getByText(words).waitFor()
}

journey(
  'the slides wait for somebody who writes, and the news show the words and the reaction',
  async walk => {
    const { page } = walk
    await walk.signIn('employee')
    await button(page, /Birthdays$/).waitFor()
    // The clock stops before the slides open. Otherwise the first one could move on while the
    // journey is still looking at it.
    await pauseClock(page)
    await button(page, /Birthdays$/).click()
    await runClockUntil(page, 'the first person is there', () => message(page).isVisible())

    expect(await sheet(page).getByLabel('Back', { exact: true }).count()).toBe(0) // there is nobody before
    await message(page).fill('Have a')
    const placeholder = (await message(page).getAttribute('placeholder')) ?? ''
    // The placeholder ties this locator to the first person's field, while `message` means the
    // field of whichever slide is shown. That difference lets the lines below tell a changed slide
    // from an emptied field.
    const first = page.getByPlaceholder(placeholder)
    // Ten seconds pass with a draft in the field, and the slide must still be there.
    await page.clock.runFor(10_000)
    expect(await first.inputValue()).toBe('Have a')
    // Pressing the heading takes the focus out of the field, after which the slides may go on. The
    // loop below gives them up to 40 × 500 ms, or 20 seconds.
    await sheet(page).getByRole('heading', { name: 'Celebrations on May 20' }).click()
    // The next slide comes by several timers, each set by what the one before has drawn.
    for (let turn = 0; turn < 40 && (await first.count()); turn += 1) await page.clock.runFor(500)
    await first.waitFor({ state: 'detached' })
    expect(await message(page).inputValue()).toBe('') // everybody has a field of their own
    await page.clock.runFor(1000) // a slide that has come by itself takes no press that was meant for the last one
    await sheet(page).getByRole('button', { name: 'Back', exact: true }).click()
    expect(await first.inputValue()).toBe('Have a')
    await page.clock.resume()

    await goToLastPerson(page)
    await react(walk, '😍')
    await message(page).fill('Have a lovely day!')
    const wholePage = page.viewportSize() ?? PHONE.viewport
    // A viewport of 540 pixels leaves the room that a keyboard would. "Send" fits if its top plus
    // its height is at most 540; a button without a box counts as not there yet.
    await page.setViewportSize({ ...wholePage, height: 540 }) // the keyboard is there
    await until(page, 'the button stands above the keyboard', async () => {
      const box = await button(page, 'Send').boundingBox()
      return !!box && box.y + box.height <= 540
    })
    await page.setViewportSize(wholePage)
    await message(page).press('Enter')
    await page
      .getByRole('alert')
      .getByText(/^Message to .* sent$/)
      .waitFor()
    expect(await message(page).inputValue()).toBe('')
    // Who comes last is not fixed in the journey, so the name is cut out of the slide's heading
    // and used to find the post. It has to be read before the sheets are closed.
    const title = await sheet(page)
      .getByRole('heading', { name: /birthday$/ })
      .innerText()
    const name = title.replace(/^It’s (.*) birthday$/, '$1')
    await leaveSheets(page)
    await findInNews(page, `Happy birthday, ${name}!`, '😍', 'Have a lovely day!')
  },
  MORNING,
)

journey(
  'from the calendar people congratulate, and open the page of somebody who is away',
  async walk => {
    const { page, platform } = walk
    await walk.signIn('employee')
    await openFromMore(page, 'Calendar')
    await button(page, /Anniversar/).click()
    await goToLastPerson(page)
    await react(walk, '😂')
    // After a refusal the text must stay in the field, so that a second press sends it without
    // retyping.
    await platform.next({ path: '/posts/comments', status: 500 })
    await message(page).fill('Here’s to you!')
    await button(page, 'Send').click()
    await page
      .getByRole('alert')
      .getByText(/^Error sending message to/)
      .waitFor()
    expect(await message(page).inputValue()).toBe('Here’s to you!')
    await platform.loseAnswer('POST /posts/comments')
    await button(page, 'Send').click()
    await page
      .getByRole('alert')
      .getByText(/^Message to .* sent$/)
      .waitFor()
    // One request was refused and one lost its answer, which makes two. A third would mean that
    // the lost one was sent again and could have left the comment twice.
    expect(await platform.requests('POST /posts/comments')).toHaveLength(2)
    await leaveSheets(page)

    await button(page, /Out of office$/).click()
    const colleague = sheet(page).getByRole('button', { name: 'Valentina Rossi' })
    await pressOnSheet(colleague)
    await page.waitForURL(/employees\/employee\?employeeId=\d+$/)
    await page.getByText('Workplace', { exact: true }).waitFor()
    await page.goBack()
    await page.getByText('Wednesday 20 Today').waitFor()
    // Going back leads to the calendar itself, and the sheet from which the colleague was opened
    // must not come up again.
    expect(await page.getByRole('dialog').count()).toBe(0)
  },
  MORNING,
)
