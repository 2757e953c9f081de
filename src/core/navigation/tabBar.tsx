import { useFocusEffect } from 'expo-router/react-navigation'
import { createContext, type PropsWithChildren, useCallback, useContext, useMemo, useState } from 'react'

import type { TranslationKey } from '@/core/i18n'

/** An action that a screen lays over its bottom edge. */
export interface CustomTab {
  name: string
  icon: string
  i18nKey?: TranslationKey
  /** For who can't see the icon, where it shows without a text. */
  labelKey?: TranslationKey
  onPress: () => void
}

interface CustomTabBar {
  visible: boolean
  tabs: readonly CustomTab[]
}

interface CustomTabs extends CustomTabBar {
  setVisible: (visible: boolean) => void
  setTabs: (tabs: readonly CustomTab[]) => void
  /** Hides and empties the bar, unless another screen has filled it since. */
  removeTabs: (tabs: readonly CustomTab[]) => void
}

const hidden: CustomTabBar = { visible: false, tabs: [] }

const CustomTabsContext = createContext<CustomTabs>({
  ...hidden,
  setVisible: () => {},
  setTabs: () => {},
  removeTabs: () => {},
})

export function CutomTabsProvider({ children }: PropsWithChildren) {
  const [bar, setBar] = useState(hidden)
  const [setters] = useState(() => ({
    setVisible: (visible: boolean) => setBar(shown => ({ ...shown, visible })),
    setTabs: (tabs: readonly CustomTab[]) => setBar(shown => ({ ...shown, tabs })),
    removeTabs: (tabs: readonly CustomTab[]) => setBar(shown => (shown.tabs === tabs ? hidden : shown)),
  }))
  const value = useMemo(() => ({ ...bar, ...setters }), [bar, setters])
  return <CustomTabsContext value={value}>{children}</CustomTabsContext>
}

export const useCustomTabs = () => useContext(CustomTabsContext)

/**
 * Lays a screen's actions over its bottom edge while it is in view. Where one such screen opens another, the upper one
 * has filled the bar before the lower one learns that it was left.
 */
export function useScreenTabs(tabs: readonly CustomTab[] | undefined) {
  const { setVisible, setTabs, removeTabs } = useCustomTabs()
  useFocusEffect(
    useCallback(() => {
      if (!tabs) return
      setTabs(tabs)
      setVisible(true)
      return () => removeTabs(tabs)
    }, [tabs, setTabs, setVisible, removeTabs]),
  )
}

interface TabBarLook {
  showTopBorder: boolean
  setShowTopBorder: (showTopBorder: boolean) => void
}

const TabBarContext = createContext<TabBarLook>({ showTopBorder: true, setShowTopBorder: () => {} })

export function TabBarProvider({ children }: PropsWithChildren) {
  const [showTopBorder, setShowTopBorder] = useState(true)
  const value = useMemo(() => ({ showTopBorder, setShowTopBorder }), [showTopBorder])
  return <TabBarContext value={value}>{children}</TabBarContext>
}

export const useTabBar = () => useContext(TabBarContext)
