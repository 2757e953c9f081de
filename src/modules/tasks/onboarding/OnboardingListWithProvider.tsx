/*
 * Puts the onboarding list into a screen frame with a title and a progress display, and mounts the
 * first-task sheet beside it. The progress comes from `tasksStore`, which the list inside fills,
 * so the numbers travel from child to parent through the store.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import { tasksStore } from '@/orlim/stores/tasksStore'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { FirstTaskCompleted } from './FirstTaskCompleted'
import { OnboardingListScreen } from './OnboardingListScreen'

/** What somebody who joins has to do, and how much of it is done. */
const OnboardingListWithProvider = observer(function OnboardingListWithProvider() {
  const { t } = useTranslation()
  // Has to be read while an observer renders, so that new counts redraw the header.
  const { completedTasksCount: current, totalTasksCount: total } = tasksStore()
  return (
    <ScreenProvider
      title={t('common.onboarding')}
      subtitle={t('screens.tasks.onboarding.screen_description')}
      progress={total ? { current, total } : undefined}
    >
      <OnboardingListScreen />
      <FirstTaskCompleted />
    </ScreenProvider>
  )
})

export default OnboardingListWithProvider
