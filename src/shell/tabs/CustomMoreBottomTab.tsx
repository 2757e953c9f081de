import { observer } from 'mobx-react-lite'
import { CommonActions, useNavigation } from 'expo-router/react-navigation'
import { useEffect } from 'react'

import { bottomNavigatorStore } from '@/core/navigation'

/** The screen behind "More" is none: it goes on to the tab that was chosen. */
export const CustomMoreBottomTab = observer(function CustomMoreBottomTab() {
  const navigation = useNavigation()
  const { currentTabName } = bottomNavigatorStore()
  useEffect(() => {
    if (currentTabName) navigation.dispatch(CommonActions.navigate(currentTabName))
  }, [currentTabName, navigation])
  return null
})
