import { getRandomBytes } from 'expo-crypto'
import { action, comparer, computed, makeObservable, observable, runInAction } from 'mobx'

import { getCurrentEmployeeId } from '@/data/context'
import {
  currentSession,
  getComplaintAbout,
  LateArrival,
  mayHaveArrived,
  Refusal,
  requireSession,
} from '@/data/http'
import {
  Expensable,
  type ExpensableAttributes,
  type ExpensableCollection,
  expensableStore,
  ExpensableTypes,
  type SignedDocument,
  type SignedDocumentAttributes,
} from '@/data/stores/expenses'
import type { LocalAttachment, RemoteAttachment } from '@/data/stores/files'

import { buildTaxes, mergeTaxes } from '../form/taxes'
import { buildBody } from './buildBody'
import { type BudgetOption, type FormFacts, loadStored } from './loadForm'
import { describeNew, findKept, pick, READABLE } from './reading'
import { findArrivedFiles, findSent, hasArrived } from './lostAnswer'
import { basisOf, findMissingExchange, workOutReimbursement, type Quote } from './reimbursement'
import { createFromDocument, handIn, save, signReceipts, updateFromDocument, type Request } from './requests'
import { keepOffered, startUp } from './startUp'

type Attributes = Partial<ExpensableAttributes>

/** What a request about the expense has carried, as the form had it then. */
export interface Sent {
  attributes: Attributes
  files: readonly LocalAttachment[]
  filesIdToRemove: readonly number[]
  newlySigned?: Partial<SignedDocumentAttributes>
  /** It has asked what the receipts say. */
  isReading?: boolean
}

/** A request that may have arrived. */
export interface Lost {
  request: Request
  body: Attributes
  sent: Sent
  /** The fields that somebody had written by then. */
  written: readonly string[]
}

const isSame = comparer.structural

/** One says nothing without the other: whoever writes one of them has both before their eyes. */
const MONEY = ['amount', 'currency'] as const

const nothing: Sent = { attributes: {}, files: [], filesIdToRemove: [] }

const newToken = () => Array.from(getRandomBytes(32), byte => byte.toString(16)).join('')

/** Who approves a colleague's expense has it in no month of their own; what they report for others they have. */
function belongsInto(expensables: ExpensableCollection, { id, employee_id, reporter_id }: Attributes) {
  const people = [employee_id, reporter_id].filter(Boolean)
  const isOwn = people.length === 0 || people.includes(getCurrentEmployeeId())
  return isOwn || expensables !== expensableStore() || expensables.get(id ?? 0) !== undefined
}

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
  /** Made of the expense's receipts just now. The next save puts it in their place. */
  newlySigned?: Partial<SignedDocumentAttributes> = undefined
  /** Something is on its way to the platform. */
  isSending = false
  /** A receipt is being read: until that has ended, there is no form to write into. */
  isReading = false
  /** The group that it was written in takes nothing any more: it was sent or deleted meanwhile. */
  closedGroup?: number | null = undefined
  /** What it is charged to, by name: on another day, it may be on nobody's list. */
  budget?: BudgetOption = undefined
  /** The latest rate that was asked for. */
  quote?: Quote = undefined

  private isFresh = false
  private readonly changedByHand = new Set<string>()
  /** What was sent last, while nobody knows whether it has arrived. */
  private lost?: Lost
  /** The session of the last press: what follows from it is nothing for the next person. */
  private pressedIn = 0

  constructor(
    attributes: Attributes,
    readonly facts: FormFacts,
  ) {
    this.expensable = new Expensable()
    this.accessToken = attributes.access_token || newToken()
    makeObservable<this, 'shown'>(this, {
      files: observable.ref,
      filesIdToRemove: observable.ref,
      newlySigned: observable.ref,
      isSending: observable,
      isReading: observable,
      closedGroup: observable,
      quote: observable.ref,
      shown: computed,
      filesToShow: computed,
      addFiles: action,
      removeFile: action,
      takeOver: action,
      edit: action,
      takeQuote: action,
    })
    this.budget = facts.budget
    this.takeIn(attributes)
  }

  /** The expense with the receipts that it will have after the next save. */
  private get shown(): Expensable {
    return this.newlySigned ? new Expensable({ signed_document: this.newlySigned }) : this.expensable
  }

  get signedDocument(): SignedDocument | undefined {
    return this.shown.signedDocument
  }

  /** The receipts that the form lists: the stored ones that stay, then those to be sent. */
  get filesToShow(): readonly (LocalAttachment | RemoteAttachment)[] {
    const stored = this.shown.files
    return [...stored.filter(({ id }) => !id || !this.filesIdToRemove.includes(id)), ...this.files]
  }

  /** Something would be lost with it. */
  get isUnsaved(): boolean {
    return this.isSending || this.isReading || this.isEdited
  }

  /** The platform has something else, or may have. */
  private get isEdited(): boolean {
    const { changedByHand, files, filesIdToRemove, newlySigned } = this
    return newlySigned !== undefined || changedByHand.size + files.length + filesIdToRemove.length > 0
  }

  canEditExpensableField(identifier: string): boolean {
    return this.expensable.isEditable(identifier, this.facts.isEditAllowed)
  }

  /** Somebody knows better what is paid back, and nothing has changed since that it depends on. */
  get isReimbursementTyped(): boolean {
    return this.isWritten('reimbursable_amount')
  }

  /** Somebody has written or chosen it since the platform had its say. */
  isWritten(name: keyof ExpensableAttributes): boolean {
    return this.changedByHand.has(name)
  }

  /** Writes what the person has typed or chosen, and works out again what is paid back. */
  edit(attributes: Attributes): void {
    const basis = basisOf(this.expensable.toJS())
    for (const name of Object.keys(attributes)) this.changedByHand.add(name)
    const isTrip = this.expensable.type === ExpensableTypes.Mileage // its amount follows from the distance
    if (!isTrip && MONEY.some(name => name in attributes))
      for (const name of MONEY) this.changedByHand.add(name)
    this.expensable.set(attributes)
    if (basisOf(this.expensable.toJS()) !== basis) this.changedByHand.delete('reimbursable_amount')
    this.expensable.set(workOutReimbursement(this))
  }

  chooseBudget(budget: BudgetOption | undefined): void {
    this.budget = budget
    this.edit({ budget_id: budget?.value ?? null })
  }

  takeQuote(quote: Quote): void {
    this.quote = quote
    this.expensable.set(workOutReimbursement(this))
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
    const signedFile = this.signedDocument?.file
    const isSigned = signedFile !== undefined && 'id' in signedFile && signedFile.id === file.id
    const isNewlySigned = isSigned && this.newlySigned !== undefined
    const removed = isNewlySigned ? this.expensable.fileIds : [file.id]
    this.filesIdToRemove = [...this.filesIdToRemove, ...removed]
    if (isNewlySigned) this.newlySigned = undefined
    else if (isSigned) this.edit({ signed_document: null, signed_document_id: null })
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

  /** Has receipts signed for a tax agency. Until the next save, only this form knows of the document. */
  async sign(receipts: readonly LocalAttachment[], organization: string): Promise<void> {
    const document = await signReceipts({
      images: receipts.map(receipt => receipt.toUploadFormat()),
      signed_for_organization: organization,
      access_token: this.accessToken,
    })
    runInAction(() => (this.newlySigned = document))
  }

  /** Learns what has become of a request whose answer was lost. Sends nothing. */
  async settle(expensables: ExpensableCollection): Promise<void> {
    await this.alone(async () => void (await this.takeOverLost(expensables)))
  }

  /**
   * Lets the platform read receipts: it makes a new expense of them, or fills what a stored one doesn't say yet. It
   * rejects when nothing came of that: then the receipts go with the next save.
   */
  read(receipts: readonly LocalAttachment[], expensables: ExpensableCollection, groupId?: number) {
    if (!this.newlySigned) this.addFiles(receipts)
    return this.alone(async () => {
      const wasNew = this.expensable.isNew
      await this.takeOverLost(expensables)
      const { id } = this.expensable
      if (wasNew && id) return // an earlier reading has made it, whose answer was lost
      await this.takeOverLatest(expensables)

      const isNew = id === undefined
      const taxes = this.expensable.get('taxes') ?? []
      const attributes = isNew ? describeNew(this.expensable) : { id }
      const { filesIdToRemove, accessToken } = this
      await this.exchange(
        isNew ? createFromDocument : updateFromDocument(id),
        {
          ...(isNew
            ? { ...attributes, group_id: groupId, access_token: accessToken }
            : { files_id_to_remove: filesIdToRemove }),
          files: receipts.map(receipt => receipt.toUploadFormat()),
        },
        { attributes, files: receipts, filesIdToRemove: isNew ? [] : filesIdToRemove, isReading: true },
        expensables,
      )
      if (taxes.length === 0) return
      const found = this.expensable.committedAttributes.taxes ?? []
      this.edit({ taxes: mergeTaxes(taxes, found) })
    })
  }

  /**
   * Makes an answer that brought the record the saved state, here and in the list. What was changed by hand and not sent
   * stays as it is, unsaved. What was read off a receipt only fills gaps.
   */
  takeOver(answer: Attributes, expensables: ExpensableCollection, sent = nothing): void {
    if (belongsInto(expensables, answer)) expensables.add(answer) // of a record, the list would show each keystroke
    this.files = this.files.filter(file => !sent.files.includes(file))
    this.filesIdToRemove = this.filesIdToRemove.filter(id => !sent.filesIdToRemove.includes(id))
    if (this.newlySigned === sent.newlySigned) this.newlySigned = undefined

    const own = this.expensable.toJS()
    const present = new Map(Object.entries(own))
    const carried = new Map(Object.entries(sent.attributes))
    for (const name of this.changedByHand)
      if (isSame(present.get(name), carried.get(name))) this.changedByHand.delete(name)
    const kept = sent.isReading ? findKept(this.expensable, this.changedByHand, answer) : this.changedByHand
    const keptValues = pick(own, kept)
    if (sent.isReading) {
      for (const name of READABLE) if (!kept.has(name)) this.changedByHand.delete(name)
      // The platform has stored what it read: what stands in its place here is still to be saved.
      const read = Object.entries(pick(answer, kept)).filter(
        ([name, value]) => !isSame(present.get(name), value),
      )
      for (const [name] of read) this.changedByHand.add(name)
    }
    this.takeIn(answer)
    if (basisOf({ ...this.expensable.toJS(), ...keptValues }) !== basisOf(own))
      this.changedByHand.delete('reimbursable_amount')
    this.expensable.set(keptValues)
    this.expensable.set({ ...keepOffered(this), ...workOutReimbursement(this) })
  }

  /**
   * A save carries the whole expense. Others work on it, too: what they have changed since it was opened would be undone.
   */
  private async takeOverLatest(expensables: ExpensableCollection): Promise<void> {
    const { id } = this.expensable
    if (id === undefined) return
    const latest = await loadStored(id)
    if (!latest) throw new Refusal('The expense is gone')
    const wasRateKnown = !findMissingExchange(this)
    if (!this.isWritten('budget_id')) this.budget = latest.budget
    this.takeOver(latest.attributes, expensables)
    if (wasRateKnown && findMissingExchange(this)) throw new Refusal('The form has to ask for another rate')
  }

  /** The one way in for what the platform says. */
  private takeIn({ taxes, exchange_rate = null, reimbursable_amount = null, ...attributes }: Attributes) {
    const reimbursement = { exchange_rate, reimbursable_amount } // one that isn't named was another amount's
    this.expensable.receive({ ...attributes, ...reimbursement, ...(taxes && { taxes: buildTaxes(taxes) }) })
    startUp(this)
    this.isFresh = true
  }

  private send(request: Request, expensables: ExpensableCollection, groupId?: number) {
    return this.alone(async () => {
      const joined = groupId === this.expensable.get('group_id') ? undefined : groupId
      const wasHandedIn = await this.takeOverLost(expensables)
      await this.takeOverLatest(expensables)
      const isHandedIn = wasHandedIn || (request === handIn && !this.expensable.isDraft)
      const isWhereWanted = !joined || this.expensable.get('group_id') === joined
      if (isHandedIn && isWhereWanted && !this.isEdited) return
      const { files, filesIdToRemove, newlySigned } = this
      const sent = { attributes: this.expensable.toJS(), files, filesIdToRemove, newlySigned }
      const body = buildBody(this, joined)
      if (!wasHandedIn) return this.exchange(isHandedIn ? save : request, body, sent, expensables)
      await this.exchange(save, body, sent, expensables).catch((failure: unknown) => {
        throw mayHaveArrived(failure) ? failure : new LateArrival() // not everybody may change it by then
      })
    })
  }

  /** One thing at a time: false when something else is on its way. */
  private async alone(work: () => Promise<void>): Promise<boolean> {
    if (this.isSending) return false
    this.pressedIn = currentSession()
    runInAction(() => (this.isSending = true))
    try {
      await work()
      return true
    } finally {
      runInAction(() => (this.isSending = false))
    }
  }

  private async exchange(request: Request, body: Attributes, sent: Sent, expensables: ExpensableCollection) {
    requireSession(this.pressedIn)
    const lost = { request, body, sent, written: ['group_id', ...this.changedByHand] }
    this.lost = lost
    const answer = await request(body).catch(async (failure: unknown) => {
      requireSession(this.pressedIn)
      if (!mayHaveArrived(failure)) this.lost = undefined
      if (getComplaintAbout(failure, 'group_id')) this.leaveGroup(body.group_id)
      const found = this.lost && (await findSent(this, sent).catch(() => undefined))
      if (found && hasArrived(this, lost, found)) return found
      throw failure
    })
    this.lost = undefined
    this.takeOver(answer, expensables, sent)
  }

  /** Or each save would fail for the same reason. */
  private leaveGroup(groupId: Attributes['group_id']) {
    runInAction(() => {
      this.closedGroup = groupId
      this.expensable.set({ group_id: null })
    })
  }

  /**
   * The last request may have arrived although its answer was lost. Sent again without a look, it would make the expense
   * or its receipts a second time. Tells whether the expense has been handed in.
   */
  private async takeOverLost(expensables: ExpensableCollection): Promise<boolean> {
    const { lost } = this
    const found = lost && (await findSent(this, lost.sent))
    if (!found) return false

    const files = findArrivedFiles(this, lost.sent, found)
    const isSaved = hasArrived(this, lost, found)
    if (isSaved) this.lost = undefined // else it may still arrive: the next press looks again
    this.takeOver(found, expensables, isSaved ? lost.sent : { ...nothing, files })
    return !this.expensable.isDraft
  }
}
