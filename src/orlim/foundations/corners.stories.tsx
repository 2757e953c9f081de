/*
 * Draws one square for each corner radius, labelled with its name and size, straight from the
 * entries of cornerRadius.
 */
import { View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { ScrollViewContainer } from '@/orlim/catalogue/decorators'
import { StoryCollection } from '@/orlim/catalogue/story'

import { colors, cornerRadius, dimens, spacing } from './tokens'

/**
 * Story names must differ across the "Foundations" collections: ids such as "Foundations/Corners"
 * join both names, and Viewer opens the first match. With sides of 144, any radius from 72 up
 * shows a circle.
 */
export const foundations = new StoryCollection('Foundations', ScrollViewContainer).add('Corners', () => (
  <>
    {Object.entries(cornerRadius).map(([name, borderRadius]) => (
      <View
        key={name}
        style={{
          alignItems: 'center',
          justifyContent: 'center',
          width: 144,
          height: 144,
          marginTop: spacing.xs,
          backgroundColor: colors.primary,
          borderRadius,
        }}
      >
        <TextComponent fontWeight="medium" style={{ color: colors.onPrimary, fontSize: dimens['3xs'] }}>
          {`${name} (${borderRadius}px)`}
        </TextComponent>
      </View>
    ))}
  </>
))
