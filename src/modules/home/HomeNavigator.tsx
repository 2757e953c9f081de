import { observer } from 'mobx-react-lite'

import { type InnerScreen, ROUTES, type ScreenTable } from '@/core/navigation'
import { hasClockIn } from '@/data/availability'
import { Onboarding } from '@/modules/tasks'
import { clockInScreens, getBaseScreenParams, type HomeParams } from '@/modules/time_tracking'
import { TrainingDetail } from '@/modules/trainings'
import { preloadBodies } from '@/modules/widgets'
import { FeatureStack } from '@/orlim/templates/FeatureStack'

import { widgetModules } from './widgetModules'
import { Home } from './Home'

declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    [ROUTES.homeTab]: InnerScreen<typeof ROUTES.home | typeof ROUTES.onboarding>
    [ROUTES.home]: HomeParams | undefined
  }
}

preloadBodies(widgetModules) // this file itself comes while the app still starts

const screens: ScreenTable = {
  // The clock-in widget leads to today's place in the timesheet.
  [ROUTES.home]: { component: Home, getInitialParams: getBaseScreenParams },
  [ROUTES.onboarding]: { component: Onboarding },
  [ROUTES.trainingDetail]: { component: TrainingDetail },
}
const screensWithClockIn = { ...screens, ...clockInScreens }

/** The home tab, with the entries of the timesheet that it leads to. */
const HomeNavigator = observer(() => <FeatureStack screens={hasClockIn() ? screensWithClockIn : screens} />)

export default HomeNavigator
