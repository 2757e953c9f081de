export { bottomNavigatorStore, type TabItem } from './bottomNavigatorStore'
export { bottomSheetStore } from './bottomSheetStore'
export { feedbackDialogStore } from './feedbackDialogStore'
export { useHandBack, useHandedBack } from './handBack'
export { linkingStore } from './linkingStore'
export { navigationRef } from './navigationRef'
export { PreviewFileType } from './previewFileType'
export { ROUTES } from './routes'
export { safeTabNavigation } from './safeTabNavigation'
export type { InnerScreen, ScreenName, Screens } from './screenParams'
export type { ScreenTable } from './screenTable'
export {
  type CustomTab,
  CutomTabsProvider,
  TabBarProvider,
  useCustomTabs,
  useScreenTabs,
  useTabBar,
} from './tabBar'
export { areScreensTakenAway, noteFollowedLink } from './takenAway'
export { useLeaveForList, useLeaveScreen } from './useLeaveScreen'
export { useReplaceScreen } from './useReplaceScreen'
export { useScreenParams } from './useScreenParams'
export { useSetParams } from './useSetParams'
export { useStackNavigation } from './useStackNavigation'
