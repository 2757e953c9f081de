/*
 * Builds a placeholder screen from the edit form's title key.
 */
import { placeholderScreen } from '@/orlim/templates/placeholders'

const ChoicePicker = placeholderScreen('screens.documents.edit.title')

export default ChoicePicker
