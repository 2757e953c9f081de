/*
 * Draws the actions that `useCustomTabs` supplies as a bar which slides in and out at the bottom
 * edge. The bar stays mounted while hidden, so that it can be seen sliding away; meanwhile touches
 * and reading focus are kept off it.
 */
import { useEffect, useState } from 'react'
import { Animated, StyleSheet } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { useCustomTabs } from '@/core/navigation'
import { Touchable } from '@/orlim/atoms/Touchable'
import { spring } from '@/orlim/foundations/spring'
import { iconLabel } from '@/orlim/icons/iconLabel'
import { readingFocus } from '@/platform/readingFocus'

import { NavIcon, NavText, useTabBarStyle } from './tabLook'

/** The actions that a screen lays over its bottom edge, where tabs have their bar: those of a document, for instance. */
export function CustomBottomNavigator() {
  const { t } = useTranslation()
  const { visible, tabs } = useCustomTabs()
  const barStyle = useTabBarStyle()
  const hiddenBy = barStyle.height
  // Made once and kept across renders. It starts a full bar height down, so even a bar that is
  // visible from the start slides in.
  const [offset] = useState(() => new Animated.Value(hiddenBy))

  useEffect(() => {
    // With a height of 80, the bar moves to 0 when shown and to 80 when hidden. A changed height
    // runs this again, or a hidden bar that has grown would stick out.
    Animated.spring(offset, { ...spring, toValue: visible ? 0 : hiddenBy, bounciness: 0 }).start()
  }, [visible, hiddenBy, offset])

  // An action without `labelKey` is read out by its `i18nKey`, and without either by its icon's
  // label; visible text needs `i18nKey`.
  return (
    <Animated.View
      pointerEvents={visible ? 'auto' : 'none'}
      {...readingFocus.getLayerProps(!visible)}
      style={[barStyle, styles.bar, { transform: [{ translateY: offset }] }]}
    >
      {tabs.map(({ name, icon, i18nKey, labelKey = i18nKey, onPress }) => (
        <Touchable
          key={name}
          accessibilityLabel={labelKey ? t(labelKey) : iconLabel(icon)}
          style={styles.action}
          onPress={onPress}
        >
          <NavIcon name={icon} focused={false} />
          {i18nKey && <NavText content={t(i18nKey)} focused={false} />}
        </Touchable>
      ))}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', bottom: 0, left: 0, right: 0, justifyContent: 'space-evenly' },
  action: { alignItems: 'center', paddingHorizontal: 16, paddingVertical: 12 },
})
