/*
 * Lays out the body of the leave form from top to bottom: leave type, certificate, note, amount,
 * attachments and delegated approver. Fields read from and write to the one LeaveModel passed in,
 * and being an observer the component renders again when that model changes. The chosen leave type
 * decides whether the note is marked as required and whether attachments appear at all. Nothing is
 * saved here; errors come in as props and the pickers are opened by the parent.
 */
import { observer } from 'mobx-react-lite'

import type { Question } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { hasFeature } from '@/data/rights'
import type { DocumentCollection } from '@/data/stores/documents'
import type { LeaveModel } from '@/data/stores/timeoff'
import { Fields } from '@/orlim/atoms/Fields'
import { MissingParts } from '@/orlim/molecules/MissingParts'
import { NoteCard } from '@/orlim/molecules/NoteCard'
import { Form } from '@/orlim/organisms/formKit/Form'

import { DocumentForm } from './attachments/DocumentForm'
import { Certificate } from './certificate/Certificate'
import { DelegatedApproverField } from './DelegatedApproverField'
import type { LeaveFormErrors } from './saving/leaveErrors'
import { ButtonTabsForm } from './units/ButtonTabsForm'

interface FormContentProps {
  leave: LeaveModel
  documents: DocumentCollection
  /** Those that are there already could not be had. */
  onRetryDocuments?: () => void
  /** Without them nobody can tell whether the leave is to be asked for in hours. */
  allowances: Question
  errors: LeaveFormErrors
  /**
   * The leave type can be picked only while this is true; for an existing leave its row is
   * read-only.
   */
  isCreate: boolean
  isReadonly: boolean
  /**
   * Kept apart from isReadonly, as attachments may still be managed on a leave whose own fields
   * are locked.
   */
  mayManageDocuments: boolean
  /**
   * This and setSelectingHalfDays only ask the parent to show a list; the picked value reaches the
   * form through the leave itself.
   */
  setSelectingLeaveTypes: (isSelecting: boolean) => void
  setSelectingHalfDays: (isSelecting: boolean) => void
}

export const FormContent = observer(function FormContent({
  leave,
  documents,
  onRetryDocuments,
  allowances,
  errors,
  isCreate,
  isReadonly,
  mayManageDocuments,
  setSelectingLeaveTypes,
  setSelectingHalfDays,
}: FormContentProps) {
  const { t } = useTranslation()
  const { leaveType } = leave
  // The label of the note, to which a star is added when the type requires details and the form
  // can be edited. The star only informs: what holds back saving is isMandatoryInputMissing in
  // LeaveForm.
  const description = t('screens.timeoff_leave_form.form_content.description')
  return (
    <Fields>
      <Form>
        <Form.Link
          label={t('screens.timeoff_leave_form.form_content.leaveType')}
          content={leave.buildName(leaveType)}
          description={leaveType?.description ?? undefined}
          readonly={!isCreate}
          errors={errors.leave_type_id}
          onPress={() => setSelectingLeaveTypes(true)}
        />
      </Form>
      <Certificate leave={leave} isCreate={isCreate} />
      <NoteCard
        label={leaveType?.isDetailsRequired && !isReadonly ? `${description} *` : description}
        placeholder=""
        value={leave.get('description')}
        isReadOnly={isReadonly}
        onChangeText={text => leave.set({ description: text })}
      />
      <MissingParts questions={[allowances]} />
      <ButtonTabsForm
        leave={leave}
        errors={errors}
        isReadonly={isReadonly}
        setSelectingHalfDays={setSelectingHalfDays}
      />
      {leaveType?.acceptsAttachment && (
        <DocumentForm
          leaveId={leave.id}
          documents={documents}
          onRetry={onRetryDocuments}
          isMandatory={!!leaveType.isAttachmentMandatory && !isReadonly}
          mayManage={mayManageDocuments}
        />
      )}
      {!hasFeature('dev_disable_delegate_approval') && (
        <DelegatedApproverField leave={leave} isReadonly={isReadonly} />
      )}
    </Fields>
  )
})
