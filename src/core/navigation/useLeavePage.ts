import { router } from 'expo-router'
import { useNavigation } from 'expo-router/react-navigation'

/**
 * For a sheet with an address: steps back from its page once it has closed, and says whether it did. A page that was
 * left before, as for a followed link, takes no other one along.
 */
export function useLeavePage() {
  const navigation = useNavigation()
  return () => {
    if (!navigation.isFocused() || !router.canGoBack()) return false
    router.back()
    return true
  }
}
