import { makeAutoObservable, observable, runInAction } from 'mobx'

type Reload = () => Promise<unknown>

/** Lets everything on a screen of widgets load anew at once, as when somebody pulls it down. */
export class WidgetReloads {
  isReloading = false
  private readonly reloads = new Set<Reload>()
  /** Those of them that would bring what is missing. */
  private readonly lost = observable.set<Reload>([], { deep: false })
  private isMending = false

  constructor() {
    makeAutoObservable<this, 'reloads' | 'lost'>(this, { reloads: false, lost: false })
  }

  /** The result takes it out again. */
  add(reload: Reload, isLost: boolean): () => void {
    this.reloads.add(reload)
    if (isLost) this.lost.add(reload)
    return () => this.remove(reload)
  }

  private remove(reload: Reload) {
    this.reloads.delete(reload)
    this.lost.delete(reload)
  }

  /** Whether something is missing that isn't on its way. */
  get isIncomplete() {
    return this.lost.size > 0 && !this.isMending && !this.isReloading
  }

  /** Asks again for what is missing, and for nothing else. */
  async mend(): Promise<void> {
    this.isMending = true
    await Promise.allSettled([...this.lost].map(reload => reload()))
    runInAction(() => (this.isMending = false))
  }

  /** Ends when every widget has its answer or has failed: each of them deals with its own failure. */
  async reloadAll(): Promise<void> {
    if (this.isReloading) return
    this.isReloading = true
    await Promise.allSettled([...this.reloads].map(reload => reload()))
    runInAction(() => (this.isReloading = false))
  }
}
