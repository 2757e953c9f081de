/*
 * Fills in a poll, a review and a survey as a respondent or an employee, pressing its way from the
 * inbox into the form. Refusals and lost answers are prepared on the platform before the press
 * that is to meet them. The result is judged on both sides: by the fields and messages on the
 * page, and by the record that readRecord fetches from the platform with a sign-in of its own. The
 * later journeys are about written words that must not be lost on the way.
 */
import type { Locator, Page } from 'playwright-core'
import { signIn as callAs } from '~/sandbox/testClient'
import { journey } from './harness'

/** What the platform itself holds of a form, found by one of its questions. */
async function readRecord(url: string, person: string, question: string) {
  const { body } = await (await callAs(url, person)).get('/surveys/question_groups')
  // The question is looked for anywhere in the JSON of a form's questions, so a part of its
  // wording such as “How likely” is enough. Without a match this gives undefined, and the
  // comparison at the caller fails.
  return body.find(({ questions }: { questions: object[] }) => JSON.stringify(questions).includes(question))
}

/**
 * Divs around the request hold its text too, and the outer ones can hold the buttons of other
 * requests as well. Those with both text and button remain after the filter, and the last in
 * document order is the innermost, so the button pressed belongs to the request that was named.
 */
const openRequest = (page: Page, text: string, label: string) =>
  page
    .locator('div', { hasText: text })
    .filter({ has: page.getByRole('button', { name: label }) })
    .last()
    .getByRole('button', { name: label })
    .click()

/** Presses a scale at one of its ends. */
async function rate(slider: Locator, end: 'lowest' | 'highest') {
  await slider.scrollIntoViewIfNeeded()
  const { width = 0, height = 0 } = (await slider.boundingBox()) ?? {}
  // Ten pixels inside the edge, so that the press still lands on the slider: at a width of 300 the
  // highest end is pressed at x 290.
  await slider.click({ position: { x: end === 'lowest' ? 10 : width - 10, y: height / 2 } })
}

journey(
  'somebody gives the lowest mark in a poll and reviews a colleague; both reach the platform as they were given',
  async ({ page, platform, signIn }) => {
    const button = (name: string) => page.getByRole('button', { name, exact: true })
    const told = (text: string) => page.getByRole('alert').getByText(text).waitFor()
    const gone = (text: string) => page.getByText(text).first().waitFor({ state: 'detached' })
    await signIn('respondent')
    await page.getByRole('button', { name: 'Inbox' }).first().click()

    await openRequest(page, 'Tell us how it is to work here', 'Complete eNPS')
    await page.getByText(/will remain open until .* Your answers will be totally anonymous\.$/).waitFor()
    await rate(page.getByRole('slider', { name: /^How likely/ }), 'lowest')
    await page.getByLabel('Why?').fill('Nobody listens')
    await button('Save').click()
    await told('Saved successfully')
    await gone('Tell us how it is to work here')
    // The lowest end stands for 0, which must arrive as an answer and not be dropped as if nothing
    // had been chosen.
    expect(await readRecord(platform.url, 'respondent', 'How likely')).toMatchObject({
      answers: { 201: 0, 202: 'Nobody listens' },
    })

    await openRequest(page, 'Give Marta Quintana your feedback', 'Complete review')
    await page.getByText('Peers', { exact: true }).waitFor()
    await page.getByLabel('What should she go on with?').fill('Asking us')
    await rate(page.getByRole('slider', { name: 'She says what she expects' }), 'highest')
    await rate(page.getByRole('slider', { name: 'Hygiene' }), 'highest')
    expect(await button('Submit feedback').isDisabled()).toBe(true)
    await rate(page.getByRole('slider', { name: 'Care for customers' }), 'lowest')
    await page.getByText('Greets, and serves in turn').last().waitFor()
    await button('Submit feedback').dblclick()
    await told('Review submitted')
    await gone('Give Marta Quintana your feedback')
    // Of the three sliders one arrives as the number 5 among the answers, the other two as the ids
    // of options.
    expect(await readRecord(platform.url, 'respondent', 'What should she')).toMatchObject({
      answers: { 601: 'Asking us', 602: 5 },
      competencies_assessments: [
        { competency_id: 3302, competency_option_id: '1' },
        { competency_id: 3301, competency_option_id: '3' },
        { competency_id: 3303, competency_option_id: null }, // has no scale yet
      ],
    })
  },
)

journey(
  'a half-written survey outlives a wrong tap, a refusal and a lost line, and goes out once though its answer is lost',
  async ({ page, platform, signIn }) => {
    const button = (name: string) => page.getByRole('button', { name, exact: true })
    const wish = page.getByLabel('What would make it better?')
    const sending = { method: 'POST', path: '/surveys/mobile/v1/questions/*' }
    const expectAllThere = async () => {
      await wish.waitFor()
      expect(await wish.inputValue()).toBe('A second one')
      expect(await page.getByRole('radio', { name: 'Steam' }).isChecked()).toBe(true)
      expect(await page.getByRole('slider').getAttribute('aria-valuenow')).toBe('5')
    }
    const openSurvey = async () => {
      await page.getByRole('button', { name: 'Inbox' }).first().click()
      await openRequest(page, 'Answer the survey “How is the new oven?”', 'Complete survey')
    }
    await signIn('employee')
    await openSurvey()
    await rate(page.getByRole('slider'), 'highest')
    await wish.fill('A second one')
    await page.getByRole('radio', { name: 'Steam' }).click()
    // Typed key by key with a comma for the decimals; the platform is expected to hold 7.5 at the
    // end.
    await page.getByLabel('Trays in an hour?').pressSequentially('7,5')

    await button('Back').click()
    await button('No').click()
    await expectAllThere()

    await platform.next({ ...sending, status: 422, body: { errors: { base: ['Not now'] } } })
    await button('Submit feedback').click()
    await page.getByRole('alert').getByText('An error has occurred').waitFor()
    await expectAllThere()

    const notice = page.getByRole('heading', { name: 'There is no connection' })
    platform.expectLostLine()
    await page.context().setOffline(true)
    await notice.waitFor()
    await page.context().setOffline(false)
    await notice.waitFor({ state: 'detached' })
    await expectAllThere()

    // The submission goes through but its answer is lost, and the inbox can't be read again
    // either. The app has to tell success and take the request off its list without a fresh one.
    await platform.next(
      { ...sending, lose: true },
      { operation: 'ListInboxRequests', drop: true, times: 100 },
    )
    await button('Submit feedback').click()
    await page.getByRole('alert').getByText('Survey submitted').waitFor()
    await page.getByText('Answer the survey “How is the new oven?”').first().waitFor({ state: 'detached' })
    expect(await readRecord(platform.url, 'employee', 'How happy')).toMatchObject({
      answers: { 101: 5, 102: 'steam', 103: 7.5, 104: 'A second one' },
    })
  },
)

journey(
  'answers that were corrected after the first ones had arrived unheard are not called sent',
  async ({ page, platform, signIn }) => {
    const wish = page.getByLabel('What would make it better?')
    const submit = () => page.getByRole('button', { name: 'Submit feedback', exact: true }).click()
    const told = (text: string | RegExp) => page.getByRole('alert').getByText(text).waitFor()
    const wishKept = async () =>
      (await readRecord(platform.url, 'employee', 'How happy')).answers?.[104] as unknown
    await signIn('employee')
    await page.getByRole('button', { name: 'Inbox' }).first().click()
    await openRequest(page, 'Answer the survey “How is the new oven?”', 'Complete survey')
    await rate(page.getByRole('slider'), 'highest')
    await page.getByRole('radio', { name: 'Steam' }).click()
    await wish.fill('A second one')

    await platform.loseAnswer('POST /surveys/mobile/v1/questions/*')
    // Reading the questions back fails twice as well, so the app can't find out that its answers
    // have arrived and has to report an error.
    await platform.loseAnswer('GET /surveys/mobile/v1/questions/*', 2)
    await submit()
    await told('An error has occurred')
    await wish.fill('A bigger one')
    await submit()
    await told(/^What you sent first has arrived after all/)
    // The field keeps the correction while the platform keeps the first words, so calling this
    // sent would be untrue.
    expect([await wish.inputValue(), await wishKept()]).toEqual(['A bigger one', 'A second one'])

    // With the first words back in the field both sides agree again, and the same press ends in
    // success.
    await wish.fill('A second one')
    await submit()
    await told('Survey submitted')
  },
)

journey('a link into a tab asks nothing of whoever writes a review, and its words wait', async walk => {
  const { page, signIn } = walk
  const answer = page.getByLabel('What should she go on with?')
  const openReview = async () => {
    await page.getByRole('button', { name: 'Inbox' }).first().click()
    await openRequest(page, 'Give Marta Quintana your feedback', 'Complete review')
  }
  await signIn('respondent')
  await openReview()
  await answer.fill('Asking us')
  await page.evaluate(() => window.__device?.openLink('quorvelle://tasks'))
  // A trial click checks that the heading could be pressed, without pressing it; a dialog lying
  // over it would fail here.
  await page.getByRole('heading', { name: 'Tasks', exact: true }).click({ trial: true })
  expect(await page.getByRole('dialog').count()).toBe(0)
  await openReview()
  expect(await answer.inputValue()).toBe('Asking us')
})
