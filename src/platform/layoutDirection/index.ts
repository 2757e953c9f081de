import { I18nManager } from 'react-native'

/** The app is drawn from left to right in every language. */
export function keepLeftToRight(): void {
  I18nManager.allowRTL(false)
  I18nManager.forceRTL(false)
  I18nManager.swapLeftAndRightInRTL(false)
}
