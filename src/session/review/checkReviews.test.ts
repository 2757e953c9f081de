/*
 * Plays through the request for a review with a mocked alert: the tests raise the count of
 * interactions, call checkReviews and press the buttons by their text. What follows is read from
 * the titles of the alerts and from the calls to the store, the mail composer and the links. The
 * tests depend on their order, because the count goes on from one to the next.
 */
import { getReviewPerformed, increaseInteractions, setReviewPerformed } from '@/core/storage'
import { showAlert } from '@/platform/alert'
import { linking } from '@/platform/linking'
import { mailComposer } from '@/platform/mailComposer'
import { storeReview } from '@/platform/storeReview'

import { checkReviews, ReviewThresholdOptions } from '.'

jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }))
jest.mock('@/platform/buildSettings', () => ({
  buildSettings: { PLAY_STORE_URL: 'https://store.test/app', SUPPORT_EMAIL: 'help@quorvelle.test' },
}))

const alerts = jest.mocked(showAlert)
const isAvailable = jest.spyOn(storeReview, 'isAvailable')
const open = jest.spyOn(linking, 'open').mockResolvedValue(true)

const ENJOYING = 'Are you enjoying this app?'
const questions = () => alerts.mock.calls.map(([title]) => title)

/** Presses a button of the alert that came last. */
async function answer(text: string) {
  alerts.mock.lastCall?.[2]?.find(button => button.text === text)?.onPress?.()
  // onPress returns nothing to wait for, so a turn of the timer lets the promises it started get
  // on before the test looks.
  await new Promise(resolve => setTimeout(resolve))
}

async function useApp(times: number) {
  for (let time = 0; time < times; time += 1) await increaseInteractions()
}

// Calls are cleared, but mocked results such as that of open stay. The interactions stay too: the
// later tests need the 51 of the first to be above the threshold of 50.
beforeEach(async () => {
  jest.clearAllMocks()
  isAvailable.mockResolvedValue(true)
  await getReviewPerformed() // the first call of all forgets earlier reviews
  await setReviewPerformed(false)
})

test('people are asked once, when they have used the app more often than the threshold says', async () => {
  // 50 is not yet more than 50. The 51st interaction passes the threshold for clocking out, but
  // not the default of 150.
  await useApp(50)
  await checkReviews(ReviewThresholdOptions.ClockOut)
  await useApp(1)
  await checkReviews()
  expect(questions()).toEqual([])

  isAvailable.mockResolvedValueOnce(false)
  await checkReviews(ReviewThresholdOptions.ClockOut)
  expect(questions()).toEqual([])

  // The check without a store dialog did not count as asked, so this one may ask. Of the two, the
  // second waits for the first and finds the review noted.
  await Promise.all([1, 2].map(() => checkReviews(ReviewThresholdOptions.ClockOut)))
  expect(questions()).toEqual([ENJOYING])
})

test('happy people are led to the store, by its page where its own dialog fails', async () => {
  const request = jest.spyOn(storeReview, 'request').mockResolvedValueOnce()
  await checkReviews(ReviewThresholdOptions.ClockOut)
  await answer('Yes!')
  expect(open).not.toHaveBeenCalled()

  request.mockRejectedValueOnce(new Error('no store'))
  // The first alert is still the last one, so its button can be pressed again.
  await answer('Yes!')
  expect(open).toHaveBeenCalledWith('https://store.test/app')
})

test('others may write to the makers, and are thanked for a mail that was sent', async () => {
  const compose = jest.spyOn(mailComposer, 'compose').mockResolvedValue(false)
  const canCompose = jest.spyOn(mailComposer, 'isAvailable').mockResolvedValue(true)
  const writeFeedback = async () => {
    // Forgets the alerts and the review of the round before, or checkReviews would return without
    // asking.
    alerts.mockClear()
    await setReviewPerformed(false)
    await checkReviews(ReviewThresholdOptions.ClockOut)
    await answer('Not really')
    await answer('Yes, sure')
  }

  await writeFeedback()
  expect(compose).toHaveBeenCalledWith({ recipients: ['help@quorvelle.test'], subject: 'Mobile app' })
  expect(questions()).toEqual([ENJOYING, 'Would you give us feedback to make it better?'])
  compose.mockResolvedValue(true)
  await writeFeedback()
  expect(questions().at(-1)).toBe('Thanks!')

  canCompose.mockResolvedValue(false)
  await writeFeedback()
  expect(open).toHaveBeenCalledWith('mailto:help@quorvelle.test')
})
