export { bottomNavigatorStore, type TabItem } from './bottomNavigatorStore'
export { bottomSheetStore } from './bottomSheetStore'
export { feedbackDialogStore } from './feedbackDialogStore'
export { findStack } from './findStack'
export { closeForLink, noteFollowedLink, onFollowedLink, useFollowedLink } from './followedLink'
export { useHandBack, useHandedBack } from './handBack'
export { goBackToList, layOnTop } from './layOnTop'
export { linkingStore } from './linkingStore'
export { navigationRef } from './navigationRef'
export { nonTabScreenStore } from './nonTabScreenStore'
export { pagesStore } from './pagesStore'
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
export { useHideBottomNavigationBar } from './useHideBottomNavigationBar'
export { useLeadOn } from './useLeadOn'
export { useIsInFront } from './useIsInFront'
export { useIsThere } from './useIsThere'
export { useLeaveForList, useLeaveScreen } from './useLeaveScreen'
export { useLeavePage } from './useLeavePage'
export { useReplaceScreen } from './useReplaceScreen'
export { useScreenParams } from './useScreenParams'
export { useSetParams } from './useSetParams'
export { useStackNavigation } from './useStackNavigation'
export { useStayOpen } from './useStayOpen'
