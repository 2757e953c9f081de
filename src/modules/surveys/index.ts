export { surveyScreens } from './screens'

export { NPS } from './poll/NPS'
