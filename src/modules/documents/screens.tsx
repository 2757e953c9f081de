import { lateComponent } from '@/core/hooks'
import type { InnerScreen, ROUTES } from '@/core/navigation'
import type { DocumentSpace } from '@/data/stores/documents'

import type { EditParams } from './edit/routeParams'
import type { CallbackOrigin } from './records/callbackOrigin'

declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    [ROUTES.documentsNavigator]: InnerScreen<typeof ROUTES.documentsScreen>
    /** A link names a document; it is null once the link was followed. */
    [ROUTES.documentsScreen]: { 'document-id'?: string | null } | undefined
    [ROUTES.documentsInSpace]: { space: DocumentSpace; spaceTitle: string }
    [ROUTES.documentsInFolderScreen]: { folderId: number; folderTitle: string; space: DocumentSpace }
    [ROUTES.documentPreview]: PreviewParams
    [ROUTES.documentEdit]: EditParams
    [ROUTES.documentEditFileType]: EditParams
    [ROUTES.documentCustomFieldsChoicePicker]: EditParams
    [ROUTES.esignatureSignDocument]: {
      remoteUrl: string
      callBackOrigin: CallbackOrigin
      /** Who comes from the inbox has none. */
      documentId?: number
    }
  }
}

export interface PreviewParams {
  documentId: number
  documentName: string
  /** Absent for a document that lies loose in its space. */
  folderId?: number
  space: DocumentSpace
}

export const DocumentsScreen = lateComponent(() => import('./spaces/DocumentsScreen'))
export const DocumentsInSpace = lateComponent(() => import('./spaces/DocumentsInSpace'))
export const FolderWithDocuments = lateComponent(() => import('./spaces/FolderWithDocuments'))
export const DocumentPreview = lateComponent(() => import('./preview/DocumentPreview'))
export const EditDocument = lateComponent(() => import('./edit/EditDocument'))
export const FileTypePicker = lateComponent(() => import('./edit/FileTypePicker'))
export const EsignatureSignDocument = lateComponent(() => import('./signing/EsignatureSignDocument'))
