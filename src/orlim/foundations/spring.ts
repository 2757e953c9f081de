import { hasNativeDriver } from '@/platform/nativeDriver'

/**
 * For what is pressed once it has sprung up. A phone looks for presses where a view was before it moved until the spring
 * rests: that is when people see it rest, and not a second later.
 */
export const spring = {
  useNativeDriver: hasNativeDriver,
  restDisplacementThreshold: 1,
  restSpeedThreshold: 10,
}
