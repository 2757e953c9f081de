/*
 * Lists the attachments of a leave: those in the collection, then those still going up, then the
 * row for adding more. A picked file becomes a new DocumentModel in the shared collection, where
 * it waits until uploadAttachments sends it. Photos first get a name that no other row has, then
 * take the same path as files.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import { DocumentFile } from '@/data/stores/files'
import { type DocumentCollection, DocumentModel } from '@/data/stores/documents'
import { employeeStore } from '@/data/stores/people'
import { ListRow } from '@/orlim/molecules/ListRow'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { Form } from '@/orlim/organisms/formKit/Form'
import type { FileRecord } from '@/platform/files'

import { AddDocument } from './AddDocument'
import { DocumentRow, nameOf } from './DocumentRow'
import { attachmentUploads } from './uploadAttachments'

interface DocumentFormProps {
  leaveId: number | undefined
  documents: DocumentCollection
  /** Those that are there already could not be had. */
  onRetry?: () => void
  /**
   * Only adds the star to the title; LeaveForm decides on its own whether saving is possible.
   */
  isMandatory: boolean
  mayManage: boolean
}

/** The ending that a picture of this kind has: "jpeg" for "image/jpeg". */
const endingOf = ({ uri, name, type }: FileRecord) =>
  (new DocumentFile(uri, name, type).type ?? 'image/jpeg').split('/').at(-1)

/** What is attached to the leave. Picked files go up when the leave is saved. */
export const DocumentForm = observer(function DocumentForm({
  leaveId,
  documents,
  onRetry,
  isMandatory,
  mayManage,
}: DocumentFormProps) {
  const { t } = useTranslation()
  // Names of the files still going up for this leave. They have no model here, so their rows are
  // busy and can't be deleted.
  const onTheirWay = attachmentUploads().to(leaveId, documents.toJS())
  const handleAddFile = ({ uri, name, type, size }: FileRecord) => {
    // Carries no leave id yet, since a new leave has none; uploadAttachments adds it together with
    // the folder and type.
    const document = new DocumentModel({
      file: new DocumentFile(uri, name, type, size),
      employee_id: employeeStore().currentId,
      space: 'employee_my_documents',
    })
    documents.add(document)
  }
  const handleAddPhoto = (photo: FileRecord) => {
    const nameOfPhoto = (number: number) =>
      number > 1 ? `${t('common.picture')} ${number}` : t('common.picture')
    // Earlier ones may have been removed, also before the form was opened: no two have the same name.
    const names = [...documents.models.map(nameOf), ...onTheirWay]
    // Endings are cut off before comparing, so "Picture 2.png" also rules out "Picture 2.jpeg".
    const taken = names.map(name => name.replace(/\.\w+$/, ''))
    // Starts one past the number of rows and counts up until the name is free. If the word is
    // "Picture" and the rows are "Picture.jpeg" and "Picture 3.png", it starts at 3, finds that
    // taken and ends at 4. With no rows the number is 1 and the name is the bare word.
    let number = names.length + 1
    while (taken.includes(nameOfPhoto(number))) number += 1
    handleAddFile({ ...photo, name: `${nameOfPhoto(number)}.${endingOf(photo)}` })
  }

  // Gets its star only while no attachment is listed and none is going up, so a running upload
  // already satisfies it.
  const title = t('screens.timeoff_leave_form.document.title')
  return (
    <Form>
      <Form.Row label={isMandatory && documents.isEmpty && onTheirWay.length === 0 ? `${title} *` : title} />
      {documents.models.map((document, index) => (
        <DocumentRow key={document.id ?? `new-${index}`} document={document} readonly={!mayManage} />
      ))}
      {onTheirWay.map((name, index) => (
        <ListRow
          key={`upload-${index}`}
          isBusy
          title={name}
          subtitle={t('screens.expenses.file_status.uploading')}
        />
      ))}
      {onRetry && <LoadFailure isPart onRetry={onRetry} />}
      {mayManage && <AddDocument onAddFile={handleAddFile} onAddPhoto={handleAddPhoto} />}
    </Form>
  )
})
