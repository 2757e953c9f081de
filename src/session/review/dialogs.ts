/*
 * Holds the dialogs that follow one another once somebody is to be asked for an opinion. The first
 * alert splits the way: a yes leads to the store's review dialog, a no to a second alert and from
 * there to a mail. Each answer to the first is stored without being waited for, so the next step
 * comes at once.
 */
import { t } from '@/core/i18n'
import { ErrorLogger } from '@/core/logging'
import { ReviewResponse, setReviewResponse } from '@/core/storage'
import { showAlert } from '@/platform/alert'
import { buildSettings } from '@/platform/buildSettings'
import { linking } from '@/platform/linking'
import { mailComposer } from '@/platform/mailComposer'
import { storeReview } from '@/platform/storeReview'

/** Happy people are led to the store, the others may tell us what is wrong. */
export function askWhetherEnjoyed() {
  showAlert(t('common.rating.prev_review_alert.title'), undefined, [
    {
      text: t('common.rating.prev_review_alert.deny'),
      style: 'cancel',
      isChoice: true,
      onPress() {
        void setReviewResponse(ReviewResponse.Detractor)
        askForFeedback()
      },
    },
    {
      text: t('common.rating.prev_review_alert.accept'),
      onPress() {
        void setReviewResponse(ReviewResponse.Promoter)
        void requestReview()
      },
    },
  ])
}

async function requestReview() {
  try {
    await storeReview.request()
  } catch {
    // Reached when the store's own dialog fails for whatever reason. Without a configured page,
    // nothing more happens.
    const { PLAY_STORE_URL } = buildSettings
    if (PLAY_STORE_URL) await linking.open(PLAY_STORE_URL)
  }
}

const askForFeedback = () =>
  showAlert(t('common.rating.ask_for_feedback_alert.title'), undefined, [
    { text: t('common.rating.ask_for_feedback_alert.deny'), style: 'cancel' },
    {
      text: t('common.rating.ask_for_feedback_alert.accept'),
      // Nobody waits for a button's handler, so a failure to open the mail is caught here and
      // logged.
      onPress: () =>
        void writeFeedback().catch((error: unknown) =>
          ErrorLogger.trackError(error, { hint: 'Opening the mail app' }),
        ),
    },
  ])

async function writeFeedback() {
  const { SUPPORT_EMAIL = '' } = buildSettings
  // A mailto link does not tell whether a mail was sent, so this way ends without thanks.
  if (!(await mailComposer.isAvailable())) {
    await linking.open(`mailto:${SUPPORT_EMAIL}`)
    return
  }
  const wasSent = await mailComposer.compose({
    recipients: [SUPPORT_EMAIL],
    subject: t('common.rating.feedback_mail.subject'),
  })
  if (!wasSent) return
  showAlert(t('common.rating.thanks_alert.title'), t('common.rating.thanks_alert.description'), [
    { text: t('common.close') },
  ])
}
