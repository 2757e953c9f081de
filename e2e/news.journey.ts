/*
 * Drives the social feed in a browser against a platform whose answers can be refused, held or
 * lost on demand. Each journey arranges such a disturbance before the tap that meets it, then
 * reads the outcome from the screen and in places from the requests the platform has noted. Within
 * a journey the counts of reactions and comments build on one another, so a step left out shifts
 * the numbers expected after it.
 */
import type { Page } from 'playwright-core'
import { signIn } from '~/sandbox/testClient'
import { journey, type Journey } from './harness'
import { setDevice } from './harness/device'
import { openFromMore, pressOnSheet } from './harness/sheets'
import { dragUntil } from './harness/touch'
import { until } from './harness/until'

const POST = 1501
const TITLE = 'New flour from two mills'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
/**
 * In the feed a title is a button, on the opened post it is a heading, so waiting for the heading
 * means waiting for the post itself.
 */
const post = (page: Page, title = TITLE) => page.getByRole('heading', { name: title, exact: true })

async function openFeed({ page, signIn: enter }: Journey, person: string) {
  await enter(person)
  await openFromMore(page, 'Social')
  await button(page, TITLE).waitFor()
}

journey('two people answer one post, and each sees what the other has said', async walk => {
  const { page, platform } = walk
  await openFeed(walk, 'employee')
  await button(page, TITLE).click()
  await post(page).waitFor()

  // An emoji that nobody has used yet, and taken back.
  await button(page, 'Add reaction').click()
  await pressOnSheet(button(page, '😂'))
  // The place is noted while the button still exists, since it has none once the reaction is taken
  // back.
  const { x = 0, y = 0 } = (await button(page, '😂 1').boundingBox()) ?? {}
  await button(page, '😂 1').click()
  await button(page, '😂 1').waitFor({ state: 'detached' })
  await page.mouse.click(x + 16, y + 16) // the second of two taps leaves alone what has come there

  // A refused reaction must not stay counted: the second tap looks for 👏 12 again and finds it
  // only if the count has gone back.
  await platform.next({ path: '/posts/reactions', status: 500 })
  await button(page, '👏 12').click()
  const isRefused = async () =>
    (await platform.requests('POST /posts/reactions')).some(({ status }) => status === 500)
  await until(page, 'the platform has refused', isRefused)
  await platform.loseAnswer('POST /posts/reactions')
  await button(page, '👏 12').click()
  await button(page, '👏 13').waitFor()

  const box = page.getByRole('textbox')
  // The line break makes the text two lines high. The heading is measured before the box is
  // filled, so a box that pushes the post away as it grows is caught below.
  const question = 'Is the butter salted?\nOr is it the flour?'
  const place = await post(page).boundingBox()
  await box.fill(question)
  await platform.next({ operation: 'CreatePostComment', errors: [{ message: 'No' }] })
  await button(page, 'Send').click()
  await page.getByRole('alert').getByText('An error has occurred').waitFor()
  expect(await box.inputValue()).toBe(question)
  expect(await post(page).boundingBox()).toEqual(place) // what they write about stays, however long the comment gets
  await platform.loseAnswer('CreatePostComment')
  await button(page, 'Send').click()
  await page.getByRole('heading', { name: '4 comments' }).waitFor() // said once, although nobody has heard so
  expect(await box.inputValue()).toBe('')

  // The second person acts on the platform directly, without a browser. Their clap makes 13 + 1 =
  // 14, yet the feed still shows 13 until it is pulled down.
  const colleague = await signIn(platform.url, 'manager')
  const { id: author_id } = (await colleague.get('/accesses/me')).body
  await colleague.post('/posts/reactions', { code: 'clap', post_id: POST, author_id })
  await page.goBack()
  await button(page, '👏 13').waitFor()
  await dragUntil(page, [200, 300], [200, 620], () => button(page, '👏 14').waitFor({ timeout: 5000 }))
  await page.getByText('4 comments').last().waitFor() // the home screen has the same card
})

journey(
  'a comment stands there once, also for whoever opens its post again before the answer, and a double tap on an emoji reacts once',
  async walk => {
    const { page, platform } = walk
    const comments = (count: number) => page.getByRole('heading', { name: `${count} comments` }).waitFor()
    const said = (words: string) => page.getByText(words, { exact: true }).count()
    const say = async (words: string) => {
      await page.getByRole('textbox').fill(words)
      await button(page, 'Send').click()
    }
    await openFeed(walk, 'employee')
    await button(page, TITLE).click()
    await comments(3)
    // Taken as two taps, the second would undo the first and lead back to 12. The list of requests
    // at the end must hold a single POST and no DELETE.
    await button(page, '👏 12').dblclick({ delay: 20 })
    await button(page, '👏 13').waitFor()

    // Leaving the post and opening it again has to fit into these 4 seconds. The waiting comment
    // is already counted then, 3 + 1 = 4, and the count must still be 4 once the answer has
    // emptied the box.
    await platform.next({ operation: 'CreatePostComment', hold: 4000 })
    await say('Is it rye?')
    await page.goBack()
    await button(page, TITLE).click()
    await comments(4)
    await page.getByRole('textbox', { disabled: false }).waitFor()
    await until(
      page,
      'the answer has come',
      async () => (await page.getByRole('textbox').inputValue()) === '',
    )
    await comments(4)
    expect(await said('Is it rye?')).toBe(1)

    // Heard by the platform and by nobody else, and put in other words since.
    await platform.loseAnswer('CreatePostComment')
    // With the comments unreadable too, the app can't find out that its comment has arrived, so it
    // reports an error. This is cleared before the next Send, which then discovers the first
    // comment: 4 + 1 = 5, and the new words stay in the box.
    await platform.loseAnswer('PostComments', 9)
    await say('Or wheat?')
    await page.getByRole('alert').getByText('An error has occurred').waitFor()
    await platform.clearNext()
    await say('Or is it wheat?')
    await page
      .getByRole('alert')
      .getByText(/^What you sent first has arrived after all/)
      .waitFor()
    await comments(5)
    expect([await said('Or wheat?'), await page.getByRole('textbox').inputValue()]).toEqual([
      1,
      'Or is it wheat?',
    ])
    await button(page, 'Send').click() // now that they know, they mean another one
    await comments(6)

    const reactions = (await platform.requests()).filter(({ path }) => path.startsWith('/posts/reactions'))
    expect(reactions.map(({ method }) => method)).toEqual(['POST'])
  },
)

journey('the news go on to their end, and a post leads back to where it was opened', async walk => {
  const { page, platform } = walk
  await openFeed(walk, 'employee')
  // Wheel events go to whatever lies under the pointer, so it has to rest on the list before the
  // scrolling starts.
  await page.mouse.move(200, 500)
  const oldest = page.getByText('5 months ago').last()
  await until(page, 'the oldest post shows', async () => {
    await page.mouse.wheel(0, 1500)
    return oldest.isVisible()
  })
  expect(await page.getByText(/ ago$/).count()).toBeLessThan(20) // what is far out of sight isn't drawn
  await page.getByRole('progressbar').waitFor({ state: 'detached' })

  const title = 'Delivery rounds change on Monday'
  const card = button(page, title).last()
  await card.scrollIntoViewIfNeeded()
  await page.waitForTimeout(500) // the list comes to rest
  const place = await card.boundingBox()
  await platform.forgetRequests()
  await card.click()
  await post(page, title).waitFor()
  await page.goBack()
  await card.waitFor()
  // With -1 digits the two heights may differ by less than 10 / 2 = 5 pixels.
  expect((await card.boundingBox())?.y).toBeCloseTo(place?.y ?? 0, -1)
  expect(await platform.requests('ListPosts')).toEqual([])
})

journey(
  'a link opens its post from a cold start and in the open app, and says when the post is gone',
  async walk => {
    const { page, platform } = walk
    const openLink = (path: string) =>
      page.evaluate(address => window.__device?.openLink(address), `quorvelle://${path}`)
    await walk.open(`/posts/${POST}`)
    await walk.signIn('employee')
    await post(page).waitFor()
    // The post has to be gone before the next link, or the heading from the cold start would
    // satisfy the wait that follows.
    await page.goBack()
    await post(page).waitFor({ state: 'detached' })
    await openLink(`posts/${POST}`)
    await post(page).waitFor()
    platform.expectRefusal('/posts/visits/find_or_create') // nobody can visit what is gone
    await openLink('posts/77')
    await page.getByText('The post is not found').waitFor()
  },
)

journey(
  'a post opens as its card knows it, offers the rest of a text that was lost, and grows older with the day',
  async walk => {
    const { page, platform } = walk
    await openFeed(walk, 'employee')
    await page.getByText('9 hours ago').first().waitFor()
    // With neither text nor comments answered, the card is all that the opened post can draw on,
    // hence the shortened text that ends in three dots.
    await platform.keepSilent('PostDetail', 2)
    await platform.keepSilent('PostComments', 2)
    await button(page, TITLE).click()
    await post(page).waitFor()
    await page
      .getByText(/^From the first of the month.*\.\.\.$/)
      .last()
      .waitFor()
    expect(await page.getByRole('progressbar').count()).toBe(0)

    await page.clock.fastForward(20_000)
    const tryAgain = button(page, 'Try again')
    await until(page, 'text and comments can be asked for again', async () => (await tryAgain.count()) === 2)
    await platform.clearNext()
    expect(await page.getByRole('heading', { name: '0 comments' }).count()).toBe(0)
    // The answer brings the three missing comments along, 3 + 1 = 4, and must take away their “Try
    // again”: the click below fails if its locator still matches two buttons.
    await page.getByRole('textbox').fill('Where are they?')
    await button(page, 'Send').click()
    await page.getByRole('heading', { name: '4 comments' }).waitFor() // with those that had not come
    await tryAgain.click()
    await page.getByText('There will be butter.').last().waitFor()

    // This is 24 hours after the start, so what was 9 hours old is now 33 hours old and reads “1
    // day ago”. Both clocks move in the background, and the return to the foreground has to
    // refresh the ages.
    const nextMorning = new Date('2026-06-11T09:30:00+02:00')
    await setDevice(page, { isForeground: false })
    await page.clock.setSystemTime(nextMorning)
    await platform.setClock(nextMorning)
    await setDevice(page, { isForeground: true })
    await page.getByText('1 day ago').last().waitFor()
    await page.goBack()
    await page.getByText('1 day ago').first().waitFor()
  },
  { now: new Date('2026-06-10T09:30:00+02:00') },
)
