import { placeholderScreen } from '@/orlim/templates/placeholders'

export default placeholderScreen('common.spaces')
