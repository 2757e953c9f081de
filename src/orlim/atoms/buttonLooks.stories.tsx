/*
 * Shows the button variants in the catalogue, one row each, on a light and on a dark surface. A
 * row holds the button with an icon, disabled and loading, then one with only an icon. `isDark`
 * switches the ground and the buttons together, since their colours are made for each other.
 */
import { View } from 'react-native'

import { Container } from '@/orlim/catalogue/decorators'
import { StoryCollection } from '@/orlim/catalogue/story'
import { type ButtonVariant, buttonColors } from '@/orlim/foundations/buttonColors'
import { colors, spacing } from '@/orlim/foundations/tokens'

import { Button, type ButtonProps } from './Button'

/**
 * Read from the colour table, so a new variant gets its row here without further work.
 */
const variants = Object.keys(buttonColors) as ButtonVariant[]
const looks: Partial<ButtonProps>[] = [{ icon: 'check' }, { enabled: false }, { loading: true }]

const Looks = ({ isDark = false }: { isDark?: boolean }) => (
  <View
    style={{
      gap: spacing.md,
      padding: spacing.md,
      backgroundColor: isDark ? colors.inverseBackground : colors.surface,
    }}
  >
    {variants.map(variant => (
      <View key={variant} style={{ flexDirection: 'row', gap: spacing.xs }}>
        {looks.map((look, index) => (
          <Button
            key={index}
            {...look}
            size="400"
            isDark={isDark}
            variant={variant}
            title="Save"
            onPress={() => {}}
          />
        ))}
        <Button isDark={isDark} size="400" variant={variant} icon="plus" onPress={() => {}} />
      </View>
    ))}
  </View>
)

export const buttonLooks = new StoryCollection('Button Looks', Container)
  .add('On a light surface', () => <Looks />)
  .add('On a dark surface', () => <Looks isDark />)
