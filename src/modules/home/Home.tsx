import { observer } from 'mobx-react-lite'
import { type PropsWithChildren, useState } from 'react'
import { View } from 'react-native'

import { useDayAndOffset } from '@/core/hooks'
import { FinalWidgets, WidgetRegistry, WidgetReloads } from '@/modules/widgets'
import { dimensions } from '@/orlim/foundations/baseTheme'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { DayBackground } from './daytime/DayBackground'
import { getTitle } from './daytime/getTitle'
import { useDaytime } from './daytime/useDaytime'
import { widgetModules } from './widgetModules'
import { useHomeVisits } from './useHomeVisits'

const categories = ['home']

/** The greeting comes a moment later, and changes nothing but the header. */
const Greeting = ({ children }: PropsWithChildren) => (
  <ScreenProvider title={useDaytime(getTitle)}>{children}</ScreenProvider>
)

/** The first thing that people see: a greeting, and what the day holds for them. */
export const Home = observer(function Home() {
  const clock = useDayAndOffset()
  const [reloads] = useState(() => new WidgetReloads())
  const handleLoaded = useHomeVisits()
  return (
    <Greeting>
      <Screen background={DayBackground}>
        <WidgetRegistry modules={widgetModules} reloads={reloads}>
          <View style={{ gap: dimensions.s32 }}>
            {/* Widgets ask for the day on which they are first rendered, and write its times: another clock needs others. */}
            <FinalWidgets key={clock} categories={categories} onAllWidgetsLoaded={handleLoaded} />
            {reloads.isIncomplete && <LoadFailure isPart onRetry={() => void reloads.mend()} />}
          </View>
        </WidgetRegistry>
      </Screen>
    </Greeting>
  )
})
