/*
 * Takes a document's id from the route, loads that document and shows its preview, or a retry when
 * there is none. The preview gets the same `refresh` that loads the document, so it can ask for
 * the current state itself.
 */
import { observer } from 'mobx-react-lite'

import { ROUTES, useScreenParams } from '@/core/navigation'
import { Preview } from '@/modules/documents'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { useTaskDocument } from '../records'

const OpenDocument = observer(function OpenDocument({ documentId }: { documentId: number }) {
  const { document, loading, refresh, retry } = useTaskDocument(documentId)
  // The loading state applies only until there is a document; a later refresh leaves the preview
  // mounted.
  return (
    <ScreenProvider title={document?.sanitizedFilename ?? ''}>
      <Screen withScroll={false} loading={loading && !document}>
        {document ? (
          <Preview document={document} noTabs goBackOnSubmit onRefresh={refresh} />
        ) : (
          <LoadFailure onRetry={retry} />
        )}
      </Screen>
    </ScreenProvider>
  )
})

/** The paper of a task, to read, to sign or to fill in. */
export default function TaskFile() {
  const { documentId } = useScreenParams(ROUTES.taskFile)
  // The key remounts on another id. Without it the state would keep the collection made for the
  // earlier document.
  return <OpenDocument key={documentId} documentId={documentId} />
}
