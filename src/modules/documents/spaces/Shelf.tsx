/*
 * Lays out the screen that spaces and folders share. The caller passes the folders and documents
 * to list; Shelf adds the uploads still on their way and takes loading and failure from the shared
 * loader. From these it decides between skeleton, retry, blank slate and list, and whether the add
 * button shows.
 */
import { observer } from 'mobx-react-lite'

import { useOnReturn } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { can, Verbs } from '@/data/rights'
import type { DocumentSpace } from '@/data/stores/documents'
import { employeeStore } from '@/data/stores/people'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { documentUploads } from '../records/documentUploads'
import { useDocumentsLoader } from '../records/DocumentsProvider'
import { useDocumentScreenProps } from '../records/useDocumentScreenProps'
import { DocumentsAndFolders, type DocumentsAndFoldersProps } from './DocumentsAndFolders'
import { RowsPlaceholder } from './RowsPlaceholder'

/**
 * The satisfies clause makes a new DocumentSpace fail to compile until it has its own verb here.
 */
const editVerbs = {
  employee_my_documents: Verbs.editDocuments,
  company_public: Verbs.editPublicDocuments,
  company_internal: Verbs.editInternalDocuments,
} satisfies Record<DocumentSpace, unknown>

/**
 * onTheirWay is left out because Shelf works it out itself, so callers can't pass their own.
 */
interface ShelfProps extends Omit<DocumentsAndFoldersProps, 'onTheirWay'> {
  title: string
  space: DocumentSpace
  folderId?: number
  /** Only the company puts documents here. */
  isReadOnly?: boolean
}

/** The screen of a space or a folder: what is in it, and a button to add to it for those who may. */
export const Shelf = observer(function Shelf({
  title,
  space,
  folderId,
  isReadOnly = false,
  ...content
}: ShelfProps) {
  const { t } = useTranslation()
  const loader = useDocumentsLoader()
  const { ctaTitle, onPressCTA } = useDocumentScreenProps()
  const { current } = employeeStore()
  useOnReturn(() => void loader.load(true)) // others put papers here and withdraw them
  const isMissing = loader.isMissing(space)
  const listed = content.filteredDocuments.map(document => document.toJS())
  // Uploads are looked up by folder id when there is one, otherwise by space: folderId 7 asks for
  // 7, no folderId asks for the space's name.
  const onTheirWay = documentUploads().to(folderId ?? space, listed)
  // An upload counts as content: with no folders, no documents and one upload the lengths are 0, 0
  // and 1, so the blank slate stays away.
  const isEmpty = [content.folders, content.filteredDocuments, onTheirWay].every(({ length }) => length === 0)

  return (
    <ScreenProvider
      title={title}
      ctaIcon="document"
      ctaTitle={ctaTitle}
      onPressCTA={onPressCTA}
      showCTA={!isReadOnly && !isMissing && can(editVerbs[space], current)}
      blankSlate={{
        isBlank: isEmpty && !isMissing,
        icon: 'folder-open',
        title: t('screens.documents.new_blank_slate.title'),
        description: t('screens.documents.new_blank_slate.description'),
      }}
    >
      <Screen withScroll={false} loading={loader.isFetching} skeleton={<RowsPlaceholder hasSubtitle />}>
        {isMissing ? (
          <LoadFailure onRetry={() => loader.load(false)} />
        ) : (
          <DocumentsAndFolders {...content} onTheirWay={onTheirWay} />
        )}
      </Screen>
    </ScreenProvider>
  )
})
