/*
 * Exports a placeholder screen whose title comes from the key contracts.header_title.
 */
import { placeholderScreen } from '@/orlim/templates/placeholders'

export default placeholderScreen('contracts.header_title')
