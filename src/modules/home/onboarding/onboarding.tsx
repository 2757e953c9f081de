import { useQuery } from '@apollo/client/react'
import { useLayoutEffect } from 'react'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { navigationRef, ROUTES } from '@/core/navigation'
import { fastStorage, setFastStorageItem } from '@/core/storage'
import { getCurrentAccessId, getCurrentEmployeeId } from '@/data/context'
import { fetchQuery } from '@/data/graphql'
import { ProcessesMaterializedProcessStatusEnum } from '@/data/graphql/generated/enums/ProcessesMaterializedProcessStatusEnum'
import {
  OnboardingProcessesDocument,
  type OnboardingProcessesQuery,
} from '@/data/graphql/generated/operations/OnboardingProcesses'
import {
  OnboardingTaskAnalyticsDocument,
  type OnboardingTaskAnalyticsQuery,
} from '@/data/graphql/generated/operations/OnboardingTaskAnalytics'
import type { DataWidgetDescriptor, WidgetProps } from '@/modules/widgets'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { WIDGET_CARD_RADIUS } from '@/orlim/cards/WidgetCard'
import { baseColors } from '@/orlim/foundations/baseTheme'
import { cornerRadius, dimens, spacing } from '@/orlim/foundations/tokens'
import { Icon } from '@/orlim/icons/Icon'
import { EVERYWHERE, secondTapStore } from '@/orlim/stores/secondTapStore'

const onboardingsOf = (answer?: OnboardingProcessesQuery) =>
  answer?.employeeOnboarding?.employeeOnboardingsConnection.nodes ?? []

/** What the tasks are counted by: nothing for somebody who goes through no process. */
function getTaskVariables(answer?: OnboardingProcessesQuery) {
  const assigneeId = getCurrentAccessId()
  const processIds = onboardingsOf(answer).flatMap(
    ({ materializedProcess }) => materializedProcess?.process?.id ?? [],
  )
  return assigneeId && processIds.length > 0 ? { assigneeId, processIds } : undefined
}

const countTasks = (answer?: OnboardingTaskAnalyticsQuery) => ({
  completed: answer?.tasks?.completed.totalCount ?? 0,
  total: answer?.tasks?.total.totalCount ?? 0,
})

async function hasNothingToDo(answer: OnboardingProcessesQuery): Promise<boolean> {
  const [first] = onboardingsOf(answer)
  if (!first || first.materializedProcess?.status === ProcessesMaterializedProcessStatusEnum.FINALIZED) {
    return true
  }
  const variables = getTaskVariables(answer)
  if (!variables) return false
  // Always from the server: remembered figures would still say "3/10" after the tenth task.
  const { completed, total } = countTasks(await fetchQuery(OnboardingTaskAnalyticsDocument, variables))
  return completed >= total
}

/** Whose home had the card last. It comes late, and what people press stands below it: its place is kept for them. */
const CARD_OWNER = 'onboarding_card_owner'
const hadCard = () => fastStorage.getNumber(CARD_OWNER) === getCurrentAccessId()

function rememberCard(isShown: boolean) {
  const accessId = getCurrentAccessId()
  if (accessId && isShown !== hadCard()) setFastStorageItem(CARD_OWNER, isShown ? accessId : 0)
}

let pushesOthers = false

/** On the first home of a newcomer nothing has kept its place: it moves what somebody is about to press. */
function useShieldOfOthers() {
  useLayoutEffect(() => {
    if (pushesOthers) secondTapStore().shield(TO_SEE_THE_MOVE, EVERYWHERE)
    pushesOthers = false
  }, [])
}

async function judge(answer: OnboardingProcessesQuery) {
  const isEmpty = await hasNothingToDo(answer)
  if (!isEmpty && !hadCard()) pushesOthers = true
  rememberCard(!isEmpty)
  return { isEmpty }
}

/** How far somebody has come with what everybody does who joins. */
function OnboardingComponent({ data, performAction }: WidgetProps<OnboardingProcessesQuery>) {
  const { t } = useTranslation()
  useShieldOfOthers()
  const variables = getTaskVariables(data)
  const { data: tasks } = useQuery(OnboardingTaskAnalyticsDocument, {
    variables,
    skip: !variables,
    fetchPolicy: 'cache-only', // the widget has just asked, and stored the answer
  })
  const { completed, total } = countTasks(tasks)
  const progress = total > 0 ? Math.min(completed / total, 1) : 0
  return (
    <Touchable style={styles.card} onPress={() => void performAction('navigateToOnboarding')}>
      <View style={styles.line}>
        <TextComponent fontSize="18" fontWeight="semibold" color="grey000" style={styles.title}>
          {t('widgets.onboarding.card_title')}
        </TextComponent>
        <Icon name="chevron-right" size="xs" color={baseColors.white} />
      </View>
      <View style={styles.line}>
        <View style={styles.track}>
          <View style={[styles.progress, { width: `${progress * 100}%` }]} />
        </View>
        <TextComponent fontSize="16" fontWeight="semibold" color="grey000" tabular>
          {`${completed}/${total}`}
        </TextComponent>
      </View>
    </Touchable>
  )
}

async function navigateToOnboardingAction() {
  navigationRef.navigate(ROUTES.homeTab, { screen: ROUTES.onboarding })
}

export const onboarding: DataWidgetDescriptor = {
  name: 'Onboarding',
  categories: ['home'],
  weight: 'highest',
  shouldShow: () => !!getCurrentEmployeeId(), // some people have an access, and no employment
  query: OnboardingProcessesDocument,
  queryVariables: () => ({ employeeId: getCurrentEmployeeId() }),
  optimisticHeight: () => (hadCard() ? CARD_HEIGHT : undefined),
  afterFetch: judge,
  component: OnboardingComponent,
  actions: {
    navigateToOnboarding: {
      name: 'Go to Onboarding',
      track: true,
      execution: navigateToOnboardingAction,
    },
  },
}

const CARD_HEIGHT = 104
/** In milliseconds: as long as a finger that is on its way can't be held back. */
const TO_SEE_THE_MOVE = 500

const styles = StyleSheet.create({
  card: {
    gap: spacing.sm,
    padding: spacing.lg,
    borderRadius: WIDGET_CARD_RADIUS,
    backgroundColor: baseColors.grey1000,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  title: { flex: 1 },
  track: {
    overflow: 'hidden',
    flex: 1,
    height: dimens['6xs'],
    borderRadius: cornerRadius.full,
    backgroundColor: baseColors.lighter200,
  },
  progress: { height: '100%', borderRadius: cornerRadius.full, backgroundColor: baseColors.green500 },
})
