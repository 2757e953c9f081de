/*
 * Puts together the time-off screen from what useData supplies: balances on top, requests below,
 * and a picker that takes the place of both while somebody chooses a policy period. The chosen
 * period is kept here and narrows the allowances, but not the requests. Missing rights or a
 * missing employee replace the whole body, while a failed load only replaces what it left without
 * data.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { logEvents, useTrackTabScreenView } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { hasFeature } from '@/data/rights'
import { Card } from '@/orlim/atoms/Card'
import { CenteredMessage } from '@/orlim/atoms/CenteredMessage'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { BlankSlate } from '@/orlim/molecules/BlankSlate'
import { ListSkeleton } from '@/orlim/molecules/ListSkeleton'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { AllowanceCycleLoader } from './allowances/AllowanceCycleLoader'
import { AllowanceStats } from './allowances/AllowanceStats'
import { LeaveGroups } from './leaves/LeaveGroups'
import { PolicyTimelinePicker } from './policies/PolicyTimelinePicker'
import { SelectedPolicyTimelineItem } from './policies/SelectedPolicyTimelineItem'
import { useData } from './useData'

/** What somebody has left of their time off, and what became of their requests. */
export default observer(function TimeoffList() {
  const { t } = useTranslation()
  const data = useData()
  const { leaves, policyTimeline, currentEmployeeId } = data
  useTrackTabScreenView(logEvents.pageView.timeOff)

  // Kept as an id, not as the item, so that the item is looked up in the latest timeline at each
  // render.
  const [selectedAssignmentId, setSelectedAssignmentId] = useState<number>()
  const [isSelectingTimelineItem, setSelectingTimelineItem] = useState(false)
  const items = policyTimeline?.items ?? []
  const currentItem = policyTimeline?.currentItem
  // Before a choice, or if the chosen assignment is no longer in the timeline, the current item
  // counts.
  const timelineItem =
    items.find(({ policy_assignment_id }) => policy_assignment_id === selectedAssignmentId) ?? currentItem
  const hasPolicyTimeline = hasFeature('timeoff_policy_timeline')

  // Without a timeline item all allowances are shown; with one, only those of its policy.
  const allowances = data.allowances.filter(
    allowance => !timelineItem || allowance.get('timeoff_policy_id') === timelineItem.timeoff_policy_id,
  )
  // After a failed load, no allowances may just mean that they never came, so the statistics are
  // left out. After a load that worked, an empty list is an answer and is shown.
  const areAllowancesKnown = allowances.length > 0 || !data.hasFailed

  const hasLeaves = leaves.length > 0
  const canSeeList = data.canReadLeaves && currentEmployeeId !== undefined
  // Also decides the spacing and the scrolling of the screen below, so it has to agree with what
  // renderBody shows.
  const isPicking = canSeeList && hasPolicyTimeline && isSelectingTimelineItem && !!policyTimeline

  // The order matters: leaves that are there are shown even after a failure, and a failure comes
  // before the blank slate, which would otherwise claim that there are no requests.
  const renderLeaves = () => {
    if (hasLeaves) return <LeaveGroups leaves={leaves} />
    if (data.hasFailed) return <LoadFailure icon="time-off" onRetry={data.onRetry} />
    return (
      <BlankSlate
        icon="time-off"
        title={t('screens.timeoff_list.blank_slate.title')}
        description={t('screens.timeoff_list.blank_slate.description')}
        ctaTitle={data.showCTA ? t('screens.timeoff_list.cta_title') : undefined}
        onPressCTA={data.handlePressRequestTimeOff}
      />
    )
  }
  const renderBody = () => {
    // The missing right is told first, since without it an employee would not help. Past both
    // checks, currentEmployeeId is a number for the components below.
    if (!data.canReadLeaves) return <CenteredMessage content={t('screens.timeoff_list.no_permission')} />
    if (!currentEmployeeId) return <CenteredMessage content={t('screens.timeoff_list.no_employee')} />
    if (isPicking) {
      return (
        <PolicyTimelinePicker
          policyTimeline={policyTimeline}
          selectedTimelineItem={timelineItem}
          setSelectedTimelineItem={item => setSelectedAssignmentId(item.policy_assignment_id)}
          setSelectingTimelineItem={setSelectingTimelineItem}
        />
      )
    }
    // The period is only offered where there is more than one to choose from. The key makes
    // AllowanceStats start afresh for another assignment, so no state of the former one is carried
    // over. A failure beside existing leaves gets a small card here, because renderLeaves then
    // shows the leaves and not the failure.
    return (
      <View style={styles.body}>
        {hasPolicyTimeline && items.length > 1 && timelineItem && (
          <SelectedPolicyTimelineItem
            timelineItem={timelineItem}
            isSelectedItemCurrent={timelineItem === currentItem}
            setSelectingTimelineItem={setSelectingTimelineItem}
          />
        )}
        {areAllowancesKnown && (
          <AllowanceStats
            key={timelineItem?.policy_assignment_id}
            allowances={allowances}
            currentEmployeeId={currentEmployeeId}
            timelineItem={timelineItem}
          />
        )}
        {data.hasFailed && hasLeaves && (
          <Card>
            <LoadFailure isPart onRetry={data.onRetry} />
          </Card>
        )}
        {renderLeaves()}
      </View>
    )
  }

  // The button of the screen appears only once there are leaves; before that, the blank slate
  // carries the same action, and the two are never shown together.
  return (
    <ScreenProvider
      title={t('common.time_off')}
      removeSpacing={isPicking}
      ctaTitle={t('screens.timeoff_list.cta_title')}
      ctaIcon="time-off"
      onPressCTA={data.handlePressRequestTimeOff}
      showCTA={data.showCTA && hasLeaves}
    >
      <Screen
        withScroll={!isPicking}
        loading={data.isFetching}
        skeleton={<ListPlaceholder />}
        onRefresh={data.onRefresh}
        isRefreshing={data.isRefreshing}
      >
        {renderBody()}
      </Screen>
    </ScreenProvider>
  )
})

/**
 * Shares the body's style with the loaded screen, so that the gaps stay the same when the data
 * arrives. It can stand below its use, since it is read only on rendering, after the module has
 * run.
 */
const ListPlaceholder = () => (
  <View style={[styles.body, styles.placeholder]}>
    <AllowanceCycleLoader />
    <ListSkeleton hasHeading start="day" hasSubtitle rows={4} />
  </View>
)

/**
 * flexGrow lets the body fill the height when there is little to show.
 */
const styles = StyleSheet.create({
  body: { flexGrow: 1, gap: dimensions.s16 },
  placeholder: { paddingHorizontal: dimensions.s16 },
})
