import { placeholderScreen } from '@/orlim/templates/placeholders'

const FileTypePicker = placeholderScreen('screens.documents.edit.select_folder')

export default FileTypePicker
