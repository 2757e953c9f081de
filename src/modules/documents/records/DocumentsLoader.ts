import { makeAutoObservable, observable, runInAction } from 'mobx'

import { hasSucceeded } from '@/data/http'
import { can, type Verb, Verbs } from '@/data/rights'
import type { DocumentCollection, DocumentSpace, FolderCollection } from '@/data/stores/documents'
import { employeeStore, type LegalEntityCollection } from '@/data/stores/people'

import type { DocumentsRecord } from './DocumentsProvider'
import { getDocumentsBySpace, getFoldersBySpace, SPACES } from './spaces'

type Shelf = DocumentCollection | FolderCollection | LegalEntityCollection

/** Fills the shelves of one stack. What could not be had leaves the rest as it came. */
export class DocumentsLoader {
  /** The shelves load, and there is nothing to show meanwhile. */
  isFetching = false
  /** Set until the first load has ended, whatever came of it. */
  firstFetch = true
  /** Whether the shelves that were asked for have come, be it once. */
  private readonly hasCome = observable.map<Shelf, boolean>([], { deep: false })

  constructor(private readonly documents: DocumentsRecord) {
    makeAutoObservable<this, 'documents' | 'hasCome'>(this, { documents: false, hasCome: false })
  }

  /** An empty list would say that there is nothing in this space. */
  isMissing(space: DocumentSpace): boolean {
    const shelves = [getDocumentsBySpace(space, this.documents), getFoldersBySpace(space, this.documents)]
    return shelves.some(shelf => this.hasCome.get(shelf) === false)
  }

  /** Says whether everything has come. Without `awaitForNetwork`, the device's own copies will do for now. */
  async load(awaitForNetwork: boolean): Promise<boolean> {
    if (this.isFetching) return true
    this.isFetching = !awaitForNetwork
    const answers = await Promise.all(
      this.listRequests().map(async ([shelf, data]) => {
        const isThere = await shelf.fetch({ data, awaitForNetwork }).then(hasSucceeded, () => false)
        runInAction(() => {
          this.hasCome.set(shelf, isThere || this.hasCome.get(shelf) === true)
        })
        return isThere
      }),
    )
    runInAction(() => {
      if (!awaitForNetwork) this.isFetching = false
      this.firstFetch = false
    })
    return answers.every(Boolean)
  }

  private listRequests(): [Shelf, object][] {
    const { documents } = this
    const { current } = employeeStore()
    const ofEmployee = current && { employee_id: current.id }
    const isReader = (see: Verb) =>
      !!current?.hasRegularAccess && (can(Verbs.useCompanyDocuments, current) || can(see, current))

    const requests: [Shelf, object][] = [
      [documents.personalFolders, { space: SPACES.EMPLOYEE_MY_DOCUMENTS }],
      [documents.legalEntities, { ...ofEmployee }],
    ]
    if (ofEmployee) requests.push([documents.personalDocuments, ofEmployee])
    if (isReader(Verbs.seeInternalDocuments)) {
      const data = { space: SPACES.COMPANY_INTERNAL }
      requests.push([documents.companyInternalDocuments, data], [documents.companyInternalFolders, data])
    }
    if (isReader(Verbs.seePublicDocuments)) {
      const data = { space: SPACES.COMPANY_PUBLIC }
      requests.push([documents.companyPublicDocuments, data], [documents.companyPublicFolders, data])
    }
    return requests
  }
}
