import { makeAutoObservable, observable, runInAction } from 'mobx'

interface ListedFile {
  id?: number
  filename?: string | null
}

interface Upload {
  /** The record, or the folder, where people look for the files. */
  place: number | string | undefined
  names: readonly string[]
  /** What is there already, where another file may have the same name. */
  known?: readonly ListedFile[]
}

/** Files on their way to the platform. They are known here, since people leave a screen while it still sends. */
export class Uploads {
  private readonly running = observable.set<Upload>([], { deep: false })

  constructor() {
    makeAutoObservable(this)
  }

  /** Their names, without those that are on the place's list: a file may stand there before its answer has come. */
  to(place: Upload['place'], list: readonly ListedFile[]): string[] {
    return [...this.running].flatMap(({ names, known = [], ...upload }) => {
      const arrived = list.filter(({ id }) => !known.some(file => file.id === id))
      return upload.place === place ? names.filter(name => !arrived.some(file => file.filename === name)) : []
    })
  }

  isRunning(place: Upload['place']) {
    return this.to(place, []).length > 0
  }

  /** They count as on their way until `send` has ended. */
  async track<Result>(upload: Upload, send: () => Promise<Result>): Promise<Result> {
    this.running.add(upload)
    try {
      return await send()
    } finally {
      runInAction(() => this.running.delete(upload))
    }
  }

  /** They may still arrive, but the next person on the phone hears nothing of them. */
  reset() {
    this.running.clear()
  }
}
