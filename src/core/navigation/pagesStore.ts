import type { useNavigationContainerRef } from 'expo-router'
import { StackActions } from 'expo-router/react-navigation'
import { makeAutoObservable } from 'mobx'

import { createSingleton } from '@/core/state'

type Container = Pick<ReturnType<typeof useNavigationContainerRef>, 'isReady' | 'getRootState' | 'dispatch'>

/** The pages with an address of their own. They lie in a navigation around the inner one, and so over all its screens. */
class PagesStore {
  /** Lies over the open page. */
  photo: string | undefined = undefined
  private container: Container | undefined

  constructor() {
    makeAutoObservable<this, 'container' | 'stack'>(this, {
      container: false,
      stack: false,
      areOpen: false,
      leave: false,
    })
  }

  /** To be told by whoever draws the pages. */
  setContainer(container: Container) {
    this.container = container
  }

  private get stack() {
    return this.container?.isReady() ? this.container.getRootState().routes[0]?.state : undefined
  }

  areOpen(): boolean {
    return Boolean(this.stack?.index)
  }

  /** Back to the first page, in which all other screens lie. */
  leave() {
    if (this.areOpen()) this.container?.dispatch({ ...StackActions.popToTop(), target: this.stack?.key })
  }

  setPhoto(photo: string | undefined) {
    this.photo = photo
  }
}

export const pagesStore = createSingleton(PagesStore)
