import { makeAutoObservable, observable } from 'mobx'

import { createSingleton } from '@/core/state'

import type { FileChange } from './sendTaskFiles'

/** The files on their way to tasks. They are known here, since people leave a screen while it still sends. */
class TaskUploads {
  private readonly running = observable.set<FileChange>([], { deep: false })

  constructor() {
    makeAutoObservable(this)
  }

  isRunning(taskId: number) {
    return [...this.running].some(change => change.taskId === taskId)
  }

  begin(upload: FileChange) {
    this.running.add(upload)
  }

  end(upload: FileChange) {
    this.running.delete(upload)
  }

  reset() {
    this.running.clear()
  }
}

export const taskUploads = createSingleton(TaskUploads, { emptiedAtLogout: true })
