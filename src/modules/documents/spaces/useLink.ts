import { useEffect, useRef } from 'react'

import {
  ROUTES,
  useIsInFront,
  useLeadOn,
  useScreenParams,
  useSetParams,
  useStackNavigation,
} from '@/core/navigation'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { useDocumentsLoader } from '../records/DocumentsProvider'
import { useFindDocument, useFindFolder } from '../records/shelves'

/** Opens the document that a link names: once, as soon as the shelves have been loaded, unless somebody has left them. */
export function useLink() {
  const navigation = useStackNavigation()
  const { 'document-id': documentId } = useScreenParams(ROUTES.documentsScreen) ?? {}
  const setParams = useSetParams(ROUTES.documentsScreen)
  const isInFront = useIsInFront()
  const leadOn = useLeadOn()
  const latest = useRef<number>(undefined)
  const findDocument = useFindDocument()
  const findFolder = useFindFolder()
  const loader = useDocumentsLoader()
  const { firstFetch } = loader

  const open = useEffectEvent(async (id: number) => {
    latest.current = id
    let document = findDocument(id)
    if (!document) {
      await loader.load(true) // a notice about a new document comes before the document
      document = findDocument(id)
      if (latest.current !== id || !isInFront()) return // a later link, or the person, has gone elsewhere
    }
    if (!document) return
    const params = {
      documentName: document.get('filename') ?? '',
      documentId: id,
      folderId: findFolder(document.folderId)?.id,
      space: document.space ?? 'employee_my_documents',
    }
    leadOn(ROUTES.documentPreview, params, 'documentId')
  })

  useEffect(() => {
    if (!documentId || firstFetch) return
    setParams({ 'document-id': null })
    if (navigation.isFocused()) void open(Number(documentId))
  }, [documentId, firstFetch, navigation, setParams])
}
