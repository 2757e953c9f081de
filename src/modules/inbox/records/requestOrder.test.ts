/*
 * Sorts a shuffled list of requests with sortByUrgency and compares the order, along with the due
 * state that each model works out. The models get a fixed today as an argument, so the outcome
 * doesn't depend on the clock.
 */
import { InboxRequestListItemModel, sortByUrgency } from './InboxRequestListItemModel'

const TODAY = '2026-05-20'

const request = (text: string, dueDate: string | null, resourceCreatedAt: string | null = null) =>
  new InboxRequestListItemModel(
    {
      id: `request_${text}`,
      text,
      dueDate,
      resourceCreatedAt,
      actionUrl: null,
      avatarAccessIdentifier: null,
      description: null,
      icon: null,
      remoteUrl: null,
      resourceIdentifier: null,
      type: null,
    },
    TODAY,
  )

test('the most urgent comes first, then the newest, then by its text; what is never due comes last', () => {
  const requests = [
    request('b, never', null),
    request('a, never', null),
    request('Z, never', null),
    request('new, never', null, '2026-05-19T08:00:00Z'),
    request('no day', '20 May', '2026-05-18T08:00:00Z'),
    request('tomorrow', '2026-05-21'),
    request('old, today', TODAY, '2026-05-01T08:00:00Z'),
    request('new, today', TODAY, '2026-05-02T08:00:00Z'),
    request('yesterday', '2026-05-19'),
  ]
  // '20 May' gives no due state, so 'no day' stands among those never due. There the creation time
  // decides, 19 May before 18 May; requests without one follow by text, with the capital Z ahead
  // of a.
  expect(sortByUrgency(requests).map(({ text, dueState }) => [text, dueState])).toEqual([
    ['yesterday', 'overdue'],
    ['new, today', 'due-today'],
    ['old, today', 'due-today'],
    ['tomorrow', 'upcoming'],
    ['new, never', undefined],
    ['no day', undefined],
    ['Z, never', undefined],
    ['a, never', undefined],
    ['b, never', undefined],
  ])
})
