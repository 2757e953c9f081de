import { placeholderScreen } from '@/orlim/templates/placeholders'

const FolderWithDocuments = placeholderScreen('common.documents', {
  icon: 'folder-open',
  emptyTitleKey: 'screens.documents.new_blank_slate.title',
  emptyDescriptionKey: 'screens.documents.new_blank_slate.description',
})

export default FolderWithDocuments
