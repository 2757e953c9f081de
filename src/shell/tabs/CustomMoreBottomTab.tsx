import { observer } from 'mobx-react-lite'
import { CommonActions, useNavigation } from 'expo-router/react-navigation'
import { useEffect } from 'react'

import { bottomNavigatorStore } from '@/core/navigation'

/** The screen behind "More" is none: it goes on to the tab that was chosen. */
export const CustomMoreBottomTab = observer(function CustomMoreBottomTab() {
  const navigation = useNavigation()
  const { currentTabName } = bottomNavigatorStore()
  useEffect(() => {
    // Whoever has gone there already may have told the tab which of its screens to show.
    const state = navigation.getState()
    if (!currentTabName || state?.routes[state.index]?.name === currentTabName) return
    navigation.dispatch(CommonActions.navigate(currentTabName))
  }, [currentTabName, navigation])
  return null
})
