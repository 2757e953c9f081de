/*
 * Shows the details of a task as titled rows in a bottom sheet. The details, their loading state
 * and the retry come from the data collection provider, so the sheet has to be drawn inside it;
 * only the name of the workflow's owner is asked for here. The parent opens and closes the sheet
 * through the ref.
 */
import type { PropsWithChildren, Ref } from 'react'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { Loader } from '@/orlim/atoms/Loader'
import { Tag } from '@/orlim/atoms/Tag'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { BottomSheetComponent, type BottomSheetHandle } from '@/orlim/organisms/BottomSheet'

import { useEmployeeDataCollectionProvider, useWorkflowOwner } from '../../records'
import { Assignees } from './Assignees'

/**
 * The value takes up the remaining width and sits at the right edge, whatever it is: text, a tag
 * or avatars.
 */
const Row = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <View style={styles.row}>
    <TextComponent fontSize="16" fontWeight="medium" color="grey800" style={styles.title}>
      {title}
    </TextComponent>
    <View style={styles.value}>{children}</View>
  </View>
)

const Value = ({ children }: PropsWithChildren) => (
  <TextComponent fontSize="16" fontWeight="medium" textAlign="right">
    {children}
  </TextComponent>
)

/**
 * A component of its own because hooks cannot be called conditionally: this way the owner is asked
 * for only if the task has an ownerId. A dash stands in while there is no access, and also for an
 * empty name.
 */
function WorkflowOwner({ accessId }: { accessId: number }) {
  const { access } = useWorkflowOwner(accessId)
  return <Value>{access?.fullName || '-'}</Value>
}

/** The sheet that tells where a task comes from, when it is due, and who else has it. */
export function TaskDetailInfoScreen({ ref }: { ref: Ref<BottomSheetHandle> }) {
  const { t } = useTranslation()
  const {
    taskDetailInfo: info,
    loadingTaskDetailInfo,
    retryTaskDetailInfo,
  } = useEmployeeDataCollectionProvider()
  // Details that are there are shown even if they are being loaded again. Without them, the loader
  // appears during a request, and otherwise the failure with its retry. Rows without data are left
  // out. The double negation matters for texts: an empty string would itself be handed to the
  // View, and React Native takes text only inside a text component. An empty list of assignees
  // still gets its row, since an empty array is truthy.
  return (
    <BottomSheetComponent ref={ref} fitContent scrollable>
      {!info && (loadingTaskDetailInfo ? <Loader /> : <LoadFailure onRetry={retryTaskDetailInfo} />)}
      {info && (
        <View style={styles.content}>
          <TextComponent accessibilityRole="header" fontSize="18" fontWeight="semibold">
            {t('screens.tasks.details.modal.title')}
          </TextComponent>
          {info.ownerId !== undefined && (
            <Row title={t('screens.tasks.details.modal.workflow')}>
              <WorkflowOwner accessId={info.ownerId} />
            </Row>
          )}
          {!!info.dueOn && (
            <Row title={t('screens.tasks.details.modal.due_date')}>
              <Value>{info.dateString}</Value>
            </Row>
          )}
          <Row title={t('screens.tasks.details.modal.mandatory')}>
            <Tag
              content={t(`common.${info.mandatoryTitle}`)}
              color="black"
              tagColor="lime200"
              fontSize="16"
              fontWeight="medium"
            />
          </Row>
          {!!info.stepName && (
            <Row title={t('screens.tasks.details.modal.step')}>
              <Value>{info.stepName}</Value>
            </Row>
          )}
          {info.assignees && (
            <Row title={t('screens.tasks.details.modal.assigned')}>
              <Assignees assignees={info.assignees} total={info.totalAssigneeCount} />
            </Row>
          )}
        </View>
      )}
    </BottomSheetComponent>
  )
}

/**
 * A long title may shrink and wrap, while minHeight keeps rows of plain text as tall as those with
 * 32-point avatars.
 */
const styles = StyleSheet.create({
  content: { gap: dimensions.s16, padding: dimensions.s16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: dimensions.s16, minHeight: dimensions.s32 },
  title: { flexShrink: 1 },
  value: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end' },
})
