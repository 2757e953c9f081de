import { logEvents } from '@/core/analytics'

/** What the three kinds of form call themselves. */
export const formTexts = {
  survey: {
    title: 'screens.survey.title',
    submit: 'screens.survey.submit_button.label',
    submitted: 'screens.survey.submitted',
    leaveTitle: 'screens.survey.exit_without_saving.title',
    leaveMessage: 'screens.survey.exit_without_saving.subtitle',
    submitEvent: logEvents.surveys.submitAnswer,
  },
  review: {
    title: 'screens.performance_review.title',
    submit: 'screens.survey.submit_button.label',
    submitted: 'screens.performance_review.submitted',
    leaveTitle: 'screens.performance_review.exit_without_saving.title',
    leaveMessage: 'screens.performance_review.exit_without_saving.subtitle',
    submitEvent: logEvents.performanceReviews.submitAnswer,
  },
  enps: {
    title: 'screens.enps.title',
    submit: 'screens.enps.save',
    submitted: 'screens.enps.saved',
    leaveTitle: 'screens.enps.exit_without_saving.title',
    leaveMessage: 'screens.enps.exit_without_saving.subtitle',
    submitEvent: logEvents.enps.submitAnswer,
  },
} as const
