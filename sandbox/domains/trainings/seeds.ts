import type { TrainingSession } from './state'

export interface SessionSeed {
  name: string
  /** How many days from today; without it, everybody chooses their own time. */
  day?: number
  /** The full hour at which it begins: ten, unless it says so. */
  at?: number
  /** Hours. */
  lasts?: number
  modality: TrainingSession['modality']
  /** Of everybody who takes the course; without it, the session is for others. */
  status?: 'pending' | 'completed' | 'missing'
  /** By their names, which say what kind of files they are. */
  materials?: string[]
}

export interface CourseSeed {
  name: string
  description: string
  competency_ids: number[]
  materials: string[]
  sessions: SessionSeed[]
  /** Those who have finished it got these. */
  certificates?: string[]
}

const MORNING = 9
const EVENING = 18
const HYGIENE = 3301
const CUSTOMERS = 3302

/** What everybody in the bakery learns. The workshop is about to begin, as long as people work. */
export const commonCourses = (hourOfDay: number): CourseSeed[] => [
  {
    name: 'Food safety',
    description:
      '<p>What <b>everybody</b> who touches bread has to know: clean hands, cold chains, allergens.</p>',
    competency_ids: [HYGIENE],
    materials: ['Food safety.pdf'],
    sessions: [
      { name: 'Hygiene', day: -20, modality: 'presencial', status: 'completed' },
      { name: 'Allergens', day: 3, modality: 'presencial', status: 'pending' },
      { name: 'Exam', day: 10, modality: 'online', status: 'pending' },
    ],
  },
  {
    name: 'Speaking with customers',
    description: '<p>How to say no and be thanked for it.</p>',
    competency_ids: [CUSTOMERS],
    materials: ['Speaking with customers.pdf'],
    sessions: [
      {
        name: 'Workshop',
        ...(hourOfDay < EVENING ? { day: 0, at: Math.max(hourOfDay + 2, MORNING) } : { day: 1 }),
        modality: 'online',
        status: 'pending',
      },
    ],
  },
  {
    name: 'Fire protection',
    description: '',
    competency_ids: [],
    materials: ['Fire protection.pdf'],
    sessions: [
      { name: 'Drill', day: -60, modality: 'presencial', status: 'completed' },
      { name: 'Night watch', day: -1, at: 22, lasts: 8, modality: 'presencial', status: 'pending' },
    ],
  },
]

const SOURDOUGH = `
<p>A sourdough is <b>flour, water and patience</b>. In this course you raise your own, feed it through a week of
shifts, and bake with it at last. You will get flour on your shoes.</p>
<h3>What we do</h3>
<ul>
  <li>Choose between rye, wheat and spelt, and taste the difference</li>
  <li>Read a dough: its smell, its bubbles, its <i>sighs</i></li>
  <li>Plan a night so that everything is ready at six</li>
</ul>
<p>Bring an apron and a jar with a lid. Who can’t come to the mill watches the recording, and sends a picture of
their first loaf to <a href="mailto:academy@quorvelle.test">the academy</a>. The
<a href="https://quorvelle.test/sourdough">list of mills</a> is worth a look too.</p>`

/** One course in each state, and one of each kind of session. */
export const learnersCourses: CourseSeed[] = [
  {
    name: 'Sourdough from the first bubble to the last crumb',
    description: SOURDOUGH,
    competency_ids: [HYGIENE, CUSTOMERS],
    materials: ['Recipes.pdf', 'A good crumb.png', 'Shopping list.xlsx', 'Read me first.txt'],
    sessions: [
      {
        name: 'Raising a starter',
        day: -6,
        modality: 'online',
        status: 'completed',
        materials: ['Starter.pdf'],
      },
      {
        name: 'Two days at the mill',
        day: 1,
        at: MORNING,
        lasts: 30,
        modality: 'mixed',
        status: 'pending',
        materials: ['Way to the mill.png', 'Timetable.pdf'],
      },
      { name: 'Watch the recording', modality: 'online', status: 'pending' },
      { name: 'For those who teach it', day: 5, modality: 'presencial' },
    ],
  },
  {
    name: 'First aid',
    description: '<p>Burns, cuts and what to say until the ambulance is there.</p>',
    competency_ids: [],
    materials: [],
    sessions: [
      { name: 'Theory', day: -40, modality: 'online', status: 'completed' },
      { name: 'Practice', day: -39, modality: 'presencial', status: 'completed' },
    ],
    certificates: ['First aid.pdf', 'Badge.png'],
  },
  { name: 'Forklift licence', description: '', competency_ids: [], materials: ['Rules.pdf'], sessions: [] },
]
