import { placeholderScreen } from '@/orlim/templates/placeholders'

/** What somebody who joins has to do. */
const Onboarding = placeholderScreen('common.onboarding', {
  icon: 'place',
  emptyTitleKey: 'screens.tasks.empty.title',
  emptyDescriptionKey: 'screens.tasks.empty.description',
})

export default Onboarding
