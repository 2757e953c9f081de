import { createContext, type PropsWithChildren, useContext, useMemo, useState } from 'react'

import type { TranslationKey } from '@/core/i18n'

/** An action that a screen lays over the tab bar. */
export interface CustomTab {
  name: string
  icon: string
  i18nKey?: TranslationKey
  onPress: () => void
}

interface CustomTabs {
  visible: boolean
  setVisible: (visible: boolean) => void
  tabs: readonly CustomTab[]
  setTabs: (tabs: readonly CustomTab[]) => void
}

const CustomTabsContext = createContext<CustomTabs>({
  visible: false,
  setVisible: () => {},
  tabs: [],
  setTabs: () => {},
})

export function CutomTabsProvider({ children }: PropsWithChildren) {
  const [visible, setVisible] = useState(false)
  const [tabs, setTabs] = useState<readonly CustomTab[]>([])
  const value = useMemo(() => ({ visible, setVisible, tabs, setTabs }), [visible, tabs])
  return <CustomTabsContext value={value}>{children}</CustomTabsContext>
}

export const useCustomTabs = () => useContext(CustomTabsContext)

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
