/*
 * Adds a story that lists the spacing tokens in the order they are declared. A row shows a token's
 * name and value above two squares that stand exactly that gap apart, so a new token turns up here
 * without an edit.
 */
import { View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { ScrollViewContainer } from '@/orlim/catalogue/decorators'
import { StoryCollection } from '@/orlim/catalogue/story'

import { colors, dimens, spacing } from './tokens'

/**
 * One element serves both places in a row, since React elements are never changed.
 */
const square = <View style={{ width: 64, height: 64, backgroundColor: colors.primary }} />

export const foundations = new StoryCollection('Foundations', ScrollViewContainer).add('Spacing', () => (
  <>
    {Object.entries(spacing).map(([name, gap]) => (
      <View key={name} style={{ marginTop: spacing.lg }}>
        <TextComponent fontWeight="medium" style={{ color: colors.primary, fontSize: dimens['3xs'] }}>
          {`${name} (${gap}px)`}
        </TextComponent>
        <View style={{ flexDirection: 'row', marginTop: spacing.xs, gap }}>
          {square}
          {square}
        </View>
      </View>
    ))}
  </>
))
