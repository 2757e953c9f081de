/*
 * Serves the HTML pages about goals and reviews, from fixed lists that no request changes. A
 * handler finds its record by the id in the path, turns the texts into the reader's language and
 * hands a body to frontEndPage. The lists of goals and reviews link to the single pages through
 * the same paths that are declared here, with /web in front.
 */
import { found } from '../../core/answer'
import { open, type Domain, type OpenCall } from '../../core/domain'
import { escapeHtml } from '../../core/send'
import { say, Sentence, type Said } from '../../core/texts'
import { people } from '../people/state'
import { frontEndPage } from './frontEndPage'

/**
 * Not tied to anybody: each employee's page shows the same three. The progress is a percentage
 * from 0 to 100.
 */
const GOALS = [
  { id: 1, title: 'Return fewer loaves than last winter', progress: 70 },
  { id: 2, title: 'Teach two apprentices to shape baguettes', progress: 50 },
  { id: 3, title: 'Write down the night shift’s recipes', progress: 0 },
]

const REVIEWS = [
  { id: 9, title: 'Half-year review', state: 'Open until the end of the month' },
  { id: 10, title: 'First hundred days', state: 'Finished' },
]

/** A browser comes to these pages without a session, and says itself which language it wants. */
const reader = ({ headers }: OpenCall) => {
  // Takes the first language as it is written: "pt-BR,pt;q=0.9" gives "pt-BR". A missing header or
  // "*" matches nothing and falls back to "en".
  const [locale = 'en'] = String(headers['accept-language'] ?? '').match(/^[\w-]+/) ?? []
  return (said: Said) => say(locale, said)
}

/**
 * Paths come without /web, which is added here. Title and text are escaped, the path isn't.
 */
const list = (rows: { path: string; title: string; below: string }[]) =>
  `<ul>${rows
    .map(
      ({ path, title, below }) =>
        `<li><a href="/web${path}">${escapeHtml(title)}<small>${escapeHtml(below)}</small></a></li>`,
    )
    .join('')}</ul>`

/** Made for large screens only, which the page tells the app. */
const chartButton = (label: string) =>
  `<button onclick="window.ReactNativeWebView?.postMessage('leaving_mobile_ready')">${label}</button>`

/** The web front end's pages about goals and reviews. */
export const domain: Domain = {
  pages: {
    'GET /performance_process/goals/employees/:id': open(call => {
      // The name is on the access and not on the employee, hence the second lookup.
      const employee = found(people(call).employees.get(call.params.number('id')), 'employee')
      const { first_name } = found(people(call).accesses.get(employee.access_id), 'person')
      const tell = reader(call)
      const rows = GOALS.map(({ id, title, progress }) => ({
        path: `/performance_process/goals/${id}`,
        title,
        below: tell(new Sentence('{{progress}}% done', { progress })),
      }))
      const title = new Sentence('What {{name}} is working on', { name: first_name })
      return frontEndPage(tell(title), list(rows) + chartButton(tell('Show as a chart')))
    }),
    'GET /performance_process/goals/:id': open(call => {
      const goal = found(
        GOALS.find(({ id }) => id === call.params.number('id')),
        'goal',
      )
      const steps = ['Agreed with the team', 'Begun', 'Halfway', 'Done'].map(reader(call))
      // Rounds down, so a step is ticked only once it is fully reached: 70% of four steps is 2.8
      // and ticks two, and only 100% ticks "Done".
      const reached = Math.floor((goal.progress / 100) * steps.length)
      return frontEndPage(
        goal.title,
        `<progress max="100" value="${goal.progress}">${goal.progress}%</progress>` +
          `<ol>${steps.map((step, index) => `<li>${step}${index < reached ? ' ✓' : ''}</li>`).join('')}</ol>`,
      )
    }),

    'GET /performance_process/reviews': open(call =>
      frontEndPage(
        reader(call)('Reviews'),
        list(
          REVIEWS.map(({ id, title, state }) => ({
            path: `/performance_process/reviews/${id}`,
            title: reader(call)(title),
            below: reader(call)(state),
          })),
        ),
      ),
    ),
    'GET /performance_process/reviews/:id': open(call => {
      const { params, query } = call
      const tell = reader(call)
      const review = found(
        REVIEWS.find(({ id }) => id === params.number('id')),
        'review',
      )
      // Only "answers" shows the answers; without a tab, or with another one, the page offers the
      // link that leads there.
      const tab = query.text('tab')
      return frontEndPage(
        tell(review.title),
        `<p>${tell(review.state)}</p>` +
          (tab === 'answers'
            ? `<p>${tell('Nobody has answered yet.')}</p>`
            : `<a class="button" href="/web/performance_process/reviews/${review.id}?tab=answers">${tell('See the answers')}</a>`),
      )
    }),
  },
}
