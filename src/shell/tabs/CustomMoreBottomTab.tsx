import { observer } from 'mobx-react-lite'
import { type NavigationProp, type ParamListBase, useNavigation } from 'expo-router/react-navigation'
import { useEffect } from 'react'

import { bottomNavigatorStore } from '@/core/navigation'

/** The screen behind "More" is none: it goes on to the tab that was chosen. */
export const CustomMoreBottomTab = observer(function CustomMoreBottomTab() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  const { currentTabName } = bottomNavigatorStore()
  useEffect(() => {
    if (currentTabName) navigation.navigate(currentTabName)
  }, [currentTabName, navigation])
  return null
})
