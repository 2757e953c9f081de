export { useHasOnboardingProcess } from './useHasOnboardingProcess'
