/*
 * Draws a tab with a single screen: the web front end's goals page for the current employee, or a
 * message when there is none. The screen brings its own title, so the navigator around it is given
 * headerless options.
 */
import { createNativeStackNavigator } from 'expo-router/native-stack'

import { useTranslation } from '@/core/i18n'
import { ROUTES, type Screens } from '@/core/navigation'
import { useCurrentEmployeeId } from '@/data/context'
import { CenteredMessage } from '@/orlim/atoms/CenteredMessage'
import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { WebAppView } from './WebAppView'

/**
 * Made once, outside the components: a navigator created while drawing would be a new component
 * each time and lose its state.
 */
const Stack = createNativeStackNavigator<Screens>()

function Goals() {
  const { t } = useTranslation()
  // Decides the page's address: 4002 leads to /performance_process/goals/employees/4002, while no
  // id shows the message and loads no page.
  const employeeId = useCurrentEmployeeId()
  return (
    <ScreenProvider title={t('common.goals')}>
      <Screen isWide withScroll={false}>
        {employeeId ? (
          <WebAppView title={t('common.goals')} path={`/performance_process/goals/employees/${employeeId}`} />
        ) : (
          <CenteredMessage content={t('screens.profile.no_employee_found')} />
        )}
      </Screen>
    </ScreenProvider>
  )
}

/** The tab with somebody's own goals. */
export default function GoalsNavigator() {
  return (
    <Stack.Navigator screenOptions={headerlessScreenOptions}>
      <Stack.Screen name={ROUTES.goals} component={Goals} />
    </Stack.Navigator>
  )
}
