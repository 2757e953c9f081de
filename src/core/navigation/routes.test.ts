/*
 * Guards the table of screen names, whose values the navigators use to tell screens apart.
 */
import { ROUTES } from './routes'

// A set drops duplicates, so it comes out smaller than the list as soon as two keys share a value.
test('no two screens share a name, or one would open in place of the other', () => {
  const names = Object.values(ROUTES)
  expect(new Set(names).size).toBe(names.length)
})

// Only the listed keys are compared; other names may change freely.
test('names that leave the device keep their uneven spellings', () => {
  expect(ROUTES).toMatchObject({
    mfaLoginScreen: 'MFALoginScreen',
    samlLoginScreen: 'SAMLLoginScreen',
    documentsNavigator: 'documentsNavigator',
    documentsInSpace: 'documentsInSpace',
    cardsNavigator: 'cardsNavigator',
    expensePreviewscreen: 'ExpensePreviewScreen',
    expensablePreviewscreen: 'ExpensablePreviewScreen',
    surveysScreen: 'Surveys',
    surveyScreen: 'Survey',
    performanceReviewScreen: 'PerformanceReview',
    enpsScreen: 'Enps',
    language: 'LanguageScreen',
    clockInWeedaysPicker: 'ClockInWeedaysPicker',
  })
})
