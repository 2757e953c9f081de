/*
 * Describes tasks as short seeds, which the `tasks` state turns into full records and hands to
 * people. Dates are given in days around today, so a task that is overdue or due today stays so
 * whenever the state is set up. One list goes to each employee with an onboarding, one to the
 * newcomer, and one to a single person who gets a task of every kind.
 */
import type { Task } from './records'

/**
 * Only the name is needed; `give` fills in the rest.
 */
interface TaskSeed {
  name: string
  /**
   * `single_task` when left out. Some other types make `give` create a document too.
   */
  type?: Task['type']
  /**
   * HTML, or null in the record when left out.
   */
  content?: string
  /** Days from today until it is due; none without. */
  due?: number
  /** Days since it was done. */
  done?: number
  /** So many colleagues have it too. */
  others?: number
  /**
   * Names of samples that are written and stored as coming with the task.
   */
  files?: string[]
  /**
   * The same, but counted as handed in by somebody.
   */
  uploads?: string[]
  /**
   * Passed through `translate` when it is shown.
   */
  step?: string
  /**
   * Turned round in the record: a task is mandatory unless this is set.
   */
  isOptional?: boolean
  /**
   * Only an admin can close or reopen such a task.
   */
  isLocked?: boolean
}

/** What everybody goes through who joins. The first of them are done. */
export const ONBOARDING: readonly TaskSeed[] = [
  { name: 'Read the house rules', due: -6, step: 'First day' },
  { name: 'Collect your keys and your apron', due: -5, step: 'First day' },
  { name: 'Choose a locker', due: -4, step: 'First day', isOptional: true },
  { name: 'Tell us whom to call in an emergency', due: 0, step: 'First week' },
  { name: 'Meet your tandem for a coffee', due: 0, step: 'First week', isOptional: true },
  { name: 'Sign the safety rules', type: 'sign_documents', due: 3, step: 'First week' },
  { name: 'Walk one delivery round', due: 7, step: 'First week' },
  { name: 'Send us your food hygiene certificate', type: 'upload_document', due: 14, step: 'First month' },
  { name: 'Tell us how your first month was', due: 23, step: 'First month' },
  { name: 'Write down what the next one should know', due: 23, step: 'First month' },
]

/**
 * Holds an open task for each due state: two for today, one in two days, one a day late and one
 * without a date.
 */
export const NEWCOMERS_DAY: readonly TaskSeed[] = [
  { name: 'Count the change', due: 0 },
  { name: 'Water the basil', due: 0 },
  { name: 'Order paper bags', due: 2 },
  { name: 'Sweep below the shelves', due: -1 },
  { name: 'Draw the sign for the summer' },
]

/**
 * Has paragraphs, a numbered list and a link, and goes into the task's content as it stands.
 */
const CLOSING_THE_SHOP = `<p>Whoever leaves last <strong>closes the shop</strong>. It takes ten minutes:</p>
<ol><li>Switch the ovens off, the small one too.</li><li>Count the till, and put the bag into the safe.</li><li>Take the bread that is left to the <a href="https://example.org">kitchen next door</a>.</li></ol>
<p>The alarm gives you thirty seconds. If it goes off all the same, call Marta: she knows the people at the other end, and they know her.</p>
<p>All of this is in the plan below, with pictures.</p>`

/** One of every kind, in every state that a list can show. */
export const EVERY_KIND: readonly TaskSeed[] = [
  { name: 'Return the spare key', due: -4 },
  { name: 'Water the olive tree', due: -1, others: 1 },
  {
    name: 'Learn how to close the shop',
    content: CLOSING_THE_SHOP,
    due: 0,
    others: 6,
    files: ['Closing plan.pdf', 'Oven.png', 'Phone numbers.txt'],
  },
  { name: 'Sign the rules for the new oven', type: 'sign_documents', due: 1 },
  {
    name: 'Send us your food hygiene certificate',
    type: 'upload_document',
    content: '<p>A photo will do, as long as one can read the date.</p>',
    due: 5,
    files: ['What it looks like.png'],
  },
  { name: 'Check your address', type: 'data_collection', due: 12 },
  { name: 'Choose your work clothes', type: 'send_document_template' },
  {
    name: 'Ask everybody on the early shift which of the three new breads they would take home, and write down why, so that we can decide before the summer',
  },
  { name: 'Close the books of the year', isLocked: true },
  { name: 'Bring a photo for the wall', due: -9, done: 8 },
  {
    name: 'Send us a copy of your driving licence',
    type: 'upload_document',
    done: 2,
    uploads: ['Licence.png'],
  },
  { name: 'Say hello to the night shift', due: 3, done: 0 },
]
