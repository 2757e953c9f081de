import { hasNativeDriver } from '@/platform/nativeDriver'

/**
 * For what can be pressed once it has sprung up. Until the spring rests, a phone takes presses where the view was before.
 * So it rests as soon as people see no movement any more, and not a second later.
 */
export const spring = {
  useNativeDriver: hasNativeDriver,
  restDisplacementThreshold: 1,
  restSpeedThreshold: 10,
}
