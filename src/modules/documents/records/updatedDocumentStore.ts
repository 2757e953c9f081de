import { makeAutoObservable } from 'mobx'

import { createSingleton } from '@/core/state'

/** Documents that have changed on a screen above the lists: their rows ask for them again when they are back in view. */
class UpdatedDocumentStore {
  updatedDocuments: number[] = []

  constructor() {
    makeAutoObservable(this)
  }

  addUpdatedDocument(id: number) {
    if (!this.updatedDocuments.includes(id)) this.updatedDocuments.push(id)
  }

  removeUpdatedDocument(id: number) {
    this.updatedDocuments = this.updatedDocuments.filter(updated => updated !== id)
  }
}

export const updatedDocumentStore = createSingleton(UpdatedDocumentStore)
