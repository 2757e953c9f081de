import { ScrollView, View } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'

import { colors, spacing } from '@/orlim/foundations/tokens'

import type { Decorator } from './story'

const noInsets = { top: 0, right: 0, bottom: 0, left: 0 }

/** Around every story: the catalogue keeps clear of notch and bars itself. */
export const withoutInsets: Decorator = drawStory => (
  <SafeAreaInsetsContext.Provider value={noInsets}>{drawStory()}</SafeAreaInsetsContext.Provider>
)

/** For stories of components: in the middle of a plain surface, a dark one with `isDark`. */
export const Container: Decorator = (drawStory, { args }) => (
  <View
    style={{
      flex: 1,
      justifyContent: 'center',
      alignItems: args.fullWidth ? undefined : 'center',
      paddingHorizontal: spacing.md,
      backgroundColor: args.isDark ? colors.inverseBackground : colors.background,
    }}
  >
    {drawStory()}
  </View>
)

/** For long showcases. */
export const ScrollViewContainer: Decorator = drawStory => (
  <ScrollView
    style={{ backgroundColor: colors.background }}
    contentContainerStyle={{ paddingHorizontal: spacing.md, paddingVertical: spacing['2xl'] }}
  >
    {drawStory()}
  </ScrollView>
)
