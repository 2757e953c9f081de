import { makeAutoObservable, observable, runInAction } from 'mobx'

type Reload = () => Promise<unknown>

/** What a screen of widgets lacks, and how to ask for it again. */
export class WidgetReloads {
  private readonly lost = observable.set<Reload>([], { deep: false })
  private isMending = false

  constructor() {
    makeAutoObservable<this, 'lost'>(this, { lost: false })
  }

  /** To be called for what is missing. The result takes it out again. */
  add(reload: Reload): () => void {
    this.lost.add(reload)
    return () => this.remove(reload)
  }

  private remove(reload: Reload) {
    this.lost.delete(reload)
  }

  /** Whether something is missing that isn't on its way. */
  get isIncomplete() {
    return this.lost.size > 0 && !this.isMending
  }

  /** Asks again for what is missing, and for nothing else. */
  async mend(): Promise<void> {
    this.isMending = true
    await Promise.allSettled([...this.lost].map(reload => reload()))
    runInAction(() => (this.isMending = false))
  }
}
