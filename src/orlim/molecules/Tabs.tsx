import { Fragment } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'

import { Separator } from '@/orlim/atoms/Separator'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'

export interface TabStyle {
  view?: StyleProp<ViewStyle>
  text?: StyleProp<TextStyle>
}

interface TabsProps {
  tabs: readonly string[]
  /** An index; any other number leaves every tab inactive. */
  activeTab: number
  onPressTab: (index: number) => void
  disabled?: boolean
  showSeparator?: boolean
  containerStyle?: StyleProp<ViewStyle>
  tabStyle?: TabStyle
  /** Laid over the active tab, after everything else. */
  activeTabStyle?: TabStyle
}

/** A row of equal tabs. The owner says which one is active. */
export const Tabs = ({
  tabs,
  activeTab,
  onPressTab,
  disabled = false,
  showSeparator = true,
  containerStyle,
  tabStyle,
  activeTabStyle,
}: TabsProps) => (
  <View accessibilityRole="tablist" style={[styles.row, containerStyle]}>
    {tabs.map((label, index) => {
      const isActive = index === activeTab
      return (
        // By its place: with a new number in its label, a tab would be built anew and lose focus and press.
        <Fragment key={index}>
          <Touchable
            fullOpacity
            accessibilityRole="tab"
            aria-selected={isActive}
            disabled={disabled}
            style={[styles.tab, tabStyle?.view, isActive && [styles.activeTab, activeTabStyle?.view]]}
            onPress={() => onPressTab(index)}
          >
            <TextComponent
              fontWeight="medium"
              color={isActive ? 'grey000' : 'grey800'}
              textAlign="center"
              style={[tabStyle?.text, isActive && activeTabStyle?.text]}
            >
              {label}
            </TextComponent>
          </Touchable>
          {showSeparator && index < tabs.length - 1 && <Separator vertical style={styles.separator} />}
        </Fragment>
      )
    })}
  </View>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    borderRadius: borderRadius.abs08,
    backgroundColor: colors.grey400,
  },
  tab: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: dimensions.s8,
    paddingHorizontal: dimensions.s4,
    borderWidth: 4,
    borderStyle: 'solid',
    borderColor: colors.grey400,
    borderRadius: borderRadius.abs08,
  },
  activeTab: { borderColor: colors.grey800, backgroundColor: colors.grey800 },
  separator: { alignSelf: 'center', height: 1 },
})
