import type { CustomTab } from '@/core/navigation'

interface PageActions {
  onRefresh: () => void
  onExternalLink: () => void
}

export const createCustomTabs = ({ onRefresh, onExternalLink }: PageActions): CustomTab[] => [
  { name: 'Refresh', icon: 'refresh', onPress: onRefresh },
  { name: 'Open External Link', icon: 'share', onPress: onExternalLink },
]
