/*
 * Ties the document routes to the parameters they take and to the components that show them. The
 * parameter types are merged into the navigation module's own interface, so they exist for the
 * type checker alone, while the table is a value that lives at run time. A route's name is the key
 * in both, so a change to what a screen reads has to be made in its parameter type too.
 */
import { lateComponent } from '@/core/hooks'
import { type InnerScreen, ROUTES, type ScreenTable } from '@/core/navigation'
import type { DocumentSpace } from '@/data/stores/documents'
import { ChoicePicker } from '@/modules/custom_fields'

import type { EditParams } from './edit/routeParams'
import type { CallbackOrigin } from './records/callbackOrigin'

declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    /**
     * The navigator takes an inner screen with that screen's own parameters, which is how a link
     * can reach the list through it.
     */
    [ROUTES.documentsNavigator]: InnerScreen<typeof ROUTES.documentsScreen>
    /** A link names a document; it is null once the link was followed. */
    [ROUTES.documentsScreen]: { 'document-id'?: string | null } | undefined
    [ROUTES.documentsInSpace]: { space: DocumentSpace; spaceTitle: string }
    [ROUTES.documentsInFolderScreen]: { folderId: number; folderTitle: string; space: DocumentSpace }
    [ROUTES.documentPreview]: PreviewParams
    /**
     * The edit screen and its two pickers share one parameter type, so a field added for one of
     * them concerns all three.
     */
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

/**
 * Screens behind a dynamic import are named by a function, so their modules are not imported along
 * with this table; the choice picker is imported directly.
 */
export const screens: ScreenTable = {
  [ROUTES.documentsScreen]: { component: lateComponent(() => import('./spaces/DocumentsScreen')) },
  [ROUTES.documentsInSpace]: { component: lateComponent(() => import('./spaces/DocumentsInSpace')) },
  [ROUTES.documentsInFolderScreen]: {
    component: lateComponent(() => import('./spaces/FolderWithDocuments')),
  },
  [ROUTES.documentPreview]: { component: lateComponent(() => import('./preview/DocumentPreview')) },
  [ROUTES.documentEdit]: { component: lateComponent(() => import('./edit/EditDocument')), hidesTabBar: true },
  [ROUTES.documentEditFileType]: {
    component: lateComponent(() => import('./edit/FileTypePicker')),
    hidesTabBar: true,
  },
  [ROUTES.documentCustomFieldsChoicePicker]: { component: ChoicePicker, hidesTabBar: true },
}
