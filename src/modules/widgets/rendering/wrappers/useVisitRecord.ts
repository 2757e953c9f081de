import { useFocusEffect } from 'expo-router/react-navigation'
import { useCallback } from 'react'

import { addWidgetToInfoKey } from '../../widgetsInfo'
import { useTrackViewViewed } from './useTrackViewViewed'

/** The tab bar, and a little more. */
const COVERED_HEIGHT = 85

interface VisitRecordOptions {
  trackVisibility: boolean
  hasContent: boolean
}

/** Records that the widget was on the screen, and that somebody has seen it. The result goes to its view. */
export function useVisitRecord(identifier: string, { trackVisibility, hasContent }: VisitRecordOptions) {
  useFocusEffect(
    useCallback(() => {
      if (trackVisibility) void addWidgetToInfoKey(identifier, 'shownWidgets')
    }, [identifier, trackVisibility]),
  )
  return useTrackViewViewed({
    onViewed: useCallback(() => void addWidgetToInfoKey(identifier, 'viewedWidgets'), [identifier]),
    enabled: hasContent && trackVisibility,
    verticalOffset: COVERED_HEIGHT,
  })
}
