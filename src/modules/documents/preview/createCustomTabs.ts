/*
 * Builds a document's tabs from the handlers it is given, in the order edit, share, delete;
 * without a handler for deleting, that tab is left out.
 */
import type { CustomTab } from '@/core/navigation'

interface DocumentActions {
  onEdit: () => void
  onShare: () => void
  /** Only for who may delete the document. */
  onDelete?: () => void
}

export const createCustomTabs = ({ onEdit, onShare, onDelete }: DocumentActions): CustomTab[] => [
  { name: 'Edit', icon: 'info', labelKey: 'screens.documents.edit.title', onPress: onEdit },
  { name: 'Share', icon: 'share', labelKey: 'common.share', onPress: onShare },
  ...(onDelete ? [{ name: 'Delete', icon: 'delete', onPress: onDelete }] : []),
]
