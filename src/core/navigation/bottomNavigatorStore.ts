import { makeAutoObservable, observable } from 'mobx'
import type { ComponentType } from 'react'

import type { TranslationKey } from '@/core/i18n'
import { createSingleton } from '@/core/state'
import type { GlyphName } from '@/orlim/icons/IconFont'

import type { ScreenName } from './screenParams'

export interface TabItem {
  id: string
  /** The tab's root: as a rule the stack of its feature. */
  component: ComponentType
  /** The name of its route in the tab navigator. */
  name: ScreenName
  icon: GlyphName
  i18nKey: TranslationKey
  /** Shown where the label has no text in the person's own language. */
  i18nKeyFallback?: TranslationKey
  /** Lower comes first. */
  weight: number
  /** Without one the tab always shows. */
  renderIf?: () => boolean
}

const BAR_SIZE = 4
const MORE = 'more'

/** Which tabs there are, which of them the person sees, and where they are. The shell brings the list. */
class BottomNavigatorStore {
  allTabs: TabItem[] = []
  // "= undefined" counts: a field without a value is dropped by the compiler, and nobody could observe it.
  moreItem: TabItem | undefined = undefined
  currentTab: TabItem | undefined = undefined
  state: 'initial' | 'loading' | 'loaded' = 'initial'

  constructor() {
    makeAutoObservable(this, {
      allTabs: observable.ref,
      moreItem: observable.ref,
      currentTab: observable.ref,
    })
  }

  /** The inbox has a screen of its own, which the header opens. */
  get tabs(): TabItem[] {
    return this.allTabs
      .filter(({ renderIf }) => renderIf?.() ?? true)
      .sort((one, other) => one.weight - other.weight)
      .filter(({ id }) => id !== 'inbox')
  }

  get bottomTabs(): TabItem[] {
    const first = this.tabs.slice(0, BAR_SIZE)
    return first.length === BAR_SIZE && this.moreItem ? [...first, this.moreItem] : first
  }

  get moreTabs(): TabItem[] {
    return this.tabs.slice(BAR_SIZE)
  }

  get moreTabsLength(): number {
    return this.moreTabs.length
  }

  /** How many cells a row of the More sheet holds: three, where four would leave one alone in the last row. */
  get moreTabsPerRow(): number {
    return this.moreTabsLength % 4 === 1 ? 3 : 4
  }

  get moreTabsRows(): number {
    return Math.ceil(this.moreTabsLength / this.moreTabsPerRow)
  }

  get firstTab(): TabItem | undefined {
    return this.tabs[0]
  }

  get currentTabName(): string | undefined {
    return this.currentTab?.name
  }

  get isLoading(): boolean {
    return this.state === 'loading'
  }

  get isMoreTabOption(): boolean {
    return this.moreTabs.some(({ id }) => id === this.currentTab?.id)
  }

  isMoreItem({ id }: TabItem): boolean {
    return id === MORE
  }

  /** Only a tab with a rule can be told to be visible; before the rules are known, none is. */
  isTabVisible(id: string): boolean {
    return this.tabs.some(tab => tab.id === id && tab.renderIf)
  }

  setTabs(tabs: TabItem[]) {
    this.allTabs = tabs
  }

  setMoreItem(moreItem: TabItem) {
    this.moreItem = moreItem
  }

  setState(state: BottomNavigatorStore['state']) {
    this.state = state
  }

  setCurrentTab(tab: TabItem | undefined) {
    this.currentTab = tab
  }

  clearCurrentTab() {
    this.currentTab = undefined
  }
}

export const bottomNavigatorStore = createSingleton(BottomNavigatorStore)
