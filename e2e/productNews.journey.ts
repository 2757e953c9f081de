/*
 * Takes a manager from the settings to the product news, through its filter and its long list,
 * into an article and on to asking for an add-on. The request is played three times: refused, left
 * without an answer, and pressed again while that one is still open. The requests that the
 * platform has counted decide the outcome in the end.
 */
import { journey } from './harness'
import { pressOnSheet } from './harness/sheets'
import { openSettings } from './harness/signOut'

journey(
  'the news of the product lead to an article, and that to an add-on that the company lacks',
  async walk => {
    const { page, platform } = walk
    const button = (name: string | RegExp) => page.getByRole('button', { name }).last()
    const shown = (text: string | RegExp) => page.getByText(text).last().waitFor()
    await walk.signIn('manager')
    await openSettings(page)
    await button('New at Quorvelle').click()

    await button('Inventory').click()
    await shown('Lend phones, tablets and scanners, and know who has them')
    // A count doesn't wait, so it comes after the filtered article has shown up; before that it
    // could look at the old list.
    expect(await page.getByText('Trips are two places now').count()).toBe(0)
    await button('Inventory').click()
    await shown('Plan a whole month at once')
    // One page holds fifty of them.
    await page.mouse.move(200, 500)
    const oldest = page.getByText('Small things, part 1', { exact: true })
    // Scrolls until the oldest entry is in view, and gives up after 60 turns. The wheel acts where
    // the pointer is, hence the move onto the list before it.
    for (let turn = 0; turn < 60 && !(await oldest.isVisible()); turn += 1) {
      await page.mouse.wheel(0, 3_000)
      await page.waitForTimeout(150)
    }
    await oldest.waitFor()

    await button('Inventory').click()
    const openArticle = () =>
      page.getByText('Lend phones, tablets and scanners, and know who has them').last().click()
    await openArticle()
    await shown('See what is due back this week')
    await shown('Petra Lindqvist')

    const ask = async () => {
      await button('Get this feature').click()
      await pressOnSheet(button('Contact me'))
    }
    // The refusal is in the body, as an error of the mutation, and not in the status.
    await platform.next({
      operation: 'CreateUpsellRequest',
      body: {
        data: {
          upsellMutations: {
            createUpsellUpsellRequest: { errors: [{ message: 'No' }], upsellRequest: null },
          },
        },
      },
    })
    await ask()
    await shown('Contact request failed')
    await button('Back').click()
    await openArticle()
    await platform.keepSilent('CreateUpsellRequest')
    await ask()
    await page.keyboard.press('Escape')
    await button('Back').click()
    await openArticle()
    await ask() // the first one is still on its way
    await platform.clearNext()
    await shown('Contact request sent')
    const requests = await platform.requests('CreateUpsellRequest')
    // Three times asked, two requests: the refused one and the one held back. The third press,
    // made while the second was open, has sent nothing.
    expect(requests).toHaveLength(2)
    expect(requests[1]?.body).toMatchObject({
      variables: {
        moduleRequested: 'device_lending,device_insurance',
        requestReason: 'Requesting a missing addon',
        requestSource: 'Mobile product update - lend-and-return-devices',
      },
    })
  },
)
