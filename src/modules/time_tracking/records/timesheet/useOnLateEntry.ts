import { useNavigation } from 'expo-router/react-navigation'

import { EventTypes, useSubscribe } from '@/core/events'
import { useLatestCallback } from '@/platform/useEffectEvent'

/**
 * Runs when an entry was saved or deleted while this screen is in front: on a slow line, people have left the form before
 * that. Whoever comes later reads everything anew.
 */
export function useOnLateEntry(callback: () => unknown): void {
  const navigation = useNavigation()
  const handleChange = useLatestCallback(() => void (navigation.isFocused() && callback()))
  useSubscribe(EventTypes.TIMESHEET_CHANGED, handleChange)
}
