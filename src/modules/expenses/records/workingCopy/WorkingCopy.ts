import { getRandomBytes } from 'expo-crypto'
import { action, comparer, computed, makeObservable, observable, runInAction } from 'mobx'

import { Expensable, type ExpensableAttributes, type ExpensableCollection } from '@/data/stores/expenses'
import type { LocalAttachment, RemoteAttachment } from '@/data/stores/files'

import { buildTaxes } from '../form/taxes'
import { buildBody } from './buildBody'
import type { FormFacts } from './loadForm'
import { findSent, handIn, isRefusal, save, type Request } from './requests'
import { startUp } from './startUp'

type Attributes = Partial<ExpensableAttributes>

/** What a request about the expense has carried, as the form had it then. */
export interface Sent {
  attributes: Attributes
  files: readonly LocalAttachment[]
  filesIdToRemove: readonly number[]
}

const nothing: Sent = { attributes: {}, files: [], filesIdToRemove: [] }

const newToken = () => Array.from(getRandomBytes(32), byte => byte.toString(16)).join('')

/**
 * One expense while somebody works on it. Nobody else sees what they type, and no failure takes it from them; lists hold
 * only what the platform has answered. Components that read from it are observers.
 */
export class WorkingCopy {
  /** The same record for as long as the form is open, also after a new expense has been saved. */
  readonly expensable: Expensable
  /** Goes with every request about the expense, so that the platform knows what belongs together. */
  readonly accessToken: string

  /** Picked on the device; the next save sends them. */
  files: readonly LocalAttachment[] = []
  /** Those stored files that the next save takes away. */
  filesIdToRemove: readonly number[] = []
  /** Something is on its way to the platform. */
  isSending = false

  private isFresh = false
  private readonly changedByHand = new Set<string>()
  /** What was sent last, while nobody knows whether it has arrived. */
  private unanswered?: Sent

  constructor(
    attributes: Attributes,
    readonly facts: FormFacts,
  ) {
    this.expensable = new Expensable()
    this.accessToken = attributes.access_token || newToken()
    makeObservable(this, {
      files: observable.ref,
      filesIdToRemove: observable.ref,
      isSending: observable,
      filesToShow: computed,
      addFiles: action,
      removeFile: action,
      takeOver: action,
    })
    this.takeIn(attributes)
  }

  /** The receipts that the form lists: the stored ones that stay, then those to be sent. */
  get filesToShow(): readonly (LocalAttachment | RemoteAttachment)[] {
    const stored = this.expensable.files
    return [...stored.filter(({ id }) => !id || !this.filesIdToRemove.includes(id)), ...this.files]
  }

  /** Something would be lost with it. */
  get isUnsaved(): boolean {
    const { changedByHand, files, filesIdToRemove, isSending } = this
    return isSending || changedByHand.size + files.length + filesIdToRemove.length > 0
  }

  canEditExpensableField(identifier: string): boolean {
    return this.expensable.isEditable(identifier, this.facts.isEditAllowed)
  }

  /** Writes what the person has typed or chosen. What the form works out from it goes by `expensable.set`. */
  edit(attributes: Attributes): void {
    for (const name of Object.keys(attributes)) this.changedByHand.add(name)
    this.expensable.set(attributes)
  }

  addFiles(files: readonly LocalAttachment[]): void {
    this.files = [...this.files, ...files]
  }

  /** Two receipts may have one name: a picked one is known by where it lies, a stored one by its id. */
  removeFile(file: LocalAttachment | RemoteAttachment): void {
    if (!('id' in file)) {
      this.files = this.files.filter(({ resource }) => resource !== file.resource)
      return
    }
    if (!file.id) return
    this.filesIdToRemove = [...this.filesIdToRemove, file.id]
    const signedFile = this.expensable.signedDocument?.file
    if (signedFile && 'id' in signedFile && signedFile.id === file.id)
      this.edit({ signed_document: null, signed_document_id: null })
  }

  /** True once for each state that the platform has given: what a form does at first, it does only then. */
  takeFreshness(): boolean {
    const { isFresh } = this
    this.isFresh = false
    return isFresh
  }

  /**
   * Saves it as it is, finished or not. It rejects when the platform has not taken it: all that was typed and attached is
   * still there. False when something was on its way already.
   */
  saveDraft(expensables: ExpensableCollection, groupId?: number): Promise<boolean> {
    return this.send(save, expensables, groupId)
  }

  /** The same; and whoever decides about it is asked. */
  sendForApproval(expensables: ExpensableCollection, groupId?: number): Promise<boolean> {
    return this.send(handIn, expensables, groupId)
  }

  /**
   * Makes an answer that brought the record the saved state, here and in the list. What was changed by hand and not sent
   * stays as it is, unsaved.
   */
  takeOver(answer: Attributes, expensables: ExpensableCollection, sent = nothing): void {
    expensables.add(answer) // of a record, the list would show each keystroke
    this.files = this.files.filter(file => !sent.files.includes(file))
    this.filesIdToRemove = this.filesIdToRemove.filter(id => !sent.filesIdToRemove.includes(id))

    const present = new Map(Object.entries(this.expensable.toJS()))
    const carried = new Map(Object.entries(sent.attributes))
    for (const name of this.changedByHand)
      if (comparer.structural(present.get(name), carried.get(name))) this.changedByHand.delete(name)
    const unsaved = Object.fromEntries([...this.changedByHand].map(name => [name, present.get(name)]))
    this.takeIn(answer)
    this.expensable.set(unsaved)
  }

  /** The one way in for what the platform says. */
  private takeIn({ taxes, ...attributes }: Attributes) {
    this.expensable.receive({ ...attributes, ...(taxes && { taxes: buildTaxes(taxes) }) })
    startUp(this)
    this.isFresh = true
  }

  private async send(request: Request, expensables: ExpensableCollection, groupId?: number) {
    if (this.isSending) return false
    runInAction(() => (this.isSending = true))
    try {
      if (await this.hasArrivedBefore(request, expensables)) return true
      const { files, filesIdToRemove } = this
      const sent = { attributes: this.expensable.toJS(), files, filesIdToRemove }
      this.unanswered = sent
      const answer = await request(buildBody(this, groupId)).catch((error: unknown) => {
        if (isRefusal(error)) this.unanswered = undefined
        throw error
      })
      this.unanswered = undefined
      this.takeOver(answer, expensables, sent)
      return true
    } finally {
      runInAction(() => (this.isSending = false))
    }
  }

  /**
   * The last request may have arrived although its answer was lost. Sent again without a look, it would make the expense
   * or its receipts a second time.
   */
  private async hasArrivedBefore(request: Request, expensables: ExpensableCollection) {
    const sent = this.unanswered
    if (!sent) return false
    const found = await findSent(this, sent)
    this.unanswered = undefined
    if (!found) return false

    const isDone = request === handIn && !new Expensable(found).isDraft
    if (isDone || this.expensable.isNew) this.takeOver(found, expensables, sent)
    else this.takeOverFiles(found)
    return isDone
  }

  private takeOverFiles({ files = [] }: Attributes) {
    const known = new Set(this.expensable.files.map(({ id }) => id))
    const added = new Expensable({ files }).files.filter(({ id }) => !known.has(id)).map(({ name }) => name)
    runInAction(() => {
      this.expensable.receive({ files })
      this.files = this.files.filter(({ name }) => !added.includes(name))
    })
  }
}
