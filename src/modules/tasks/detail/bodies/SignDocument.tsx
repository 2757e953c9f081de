/*
 * Loads a task's document, shows it with a title, its folder and a hint, and reports when its
 * signatures are complete. useTaskDocument supplies the data, a return to the screen refreshes it,
 * and a status that has become 'completed' sets off the effect that calls onSigned. The row that
 * opens the document depends on the right to read the current employee's documents.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'

import { useOnReturn } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { can, Verbs } from '@/data/rights'
import type { DocumentModel } from '@/data/stores/documents'
import { employeeStore } from '@/data/stores/people'
import { Loader } from '@/orlim/atoms/Loader'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { SuggestionBox } from '@/orlim/molecules/SuggestionBox'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { useTaskDocument } from '../../records'
import { DocumentElement } from './DocumentElement'

interface SignDocumentProps {
  /** Of several documents, only the first is asked for. */
  documentId: number
  /**
   * Keeps a document whose task is closed already from closing it again.
   */
  isTaskDone: boolean
  /** Nobody has to tick off a signature: the task is done once the document has them all. */
  onSigned: () => void
}

/** A document that somebody has to sign, or to fill in. */
export const SignDocument = observer(function SignDocument({
  documentId,
  isTaskDone,
  onSigned,
}: SignDocumentProps) {
  const { t } = useTranslation()
  // Two ways to ask again: refresh runs on return and its failure is swallowed, retry belongs to
  // the failure view.
  const { document, loading, refresh, retry } = useTaskDocument(documentId)
  useOnReturn(() => refresh().catch(() => {})) // from signing it, for one

  const resolve = useEffectEvent(onSigned)
  // False as long as no document is there. A completed document gives true on an open task and
  // false on a closed one.
  const isSigned = document?.signatureStatus === 'completed' && !isTaskDone
  // Runs when isSigned turns true, also on the first load if the last signature came in elsewhere.
  // While it stays true, nothing is reported again until the component is mounted anew.
  useEffect(() => {
    if (isSigned) resolve()
  }, [isSigned])

  // This return has to come after the hooks, which React needs in the same order on each render.
  // Loading matters just while there is no document, so a refresh doesn't replace one on screen
  // with a loader.
  if (!document) return loading ? <Loader /> : <LoadFailure isPart onRetry={retry} />
  const folder = document.folder?.title
  return (
    <View style={styles.block}>
      <DocumentsSectionTitle document={document} />
      <TextComponent color="grey800">
        {folder
          ? t('screens.tasks.types.send_document.description', { name_selected_folder: folder })
          : t('screens.tasks.types.send_document.description_no_folder')}
      </TextComponent>
      {can(Verbs.readDocuments, employeeStore().current) && <DocumentElement document={document} />}
      {document.pendingToFill && (
        <SuggestionBox
          icon="desktop"
          title={t('screens.tasks.types.send_document.suggestion_title')}
          description={t('screens.tasks.types.send_document.suggestion_message')}
        />
      )}
    </View>
  )
})

const DocumentsSectionTitle = observer(function DocumentsSectionTitle({
  document,
}: {
  document: DocumentModel
}) {
  const { t } = useTranslation()
  // Filling in comes before signing: a document that awaits both gets the title for filling in.
  const getTitle = () => {
    if (document.pendingToFill) return t('screens.tasks.types.send_document.fillable_title')
    if (document.pendingToSign) return t('screens.tasks.types.sign_document.title')
    return t('screens.tasks.types.send_document.plain_title')
  }
  return (
    <TextComponent accessibilityRole="header" fontSize="18" fontWeight="semibold">
      {getTitle()}
    </TextComponent>
  )
})

const styles = StyleSheet.create({ block: { gap: dimensions.s12 } })
