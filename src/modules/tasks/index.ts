export { Onboarding } from './screens'
export { useHasOnboardingProcess } from './useHasOnboardingProcess'
