/*
 * Draws every base colour as a named swatch. The entries are read from baseColors when the story
 * is drawn, so a new colour shows up without a change here.
 */
import { View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { ScrollViewContainer } from '@/orlim/catalogue/decorators'
import { StoryCollection } from '@/orlim/catalogue/story'

import { baseColors, shadows } from './baseTheme'
import { colors, cornerRadius, dimens, spacing } from './tokens'

/**
 * add() returns the collection, which readStories recognises by its class. Its name, shared with
 * the corners' collection, puts both under one heading.
 */
export const foundations = new StoryCollection('Foundations', ScrollViewContainer).add(
  'Color Palette',
  () => (
    <>
      {Object.entries(baseColors).map(([name, color]) => (
        <View key={name} style={{ marginTop: spacing['2xl'] }}>
          <TextComponent fontWeight="medium" style={{ color: colors.primary, fontSize: dimens['3xs'] }}>
            {name}
          </TextComponent>
          <View
            style={{
              height: dimens.lg,
              marginTop: spacing.xs,
              borderRadius: cornerRadius.sm,
              backgroundColor: color,
              ...shadows.lg,
            }}
          />
        </View>
      ))}
    </>
  ),
)
