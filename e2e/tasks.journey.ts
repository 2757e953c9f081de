/*
 * Marks tasks as done on the page and through a colleague's own session, and writes comments,
 * while the platform refuses requests or loses answers. The page must end up with what the
 * platform holds: a row reads as finished or open, and in the second journey the requests are
 * counted to show that nothing went out twice. Failures are prepared before the press that is to
 * meet them.
 */
import { GetTaskListDocument, type GetTaskListQuery } from '@/data/graphql/generated/operations/GetTaskList'
import { ResolveTaskDocument } from '@/data/graphql/generated/operations/ResolveTask'
import { signIn } from '~/sandbox/testClient'
import { journey } from './harness'

const SHARED = 'Water the olive tree'
const OWN = 'Return the spare key'

journey(
  'a link opens a task from a cold start; what a colleague finishes is finished, and what was refused stays open',
  async ({ page, platform, open, signIn: enter }) => {
    const colleague = await signIn(platform.url, 'person1')
    const listTasks = async (state: 'completed' | 'incompleted') => {
      const { data } = await colleague.graphql(GetTaskListDocument, { status: state })
      return (data as GetTaskListQuery).tasks?.tasksConnection.nodes ?? []
    }
    const shared = (await listTasks('incompleted')).find(({ name }) => name === SHARED)
    // A finished row reads “Return the spare key, Completed”. The pattern for an open one wants a
    // space after the name, so the comma of a finished row keeps it from matching.
    const row = (name: string, isDone: boolean) =>
      page.getByRole('button', { name: isDone ? `${name}, Completed` : new RegExp(`^${name} `) })
    const markAsDone = page.getByRole('button', { name: 'Mark as done' })
    const goBack = page.getByRole('button', { name: 'Back' })
    const toldFailure = page.getByRole('alert')

    await open(`/tasks/${shared?.id}/single_task/single`)
    await enter('tasks')
    await page.getByRole('heading', { name: SHARED }).waitFor()
    await markAsDone.waitFor()
    await goBack.click()

    await colleague.graphql(ResolveTaskDocument, { id: shared?.id, done: true })
    // The list still shows the task as open, since it was read before the colleague finished it;
    // opening it has to bring the new state.
    await row(SHARED, false).click()
    await page.getByRole('heading', { name: SHARED }).waitFor()
    await markAsDone.waitFor({ state: 'detached' })
    await goBack.click()
    await row(SHARED, true).waitFor()

    await platform.next({ operation: 'ResolveTask', errors: [{ type: 'invalid', message: 'Not today' }] })
    await row(OWN, false).click()
    await markAsDone.click()
    await toldFailure.waitFor()
    await row(OWN, false).click()
    // The old message has to be gone, or the wait for the next failure would be met by it at once.
    await toldFailure.waitFor({ state: 'detached' })

    await platform.next({ operation: 'ResolveTask', drop: true, times: 100 })
    await markAsDone.click()
    await toldFailure.waitFor()
    await platform.clearNext()
    await markAsDone.click() // still here, and still to do
    await row(OWN, true).waitFor()
    // For arrays toMatchObject wants the same length too, so the colleague's finished tasks hold
    // the shared one and not OWN.
    expect(await listTasks('completed')).toMatchObject([{ name: SHARED }])
  },
)

journey(
  'a comment on a task and its tick reach the platform once, though both answers are lost',
  async ({ page, platform, open, signIn: enter }) => {
    const words = 'It hangs <next> to the oven & the door'
    await open('/tasks')
    await enter('tasks')
    await page.getByRole('button', { name: new RegExp(`^${OWN} `) }).click()

    await platform.loseAnswer('CreateCommentForTask')
    await page.getByPlaceholder('Write a comment').fill(words)
    await page.getByRole('button', { name: 'Send' }).click()
    await page.getByRole('heading', { name: '1 comment' }).waitFor()
    await page.getByText(words).waitFor()
    expect(await page.getByPlaceholder('Write a comment').inputValue()).toBe('')

    // Whoever comes back while it is still on its way sees it as soon as it is there.
    await platform.next({ operation: 'CreateCommentForTask', delay: 3_000 })
    await page.getByPlaceholder('Write a comment').fill('The spare one, too')
    // fill leaves the focus in the field, so the three presses of Enter reach it; one comment may
    // come of them.
    for (let press = 0; press < 3; press += 1) await page.keyboard.press('Enter')
    await page.getByRole('button', { name: 'Back' }).click()
    await page.getByRole('button', { name: new RegExp(`^${OWN} `) }).click()
    await page.getByRole('heading', { name: '2 comments' }).waitFor()

    await platform.loseAnswer('ResolveTask')
    await page.getByRole('button', { name: 'Mark as done' }).click()
    await page.getByRole('button', { name: `${OWN}, Completed` }).click()
    await page.getByRole('heading', { name: '2 comments' }).waitFor()
    // One for each comment, in spite of the lost answer and the repeated Enter.
    expect(await platform.requests('CreateCommentForTask')).toHaveLength(2)
    expect(await platform.requests('ResolveTask')).toHaveLength(1)
  },
)
