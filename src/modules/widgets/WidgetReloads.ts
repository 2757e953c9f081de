import { makeAutoObservable, runInAction } from 'mobx'

type Reload = () => Promise<unknown>

/** Lets everything on a screen of widgets load anew at once, as when somebody pulls it down. */
export class WidgetReloads {
  isReloading = false
  /** Widgets that are first rendered after a reload don't take yesterday's answers either. */
  hasReloaded = false
  private readonly reloads = new Set<Reload>()

  constructor() {
    makeAutoObservable<this, 'reloads'>(this, { reloads: false, add: false })
  }

  /** The result takes it out again. */
  add(reload: Reload): () => void {
    this.reloads.add(reload)
    return () => void this.reloads.delete(reload)
  }

  /** Ends when every widget has its answer or has failed: each of them deals with its own failure. */
  async reloadAll(): Promise<void> {
    if (this.isReloading) return
    this.isReloading = true
    this.hasReloaded = true
    await Promise.allSettled([...this.reloads].map(reload => reload()))
    runInAction(() => (this.isReloading = false))
  }
}
