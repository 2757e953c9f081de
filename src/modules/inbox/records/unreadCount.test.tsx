/*
 * Runs the unread count poll and the read marks together in one hook, against the real GraphQL
 * client whose link is replaced by a small platform in memory. A test changes that platform's
 * count or makes it refuse, moves the fake clock, and then looks at three places at once: the
 * notification's own mark, the poll's answer and the header's badge. The client and the header
 * store are shared between the tests, so each begins with open(), which empties the cache and
 * waits for the first answers.
 */
import { ApolloLink, Observable } from '@apollo/client'
import { act, renderHook } from '@testing-library/react-native'

import { dispatch, EventTypes } from '@/core/events'
import { graphqlClient, GraphQLProvider } from '@/data/graphql'
import { InboxNotificationListItemFragmentDoc } from '@/data/graphql/generated/fragments/InboxNotificationListItem'
import { headerStore } from '@/orlim/stores/headerStore'
import { type AppStateName, appState } from '@/platform/appState'

import { useInboxNotificationActions, useInboxNotificationIsRead } from './notificationMarks'
import { useInboxNotificationCountPoll } from './useInboxNotificationCountPoll'

const ID = 6024

/** The list has come, and says when it was read. */
const listNotification = (readAt: string | null) =>
  graphqlClient.writeFragment({
    fragment: InboxNotificationListItemFragmentDoc,
    data: {
      __typename: 'NotificationsInboxNotification',
      id: ID,
      title: 'New post',
      body: null,
      mobileResourceUrl: null,
      webResourceUrl: null,
      notifier: null,
      readAt,
      createdAt: '2026-05-20T09:00:00Z',
    },
  })

/** Somebody with one unread notification, on a platform that answers after a moment. */
async function open(skip = false) {
  // Tests change unread and refuses while the hook runs: the link reads them when a question comes
  // in, not when its answer goes out.
  const platform = { unread: 1, refuses: false, asked: [] as (string | undefined)[] }
  const link = new ApolloLink(
    ({ operationName }) =>
      new Observable(observer => {
        platform.asked.push(operationName)
        // A refusal is an ordinary answer with errors in its payload, not a failed request. The
        // mark has to look into the payload to notice it.
        const errors = platform.refuses ? [{ __typename: 'SimpleError', message: 'No', type: null }] : null
        const payload = { __typename: 'NotificationsMutationsMark', errors }
        // The same payload stands under both mutation names, so one answer serves either mark. An
        // operation with another name gets the count.
        const data = operationName?.startsWith('Mark')
          ? {
              notificationsMutations: {
                __typename: 'notificationsMutations',
                markAsReadNotificationsInboxNotification: payload,
                markAsUnreadNotificationsInboxNotification: payload,
              },
            }
          : {
              notifications: {
                __typename: 'notifications',
                inboxNotificationsConnection: {
                  __typename: 'NotificationsInboxNotificationsConnection',
                  totalCount: platform.unread,
                },
              },
            }
        // Answers take 100 ms of the fake clock, which leaves a moment to look at what shows
        // before they come. The tests' waits of 200 ms are enough for one answer.
        const wait = setTimeout(() => {
          observer.next({ data })
          observer.complete()
        }, 100)
        return () => clearTimeout(wait)
      }),
  )
  // The cache is emptied before the notification is written, or the write would be lost with the
  // rest.
  await graphqlClient.clearStore()
  graphqlClient.setLink(link)
  listNotification(null)
  const listeners: ((state: AppStateName) => void)[] = []
  // Keeps the listeners here, so that returnToApp can call them without a real change of the app's
  // state.
  jest.spyOn(appState, 'onChange').mockImplementation(listener => {
    listeners.push(listener)
    return () => {}
  })
  const wait = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds))
  const { result, rerender } = await renderHook(
    (isSkipped: boolean) => ({
      hasUnread: useInboxNotificationCountPoll({ skip: isSkipped }),
      isRead: useInboxNotificationIsRead(ID),
      ...useInboxNotificationActions(),
    }),
    { wrapper: GraphQLProvider, initialProps: skip },
  )
  await wait(200)
  return {
    platform,
    wait,
    rerender,
    get: () => result.current,
    returnToApp: () => act(() => listeners.forEach(listener => listener('active'))),
    // Empties the list as it counts, so each call tells only of the questions since the one
    // before.
    takeQuestions: () => platform.asked.splice(0).length,
    shown: () => [result.current.isRead, result.current.hasUnread, headerStore().showBadge],
  }
}

// The fake clock has to be in place before open() starts timers and waits on them.
beforeEach(() => void jest.useFakeTimers())
afterEach(() => void jest.useRealTimers())

test('the count is asked for at its moments and at no others', async () => {
  const inbox = await open(true)
  // While skipped, neither a return to the app nor time that passes asks anything.
  await inbox.returnToApp()
  await inbox.wait(100_000)
  expect(inbox.takeQuestions()).toBe(0)

  await inbox.rerender(false)
  await inbox.wait(200)
  expect(inbox.takeQuestions()).toBe(1)
  expect(headerStore().showBadge).toBe(true)

  inbox.platform.unread = 0
  await inbox.wait(79_000) // three minutes after it began, and not after the first question
  expect(inbox.takeQuestions()).toBe(0)
  // The clock stands at 200 + 100,000 + 200 + 79,000 = 179,400 ms. This second takes it past
  // 180,000 and leaves 400 ms for the answer.
  await inbox.wait(1_000)
  expect(inbox.takeQuestions()).toBe(1)
  expect(headerStore().showBadge).toBe(false)

  await inbox.returnToApp()
  await inbox.wait(200)
  await act(() => dispatch({ type: EventTypes.INBOX_NOTIFICATIONS_READ }))
  await inbox.wait(200)
  expect(inbox.takeQuestions()).toBe(2)
})

test('a mark shows everywhere once it was taken, a refused one nowhere, and a second press is let go by', async () => {
  const inbox = await open()
  // In the order of shown(): not read, something unread, badge on.
  const unread = [false, true, true]
  /** The outcome of each of the marks, set at once. */
  const press = async (...names: ('markInboxNotificationAsRead' | 'markInboxNotificationAsUnread')[]) => {
    // The outcomes are handed out of act and awaited later: they settle only once the clock moves,
    // so waiting for them inside would never end.
    let outcomes: Promise<PromiseSettledResult<void>[]> | undefined
    await act(async () => {
      outcomes = Promise.allSettled(names.map(name => inbox.get()[name](ID)))
    })
    const before = inbox.shown()
    await inbox.wait(200)
    return { before, outcomes: (await outcomes)?.map(({ status }) => status) }
  }
  expect(inbox.shown()).toEqual(unread)

  inbox.platform.refuses = true
  expect((await press('markInboxNotificationAsRead')).outcomes).toEqual(['rejected'])
  expect(inbox.shown()).toEqual(unread)

  inbox.platform.refuses = false
  // Forgets the questions asked so far, the refused mark among them, so that the next count is of
  // this press alone.
  inbox.takeQuestions()
  const { before } = await press('markInboxNotificationAsRead', 'markInboxNotificationAsRead')
  expect(before).toEqual(unread)
  // One question for two presses, and none for the count: it goes from 1 to 0 in the cache.
  expect(inbox.takeQuestions()).toBe(1)
  expect(inbox.shown()).toEqual([true, false, false])

  await press('markInboxNotificationAsUnread')
  expect(inbox.shown()).toEqual(unread)
})

test('a mark whose answer comes after those that tell of it counts once', async () => {
  const inbox = await open()
  await act(() => void inbox.get().markInboxNotificationAsRead(ID))
  // The list brings the read date while the mark is still on its way. The count stays at 1 for the
  // other notification, and the late answer must not take it to 0.
  await act(() => void listNotification('2026-05-20T10:00:00Z')) // another one is unread, and was counted alone
  await inbox.wait(200)
  expect(inbox.shown()).toEqual([true, true, true])
})
