/*
 * Drives the pages that the app shows in an iframe, and checks how they share links, the back
 * button and failures with the app around them. What is inside is reached through frame locators,
 * while tabs, dialogs and the retry button are looked up in the outer page. Links arrive in two
 * ways: as the address of a cold start, or through `window.__device` while the app runs. Most
 * steps end by waiting for a text that only the expected screen shows.
 */
import { journey } from './harness'
import { signOut } from './harness/signOut'

journey('somebody looks at their goals, and goes back within the page', async walk => {
  const { page, signIn } = walk
  const goals = page.frameLocator('iframe[title="Goals"]')
  await signIn('employee')
  await page.getByTestId('tab-more').click()
  await page.getByTestId('tab-goals').click()
  await goals.getByRole('button', { name: 'Show as a chart' }).click()
  // The button was pressed inside the frame, but the dialog opens in the app around it, so it is
  // looked up in the outer page.
  await page.getByRole('alertdialog').getByText('Not supported').waitFor()
  await page.getByRole('button', { name: 'OK' }).click()

  await goals.getByRole('link', { name: /^Teach two/ }).click()
  await goals.getByText('Halfway').waitFor()
  await page.getByRole('heading', { name: 'Goals', exact: true }).click() // out of the page, which hears keys itself
  await page.keyboard.press('Escape')
  // The link stands in the list, so seeing it again shows that Escape went back one step inside
  // the frame and did not leave the goals.
  await goals.getByRole('link', { name: /^Teach two/ }).waitFor()

  // In the background, the page leaves the back button to the tab in front.
  await page.getByTestId('tab-expenses').click()
  await page.getByRole('heading', { name: 'Expenses', exact: true }).waitFor()
  await page.keyboard.press('Escape')
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor()
})

journey('a link opens its review from a cold start, and the next one in the same page', async walk => {
  const { page, open, signIn } = walk
  const reviews = page.frameLocator('iframe[title="Performance"]')
  await signIn('employee')
  await page.getByTestId('tab-home').waitFor()
  await open('/performance_process/reviews/9')
  await reviews.getByRole('heading', { name: 'Half-year review' }).waitFor()
  const link = 'quorvelle://performance_process/reviews/10?tab=answers'
  await page.evaluate(address => window.__device?.openLink(address), link)
  await reviews.getByText('Nobody has answered yet.').waitFor()

  // Nobody is signed in when the next link comes: it waits for whoever signs in.
  await signOut(page)
  await page.getByLabel('Email address').waitFor()
  await page.evaluate(() => window.__device?.openLink('quorvelle://performance_process/reviews/9'))
  await signIn('manager')
  await reviews.getByRole('heading', { name: 'Half-year review' }).waitFor()
})

journey('a link leads back to its review, and leaves a page alone that stands there', async walk => {
  const { page, signIn } = walk
  const review = page.frameLocator('iframe[title="Performance"]')
  const heading = review.getByRole('heading', { name: 'Half-year review' })
  // The number is put into the path as it is, which lets a caller pass a path that climbs out of
  // the reviews.
  const follow = (review = '9') =>
    page.evaluate(
      address => window.__device?.openLink(address),
      `quorvelle://performance_process/reviews/${review}`,
    )
  await signIn('employee')
  await page.getByTestId('tab-home').waitFor()
  await follow()
  await review.getByRole('link', { name: 'See the answers' }).click()
  await review.getByText('Nobody has answered yet.').waitFor()
  // The answers are open now, so the same link has to lead back to the review that carries the
  // link to them.
  await follow()
  await review.getByRole('link', { name: 'See the answers' }).waitFor()

  // A mark that exists only in the loaded document. If a later link loaded the page again, the
  // heading would come back without it.
  await heading.evaluate(element => element.append(', half-written'))
  await follow()
  await follow('../../users/1/edit') // no review
  await page.waitForTimeout(1000) // as long as a page needs to load
  // A trial click waits until the heading can be clicked but doesn't click. So it checks at once
  // that the mark is still there and that nothing covers the page.
  await review.getByRole('heading', { name: 'Half-year review, half-written' }).click({ trial: true })
})

journey('a page that can’t be had leaves the tabs, and another try', async walk => {
  const { page, platform, open, signIn } = walk
  platform.provoked.push('/web/performance_process/reviews')
  await signIn('employee')
  await page.getByTestId('tab-home').waitFor()
  // The first try gets no answer at all, the second gets a 502, and the third reaches the server.
  // Both kinds of failure have to end at the same button.
  await page.route('**/web/performance_process/reviews/9', route => route.abort())
  await open('/performance_process/reviews/9')
  const retry = page.getByRole('button', { name: 'Try again' })
  await retry.waitFor()
  await page.unroute('**/web/performance_process/reviews/9')
  await page.route('**/web/performance_process/reviews/9', route => route.fulfill({ status: 502 }))
  await retry.click()
  await retry.waitFor()
  await page.unroute('**/web/performance_process/reviews/9')
  await retry.click()
  await page
    .frameLocator('iframe[title="Performance"]')
    .getByRole('heading', { name: 'Half-year review' })
    .waitFor()
})
