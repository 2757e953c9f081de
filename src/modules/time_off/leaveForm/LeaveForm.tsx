/*
 * Screen for creating a leave or opening an existing one, told apart by whether the route carries
 * a leaveId. One leave and one document collection come from useData and are shared by the rights,
 * the submission, the form and the pickers, so a change made in any of them shows in the others.
 * The rights decide which actions are offered, and the submission runs saving and deleting. The
 * pickers are drawn as a layer over the form, which stays mounted beneath them.
 */
import { useIsFocused } from 'expo-router/react-navigation'
import { observer } from 'mobx-react-lite'
import { type PropsWithChildren, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useBackPress } from '@/core/hooks'
import { type TranslationKey, useTranslation } from '@/core/i18n'
import { ROUTES, useScreenParams } from '@/core/navigation'
import type { DocumentCollection } from '@/data/stores/documents'
import { type LeaveModel, TYPES } from '@/data/stores/timeoff'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'
import { readingFocus } from '@/platform/readingFocus'

import { attachmentUploads } from './attachments/uploadAttachments'
import { FormContent } from './FormContent'
import { getLeaveRights } from './getLeaveRights'
import { LeaveTypePicker } from './leaveType/LeaveTypePicker'
import { useAllowances } from './leaveType/useAllowances'
import { useLeaveType } from './leaveType/useLeaveType'
import { useLeaveSubmission } from './saving/useLeaveSubmission'
import { HalfDayTypePicker } from './units/HalfDayTypePicker'
import { useData } from './useData'

type List = 'leaveTypes' | 'halfDays'

/**
 * Typed by List, so that a further list without a title does not compile.
 */
const titles: Record<List, TranslationKey> = {
  leaveTypes: 'screens.timeoff_leave_form.form_content.leaveType',
  halfDays: 'screens.timeoff_leave_form.form_content.half_day_part',
}

interface ListScreenProps {
  title: string
  /** The device's back button does it, as the one in the header does. */
  onClose: () => void
}

/** A list over the form, which stays as it was left: whoever comes back is where they were. */
function ListScreen({ title, onClose, children }: PropsWithChildren<ListScreenProps>) {
  useBackPress(useIsFocused(), onClose)
  // The arrow hands on what remember() returns, which React takes as the cleanup. With no
  // dependencies it runs once when the list opens, and the cleanup when it closes.
  useEffect(() => readingFocus.remember(), [])
  return (
    <View style={StyleSheet.absoluteFill}>
      <ScreenProvider title={title} onPressBackSideAction={onClose}>
        <Screen withScroll={false}>{children}</Screen>
      </ScreenProvider>
    </View>
  )
}

/**
 * True keeps the save button disabled. With no leave type chosen, the attachment and details
 * checks drop out and only the end and the amount count. An amount of exactly 0 hours blocks
 * saving, while one that is null or undefined does not.
 */
function isMandatoryInputMissing(leave: LeaveModel, documents: DocumentCollection) {
  const { leaveType } = leave
  // A running upload counts as an attachment. If the form is opened again while its only file is
  // still going up, the collection can be empty, yet the mandatory attachment is not reported as
  // missing.
  const isAttachmentMissing = documents.isEmpty && !attachmentUploads().isRunning(leave.id)
  return (
    (leaveType?.isAttachmentMandatory && isAttachmentMissing) ||
    (leaveType?.isDetailsRequired && !leave.get('description')) ||
    leave.get('finish_on') === '' || // it is to have an end, which nobody has picked yet
    leave.getAmount().hours_amount === 0
  )
}

/** Asks for time off, or shows what was asked for. */
export default observer(function LeaveForm() {
  const { t } = useTranslation()
  const { leaveId } = useScreenParams(ROUTES.timeoffLeaveFormScreen) ?? {}
  // Compared with undefined, so that any id at all, even 0, means an existing leave.
  const isCreate = leaveId === undefined
  const { leave, documents, isFetching, onRetryDocuments } = useData(leaveId)
  // Undefined means that no list is open; otherwise the value picks both the title and the picker,
  // so two lists can't be open at once.
  const [list, setList] = useState<List>()
  const rights = getLeaveRights(leave, isCreate)
  const { maySave, mayDelete, isOpenToChanges, isReadonly, mayManageDocuments } = rights
  const submission = useLeaveSubmission({ leave, documents, maySave })
  const { isBusy, errors, handleSave, handleDelete } = submission
  // Comes after the submission because it needs isBusy: its second argument is false while a save
  // or deletion runs. When onRetryTypes is set, the failure notice takes the place of the form and
  // the save button is hidden.
  const { isFetching: isFetchingTypes, leaveTypes, onRetryTypes } = useLeaveType(leave, !isBusy)
  const allowances = useAllowances(leave)

  // Lets someone save picked files on an existing leave they may not otherwise change: the button
  // shows for maySave or for this. For a new leave it is false, so there maySave alone counts.
  const hasNewAttachments = !isCreate && documents.models.some(({ isNew }) => isNew)
  // Offered in the header only if the person may delete, the leave is open to changes and nothing
  // is running, which keeps a deletion from starting during a save.
  const deletion = {
    label: t('common.delete'),
    value: 'delete',
    icon: 'delete',
    onPress: () => void handleDelete(),
  } as const

  const closeList = () => setList(undefined)

  return (
    <>
      <View style={styles.form} {...readingFocus.getLayerProps(!!list)}>
        <ScreenProvider
          title={t('screens.timeoff_leave_form.title')}
          actions={mayDelete && isOpenToChanges && !isBusy ? [deletion] : undefined}
          ctaTitle={t('screens.timeoff_leave_form.cta_title')}
          showCTA={(maySave || hasNewAttachments) && isOpenToChanges && !onRetryTypes}
          ctaEnabled={!isMandatoryInputMissing(leave, documents)}
          onPressCTA={() => void handleSave()}
        >
          <Screen loading={isFetching || isBusy || isFetchingTypes || allowances.loading}>
            {onRetryTypes ? (
              <LoadFailure icon="time-off" onRetry={onRetryTypes} />
            ) : (
              <FormContent
                leave={leave}
                documents={documents}
                onRetryDocuments={onRetryDocuments}
                allowances={allowances}
                errors={errors}
                isCreate={isCreate}
                isReadonly={isReadonly}
                mayManageDocuments={mayManageDocuments}
                setSelectingLeaveTypes={() => setList('leaveTypes')}
                setSelectingHalfDays={() => setList('halfDays')}
              />
            )}
          </Screen>
        </ScreenProvider>
      </View>
      {list && (
        <ListScreen title={t(titles[list])} onClose={closeList}>
          {list === 'leaveTypes' ? (
            <LeaveTypePicker
              leave={leave}
              leaveTypes={leaveTypes}
              onValueChange={leave_type_id => {
                // The type goes into the shared leave before the list closes, so the form is
                // already up to date when it is uncovered.
                leave.setType(leave_type_id)
                closeList()
              }}
            />
          ) : (
            <HalfDayTypePicker
              leave={leave}
              onValueChange={half_day => {
                // The unit and the chosen part of the day are set in one call; opening the list
                // and leaving it without a choice changes neither.
                leave.askIn(TYPES.halfDay, { half_day })
                closeList()
              }}
            />
          )}
        </ListScreen>
      )}
    </>
  )
})

/**
 * Without flex the wrapper would be only as tall as its content instead of filling the screen.
 */
const styles = StyleSheet.create({ form: { flex: 1 } })
