/*
 * Describes two tabs, refresh and open in browser, as plain data; what a press does is left to the
 * caller's two callbacks.
 */
import type { CustomTab } from '@/core/navigation'

interface PageActions {
  onRefresh: () => void
  onExternalLink: () => void
}

export const createCustomTabs = ({ onRefresh, onExternalLink }: PageActions): CustomTab[] => [
  { name: 'Refresh', icon: 'refresh', labelKey: 'common.refresh', onPress: onRefresh },
  {
    name: 'Open External Link',
    icon: 'share',
    labelKey: 'common.open_in_browser',
    onPress: onExternalLink,
  },
]
