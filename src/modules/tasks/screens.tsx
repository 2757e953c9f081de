import { placeholderScreen } from '@/orlim/templates/placeholders'

/** What somebody who joins has to do. */
export const Onboarding = placeholderScreen('common.onboarding')
