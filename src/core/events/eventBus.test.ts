/*
 * Runs the event bus through its public functions, with handlers that record what they hear. The
 * bus keeps its lists for the whole module, so the first test also ends its own subscriptions
 * before the second begins.
 */
import { dispatch, EventTypes, subscribe, unsubscribe } from '.'

const { SURVEY_ANSWERED, INBOX_NOTIFICATIONS_READ } = EventTypes

test('a handler hears each event as often as it subscribed, until it leaves', () => {
  const handler = jest.fn()
  subscribe([SURVEY_ANSWERED, INBOX_NOTIFICATIONS_READ], handler)
  subscribe(SURVEY_ANSWERED, handler)

  dispatch({ type: SURVEY_ANSWERED })
  expect(handler.mock.calls).toEqual([
    [{ type: SURVEY_ANSWERED, data: {} }],
    [{ type: SURVEY_ANSWERED, data: {} }],
  ])

  // One call removes both subscriptions to this type but leaves the other type, so the total
  // becomes three: two before, one now.
  unsubscribe(handler, SURVEY_ANSWERED)
  dispatch({ type: SURVEY_ANSWERED })
  dispatch({ type: INBOX_NOTIFICATIONS_READ, data: { count: 2 } })
  expect(handler).toHaveBeenCalledTimes(3)

  unsubscribe(handler)
  dispatch({ type: INBOX_NOTIFICATIONS_READ })
  expect(handler).toHaveBeenCalledTimes(3)
})

test('who leaves or comes during an event counts from the next one on', () => {
  const heard: string[] = []
  const late = () => heard.push('late')
  const leaving = () => heard.push('leaving')
  const first = () => {
    // Both changes happen while the first handler is still being called.
    heard.push('first')
    unsubscribe(leaving)
    subscribe(SURVEY_ANSWERED, late)
  }
  subscribe(SURVEY_ANSWERED, first)
  subscribe(SURVEY_ANSWERED, leaving)

  dispatch({ type: SURVEY_ANSWERED })
  expect(heard).toEqual(['first', 'leaving'])
  unsubscribe(first)
  dispatch({ type: SURVEY_ANSWERED })
  expect(heard).toEqual(['first', 'leaving', 'late'])
})
