/*
 * Walks a newcomer through an onboarding of eleven steps, and checks the progress both on the page
 * and on the platform. Two sessions of the same person run side by side: a test client reads and
 * prepares the tasks, while the browser does what a person would do. Seven tasks are closed before
 * the browser signs in, so the counter has to go 8, 9, 10, 11, and the steps can't be reordered
 * without changing those numbers.
 */
import { GetTaskListDocument, type GetTaskListQuery } from '@/data/graphql/generated/operations/GetTaskList'
import { BulkResolveTaskDocument } from '@/data/graphql/generated/operations/BulkResolveTask'
import { signIn as callAs } from '~/sandbox/testClient'
import { journey } from './harness'
import { pressOnSheet } from './harness/sheets'

const PLAIN = 'Tell us whom to call in an emergency'
const TO_SIGN = 'Sign the safety rules'
const TO_SEND = 'Send us your food hygiene certificate'

journey(
  'somebody who joins ticks off a task, signs, sends a paper, answers a survey, and has finished the onboarding',
  async ({ page, platform, signIn }) => {
    const web = await callAs(platform.url, 'limited')
    // Asks the platform afresh on each call, so the checks don't rest on what the page shows. No
    // list counts as an empty one.
    const listTasks = async () => {
      const { data } = await web.graphql(GetTaskListDocument, { perPage: 100 })
      return (data as GetTaskListQuery).tasks?.tasksConnection.nodes ?? []
    }
    const button = (name: string | RegExp) => page.getByRole('button', { name })
    /** Row, counter and platform say the same. The survey is one of the eleven. */
    const expectDone = async (name: string, count: number) => {
      await button(`${name}, Completed`).waitFor()
      await page.getByLabel(`${count} / 11`).waitFor()
      const done = (await listTasks()).filter(({ completedAt }) => completedAt)
      expect(done.map(task => task.name)).toContain(name)
      expect(done).toHaveLength(count)
    }

    // The rest was done at a desk.
    const others = (await listTasks()).filter(({ name }) => ![PLAIN, TO_SIGN, TO_SEND].includes(name ?? ''))
    // Seven ids go out here, as the first `expectDone` counts 8 after one more task. The survey
    // isn't among the listed tasks, or it would be closed here as well.
    await web.graphql(BulkResolveTaskDocument, { ids: others.map(({ id }) => id), done: true })
    await signIn('limited')
    await button("Let's start onboarding").click()

    await button(PLAIN).click()
    await button('Mark as done').click()
    await page.getByText("You've completed your first task").waitFor()
    await page.keyboard.press('Escape') // meant for the task, which it now covers
    await pressOnSheet(button('Continue'))
    await expectDone(PLAIN, 8)

    // The answer to this one is held for 15 seconds, longer than the 10 seconds allowed to the
    // `Back` click below. A screen that waited for the answer would make that click time out.
    await platform.next({ operation: 'ResolveTask', hold: 15_000 })
    await button(TO_SIGN).click()
    await button(/Sign_the_safety_rules/).click()
    await button('Sign document').click()
    const sign = page.frameLocator('iframe').getByRole('button', { name: 'Sign' })
    await sign.click()
    await sign.waitFor({ state: 'detached' })
    await button('Back').click()
    await page.getByRole('heading', { name: 'Review the document' }).waitFor()
    await button('Back').click({ timeout: 10_000 }) // nobody has to wait until the signed task is ticked off
    await expectDone(TO_SIGN, 9)

    await button(TO_SEND).click()
    const send = async (content: string) => {
      await button('Upload document').click()
      // Listening starts before the click, or the chooser could open unnoticed.
      const chooser = page.waitForEvent('filechooser')
      await button('Select existing document').click()
      await (
        await chooser
      ).setFiles([{ name: 'Certificate.txt', mimeType: 'text/plain', buffer: Buffer.from(content) }])
    }
    await send('') // which the platform refuses, though it would close the task
    await page.getByText('An error has occurred').waitFor()
    // `toBeNull` also fails for a task that isn't found, which would give undefined.
    expect((await listTasks()).find(({ name }) => name === TO_SEND)?.completedAt).toBeNull()
    await send('Knows how to wash hands')
    await page.getByText('Document uploaded successfully').waitFor()
    await button(/Certificate\.txt/).waitFor()
    await button('Back').click()
    await expectDone(TO_SEND, 10)

    const survey = 'You have the survey "Your first days" pending to answer.'
    await button(survey).click()
    await page.getByRole('slider', { name: 'How were they?' }).press('ArrowRight')
    expect(await page.getByText('Onboarding completed!').count()).toBe(0) // the list lies below, at 10 of 11
    await button('Submit feedback').click()
    await page.getByLabel('11 / 11').waitFor()
    // One press of the arrow key is the whole input, and the platform must hold exactly one form,
    // with the answer 1.
    const { body: forms } = await web.get('/surveys/question_groups')
    expect(forms).toMatchObject([{ answers: { 401: 1 } }])
    await page.getByRole('heading', { name: 'Onboarding completed!' }).waitFor()
  },
)
