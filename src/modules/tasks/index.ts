export { useHasOnboardingProcess } from './hooks/useHasOnboardingProcess'
