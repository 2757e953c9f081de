/*
 * Shows one expense group with its totals and its expenses, and offers what its state allows:
 * adding an expense or sending the group for approval. The id from the route loads the group, and
 * the loaded group's id in turn starts the request for its expenses. These pass through the
 * working copies to become `listed`, which the rows, the count and the right to send are derived
 * from. Sending reloads the expenses through the function it is given, and coming back to the
 * screen asks for both again.
 */
import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'

import { useOnReturn } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useLeaveForList, useScreenParams, useStackNavigation } from '@/core/navigation'
import { can, Verbs } from '@/data/rights'
import { employeeStore } from '@/data/stores/people'
import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { screenDimens } from '@/orlim/foundations/tokens'
import { MissingParts } from '@/orlim/molecules/MissingParts'
import type { BottomSheetHandle } from '@/orlim/organisms/BottomSheet'
import { LongList } from '@/orlim/organisms/LongList'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { AddSheet } from '../components/AddSheet'
import { IconMessage } from '../components/IconMessage'
import { MissingGroup } from '../components/MissingGroup'
import { useExpensablesList } from '../components/rows/useExpensablesList'
import { useExpensables } from '../records/ExpensablesProvider'
import { canSendGroupForApproval, isDraftGroup } from '../records/groupRules'
import { useGroup } from '../records/groups'
import { groupUploads } from '../records/groupUploads'
import { GroupSkeleton } from './GroupSkeleton'
import { Totals } from './Totals'
import { useGroupExpensables } from './useGroupExpensables'
import { useSending } from './useSending'

/**
 * Being an observer, it is drawn again when MobX state it has read changes, such as expenses
 * joining or leaving the collection.
 */
const GroupDetail = observer(function GroupDetail({ groupId }: { groupId: number }) {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const leaveForExpenses = useLeaveForList(ROUTES.expensablesScreen)
  const sheet = useRef<BottomSheetHandle>(null)
  const { group, loading, hasFailed, retry } = useGroup({ id: groupId })
  // Until the group has arrived its id is undefined, and the hook then returns without a request.
  // A group that can't be found never asks for expenses.
  const expenses = useGroupExpensables(group?.id)
  const { workingCopyStore } = useExpensables()
  const listed = workingCopyStore.listWithNew(expenses.expensables.models, groupId)
  const { sections, renderItem } = useExpensablesList(listed)
  // `reload` swallows its own failure, so a group that was sent is still reported as sent when its
  // expenses can't be refreshed afterwards.
  const { isSending, onSendForApproval } = useSending(group, expenses.reload)
  // Meanwhile somebody may have decided.
  useOnReturn(() => void Promise.all([retry(), expenses.reload()]))

  // Sending counts as loading too, which hides the edit action while it runs. The skeleton is left
  // out in that case, as it stands for a group whose contents aren't there yet.
  const isLoading = loading || expenses.loading || isSending
  // The platform counts a new one only once it has arrived, and is asked for its count later still.
  const expensablesCount = Math.max(group?.expensablesCount ?? 0, listed.length)
  // With a platform count of 0 and one new expense listed, the count is 1 and the group isn't
  // empty. With a count of 3 and a failed request it is 3, so the list shows the failure instead
  // of claiming that there are no expenses.
  const isEmpty = expensablesCount === 0
  // Until the group is loaded nothing can be added; after that it takes both a draft and the
  // employee's right to create expenses.
  const canAdd = !!group && isDraftGroup(group) && can(Verbs.createExpenses, employeeStore().current)
  // The group is copied with the corrected count, so that the rule judges by the same number as
  // the screen and not by the platform's older one.
  const canSend = !!group && canSendGroupForApproval({ ...group, expensablesCount })
  // What arrives in a group that is sent already is lost.
  const isWaiting = workingCopyStore.isUnderWayInto(groupId) || groupUploads().isRunning(groupId)
  const openSheet = () => sheet.current?.open()

  const addTitle = t('screens.expenses_group.detail.add_expensable')
  // Once the group can be sent, sending takes the main button and adding moves to the dashed one
  // in the footer. During an upload the button stays in place but is disabled and says why.
  // Otherwise the main button adds, and is shown only to those who may.
  const cta = canSend
    ? ({
        ctaTitle: t(
          isWaiting
            ? 'screens.expenses.file_status.uploading'
            : 'screens.expenses_group.detail.send_for_approval.title',
        ),
        ctaIcon: 'check-circle-line',
        onPressCTA: onSendForApproval,
        ctaEnabled: !isWaiting,
      } as const)
    : ({ ctaTitle: addTitle, ctaIcon: 'add', onPressCTA: openSheet, showCTA: canAdd } as const)

  return (
    <ScreenProvider
      {...cta}
      title={t('screens.expenses_group.detail.header')}
      onPressBackSideAction={leaveForExpenses}
      actions={
        group && !isLoading
          ? [
              {
                label: t('screens.expenses_group.edit.header'),
                value: 'info',
                icon: 'info-circle-line',
                onPress: () => navigation.navigate(ROUTES.expensableGroupFormScreen, { groupId }),
              },
            ]
          : []
      }
    >
      <Screen
        withScroll={false}
        loading={isLoading}
        skeleton={isSending ? undefined : <GroupSkeleton />}
        footer={
          canSend &&
          canAdd && (
            <View style={styles.footer}>
              <Button variant="dashed" icon="add" title={addTitle} onPress={openSheet} />
            </View>
          )
        }
      >
        {group ? (
          <LongList
            items={isEmpty ? [] : sections.flatMap(({ items }) => items)}
            renderItem={renderItem}
            hasFailed={!isEmpty && expenses.hasFailed}
            onRetry={expenses.retry}
            top={
              <View style={styles.top}>
                <TextComponent accessibilityRole="header" fontSize="20" fontWeight="semibold">
                  {group.name}
                </TextComponent>
                <Totals group={group} />
                {listed.length > 0 && <MissingParts questions={[expenses]} />}
                {!isEmpty && (
                  <TextComponent accessibilityRole="header" fontSize="16" fontWeight="semibold">
                    {t('common.expenses')}
                  </TextComponent>
                )}
              </View>
            }
            empty={
              isDraftGroup(group) && isEmpty ? (
                <IconMessage
                  icon="mobile-expenses"
                  title={canAdd ? t('screens.expenses_group.detail.empty_state.add_new') : undefined}
                  text={t('screens.expenses_group.detail.empty_state.no_expenses')}
                />
              ) : null
            }
          />
        ) : (
          <MissingGroup hasFailed={hasFailed} onRetry={retry} />
        )}
      </Screen>
      <AddSheet ref={sheet} groupId={groupId} />
    </ScreenProvider>
  )
})

/** A group with what is in it and what that comes to. From here it is sent. */
export default function GroupDetailScreen() {
  // The id is also the key, so another group mounts the screen afresh. The collection of expenses
  // is created once per mount, and without the key the next group would start with the expenses of
  // the former one.
  const { groupId } = useScreenParams(ROUTES.expensableGroupDetailScreen)
  return <GroupDetail key={groupId} groupId={groupId} />
}

const styles = StyleSheet.create({
  top: { gap: dimensions.s16, paddingTop: dimensions.s16, paddingBottom: dimensions.s12 },
  // The content fades out above the button at the bottom, and this one must not.
  footer: {
    paddingTop: dimensions.s12,
    paddingBottom: dimensions.s20,
    paddingHorizontal: screenDimens.horizontalSpacing,
  },
})
