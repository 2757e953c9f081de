/*
 * Draws the headed lists of facts on a person's page, and the header with name and job title above
 * them. Section treats each direct child as one row and separates them, so several rows wrapped in
 * a fragment would count as a single one. Row stacks its texts in a column that takes the free
 * width, which pushes an optional end element to the edge.
 */
import { Children, type PropsWithChildren, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { Separator } from '@/orlim/atoms/Separator'
import { TextComponent, type TextComponentProps } from '@/orlim/atoms/TextComponent'
import { colors, dimensions } from '@/orlim/foundations/classicTheme'

/** Rows under a heading. Without any, the heading goes too. */
export function Section({ title, children }: PropsWithChildren<{ title: string }>) {
  // toArray flattens the arrays that map returns and drops null, undefined and booleans. Three
  // children of which one is false therefore make two rows with one separator, and an empty list
  // makes none.
  const rows = Children.toArray(children)
  if (rows.length === 0) return null
  return (
    <View>
      <View style={styles.band}>
        <TextComponent accessibilityRole="header" fontSize="12" fontWeight="bold" color="grey800" uppercase>
          {title}
        </TextComponent>
      </View>
      {rows.map((row, index) => (
        <View key={index}>
          {index > 0 && <Separator />}
          {row}
        </View>
      ))}
    </View>
  )
}

interface RowProps {
  /** Stands at the end: a button for what the row tells. */
  end?: ReactNode
}

/** One thing that is known of somebody. */
export const Row = ({ end, children }: PropsWithChildren<RowProps>) => (
  <View style={styles.row}>
    <View style={styles.texts}>{children}</View>
    {end}
  </View>
)

// Title and Content hang on the Row function itself, so importing Row brings both along.
Row.Title = function RowTitle({ children }: PropsWithChildren) {
  return <TextComponent color="grey800">{children}</TextComponent>
}

Row.Content = function RowContent(
  props: PropsWithChildren<Pick<TextComponentProps, 'onPress' | 'accessibilityRole'>>,
) {
  // The spread carries the children and stands last, so anything a caller passes wins over the
  // defaults before it. The link role also underlines the text.
  return <TextComponent selectable fontSize="16" underline={props.accessibilityRole === 'link'} {...props} />
}

interface HeaderProps {
  title: string
  /**
   * Left out when undefined or empty. The double negation below turns an empty string into false,
   * since React Native accepts no bare string directly inside a View.
   */
  subtitle?: string
}

export const Header = ({ title, subtitle }: HeaderProps) => (
  <View style={styles.header}>
    <TextComponent accessibilityRole="header" fontSize="24" fontWeight="semibold" textAlign="center">
      {title}
    </TextComponent>
    {!!subtitle && (
      <TextComponent fontSize="20" color="grey800" textAlign="center">
        {subtitle}
      </TextComponent>
    )}
  </View>
)

const styles = StyleSheet.create({
  band: {
    paddingHorizontal: dimensions.s16,
    paddingVertical: dimensions.s8,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.grey200,
    backgroundColor: colors.grey100,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: dimensions.s12,
    paddingHorizontal: dimensions.s16,
    paddingVertical: dimensions.s12,
  },
  texts: { flex: 1, gap: dimensions.s4 },
  header: { gap: dimensions.s4, paddingHorizontal: dimensions.s16, paddingBottom: dimensions.s24 },
})
