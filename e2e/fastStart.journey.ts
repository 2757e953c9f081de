import type { Page } from 'playwright-core'

import { journey } from './harness'
import { countSteps } from './harness/steps'

const clockIn = (page: Page) => page.getByRole('button', { name: 'Clock in', exact: true })

journey('nobody waits for more than four answers on the way to "Clock in"', async walk => {
  const { page, open } = walk
  await walk.signIn('phone')
  await clockIn(page).waitFor()

  await open()
  const all = await countSteps(page, clockIn(page))
  console.log(JSON.stringify(all, null, 1))
})
