import { placeholderScreen } from '@/orlim/templates/placeholders'

export default placeholderScreen('screens.profile.tabs.personal.title')
