/*
 * Draws a card with an optional title and one row for each item. `memo` skips the whole card while
 * its props are the same ones, so a `renderItem` written inline makes it draw with its parent.
 * Below that, each row calls `renderItem` inside an observer of its own.
 */
import { observer } from 'mobx-react-lite'
import { Fragment, memo, type ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'

import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'

import { Card } from './Card'
import { Separator } from './Separator'
import { TextComponent } from './TextComponent'

interface ListCardProps<Item> {
  /**
   * Hand over a new array when the list changes: the card compares by reference and doesn't
   * observe. Rows are keyed by position, so state inside a row stays with its place when items
   * move.
   */
  items?: readonly Item[] | null
  renderItem: (entry: { item: Item }) => ReactNode
  header?: string
  contentStyle?: StyleProp<ViewStyle>
  separatorStyle?: StyleProp<ViewStyle>
}

/** Draws itself anew when the data of its own item changes, and leaves the others alone. */
export const ObservingItem = observer(function ObservingItem({ draw }: { draw: () => ReactNode }) {
  // MobX tracks what is read while an observer renders, so `draw` has to be called here and not in
  // `PlainListCard`.
  return <>{draw()}</>
})

const Header = ({ title }: { title: string }) => (
  <View
    style={{
      paddingHorizontal: dimensions.s16,
      paddingVertical: dimensions.s8,
      borderTopLeftRadius: borderRadius.abs08,
      borderTopRightRadius: borderRadius.abs08,
      borderBottomWidth: 1,
      borderColor: colors.grey200,
      backgroundColor: colors.grey100,
    }}
  >
    <TextComponent accessibilityRole="header" fontSize="12" fontWeight="bold" color="grey800" uppercase>
      {title}
    </TextComponent>
  </View>
)

function PlainListCard<Item>({
  items,
  renderItem,
  header,
  contentStyle,
  separatorStyle,
}: ListCardProps<Item>) {
  if (!items?.length) return null
  return (
    <Card style={contentStyle}>
      {!!header && <Header title={header} />}
      {items.map((item, index) => (
        <Fragment key={index}>
          {index > 0 && <Separator style={separatorStyle} />}
          <ObservingItem draw={() => renderItem({ item })} />
        </Fragment>
      ))}
    </Card>
  )
}

/** A card that lists things, with a line between them. Nothing to list, nothing to see. */
export const ListCard = memo(PlainListCard) as typeof PlainListCard
