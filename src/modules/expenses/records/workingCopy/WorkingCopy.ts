import { getRandomBytes } from 'expo-crypto'
import { action, computed, makeObservable, observable } from 'mobx'

import {
  Expensable,
  type ExpensableAttributes,
  ExpensableTypes,
  type SignedDocument,
  type SignedDocumentAttributes,
  storedFilesOf,
} from '@/data/stores/expenses'
import type { LocalAttachment, RemoteAttachment } from '@/data/stores/files'

import { FileChanges } from '../FileChanges'
import { buildTaxes, mergeTaxes } from '../form/taxes'
import { findIdsToRemove } from './buildBody'
import { completeForm, findCurrencyPaidBack } from './completeForm'
import { ExpenseSender } from './ExpenseSender'
import type { BudgetOption, FormFacts } from './loadForm'
import { findDiffering, findKept, READABLE } from './reading'
import { basisOf, workOutReimbursement, type Quote } from './reimbursement'

type Attributes = Partial<ExpensableAttributes>

type Name = keyof ExpensableAttributes

/** The number is null for a text that nobody could read. */
interface TypedNumber {
  text: string
  number: number | null
}

/** Fields that mean nothing without each other: whoever changes one has seen the others, so they count as touched, too. */
const BESIDE: Partial<Record<Name, readonly Name[]>> = {
  amount: ['currency'],
  currency: ['amount'],
  category: ['subcategory'],
  subcategory: ['category'],
  payment: ['payment_method', 'reimbursable_currency'],
  payment_method: ['payment', 'reimbursable_currency'], // which comes with a new owner, too, whoever has paid
}

const idOfFile = (document: SignedDocument | undefined) => {
  const file = document?.file
  return file && 'id' in file ? file.id : undefined
}

const newToken = () => Array.from(getRandomBytes(32), byte => byte.toString(16)).join('')

let count = 0

/**
 * What somebody writes about one expense. Nobody else sees it before the platform has it, and no failure takes it from them.
 * What they have touched is theirs; everything else is what the platform has now, completed by what the form works out from
 * both. Components that read from it are observers.
 */
export class WorkingCopy {
  /** Names this copy to the screens that its form opens, such as the preview of a receipt: a new expense has no id yet. */
  readonly key = `expense ${++count}`
  /** The same record for as long as the form is open, also after a new expense has been saved. */
  readonly expensable = new Expensable()
  private readonly wasDraft: boolean
  /** Goes with every request about the expense, so that the platform knows what belongs together. */
  readonly accessToken: string
  /** Its receipts, as far as they are still to be added or to go. */
  readonly files = new FileChanges()
  readonly sender = new ExpenseSender(this)
  /** What stands in the form's fields for numbers, as far as somebody has typed it, by the fields' names. */
  readonly typedNumbers = observable.map<string, TypedNumber>({}, { deep: false })

  /** Made of the expense's receipts just now. The next save puts it in their place. */
  newlySigned?: Partial<SignedDocumentAttributes> = undefined
  /** Its group was sent or deleted meanwhile, or somebody has taken it out of there: no save puts it into that one again. */
  hasLeftGroup = false
  /** What it is charged to, by name: on another day, it may be on nobody's list. */
  budget?: BudgetOption = undefined
  /** The latest rate that was asked for. */
  quote?: Quote = undefined

  constructor(
    attributes: Attributes,
    readonly facts: FormFacts,
  ) {
    this.accessToken = attributes.access_token || newToken()
    this.budget = facts.budget
    makeObservable<this, 'signed'>(this, {
      newlySigned: observable.ref,
      hasLeftGroup: observable,
      quote: observable.ref,
      signed: computed,
      filesToShow: computed,
      isWritten: computed,
      edit: action,
      removeFile: action,
      takeQuote: action,
      follow: action,
      fillGaps: action,
      leaveGroup: action,
    })
    this.follow(attributes)
    this.wasDraft = this.expensable.isDraft
  }

  private get signed(): Expensable | undefined {
    return this.newlySigned && new Expensable({ signed_document: this.newlySigned })
  }

  get signedDocument(): SignedDocument | undefined {
    const document = (this.signed ?? this.expensable).signedDocument
    return this.files.removedIds.includes(idOfFile(document) ?? -1) ? undefined : document
  }

  /** The receipts that the form lists: the stored ones that stay, then those to be sent. */
  get filesToShow(): readonly (LocalAttachment | RemoteAttachment)[] {
    const { added, removedIds } = this.files
    const stored = this.expensable.files.filter(({ id }) => !id || !removedIds.includes(id))
    return [...(this.signed?.files ?? []), ...stored, ...added]
  }

  /** Something would be lost with the form. */
  get isWritten(): boolean {
    const { expensable, files, newlySigned } = this
    const areFilesChanged = files.added.length > 0 || findIdsToRemove(this).length > 0
    return expensable.hasChanges() || areFilesChanged || newlySigned !== undefined
  }

  /** By somebody else, or by a request of ours, whether its answer was lost or came after the form had been left. */
  get isHandedInSince(): boolean {
    return this.wasDraft && !this.expensable.isDraft
  }

  /**
   * Whether it may be changed although it is no draft any more. What was allowed for a draft ends once it is handed in, but
   * for what is still unsaved.
   */
  get isEditAllowed(): boolean {
    return this.isHandedInSince ? this.isWritten : this.facts.isEditAllowed
  }

  canEditExpensableField(identifier: string): boolean {
    return this.expensable.isEditable(identifier, this.isEditAllowed)
  }

  /** Writes what the person has typed or chosen, and works out again what is paid back. */
  edit(attributes: Attributes): void {
    const { expensable } = this
    const names = Object.keys(attributes) as Name[]
    const isTrip = expensable.type === ExpensableTypes.Mileage // its amount follows from the distance
    this.keepingReimbursement(() => {
      expensable.set(attributes)
      const beside = isTrip ? [] : names.flatMap(name => BESIDE[name] ?? []).filter(this.isSeen)
      expensable.touched.add([...names, ...beside])
    })
    expensable.fill(workOutReimbursement(this))
  }

  chooseBudget(budget: BudgetOption | undefined): void {
    this.budget = budget
    this.edit({ budget_id: budget?.value ?? null })
  }

  takeQuote(quote: Quote): void {
    this.quote = quote
    this.expensable.fill(workOutReimbursement(this))
  }

  removeFile(file: LocalAttachment | RemoteAttachment): void {
    if (file.isLocal) this.files.takeBack(file as LocalAttachment)
    else if (this.newlySigned && file.id === idOfFile(this.signedDocument))
      this.newlySigned = undefined // its pictures go anyway
    else if (file.id) this.files.remove(file.id)
  }

  /** Takes over what the platform has by now, but for what somebody has touched. */
  follow({ taxes, ...latest }: Attributes): void {
    const { expensable } = this
    const isFoundAnew = expensable.isNew // nobody else knows of it yet
    if (expensable.committedAttributes.group_id && latest.group_id === null) this.hasLeftGroup = true
    const isPricedElsewhere = !!latest.amount && !expensable.touched.has('amount')
    if (isPricedElsewhere && expensable.type === ExpensableTypes.Expense)
      expensable.touched.remove(['currency']) // chosen here before there was an amount: theirs has its own
    this.keepingReimbursement(() =>
      expensable.follow({
        exchange_rate: null, // one that isn't named was another amount's
        reimbursable_amount: null,
        ...latest,
        ...(taxes !== undefined && { taxes: buildTaxes(taxes ?? []) }),
        ...findCurrencyPaidBack(this, latest),
      }),
    )
    if (latest.files) this.files.follow(storedFilesOf(latest), isFoundAnew)
    if (latest.signed_document?.id === this.newlySigned?.id) this.newlySigned = undefined
    completeForm(this)
  }

  /**
   * Takes over what the platform has read off a receipt, where nobody has written anything else. It has stored what it read,
   * so whatever stands here instead has to be saved once more.
   */
  fillGaps(answer: Attributes): void {
    const { expensable } = this
    const taxes = expensable.get('taxes') ?? []
    const wereNoneStored = !expensable.committedAttributes.taxes?.length
    if (wereNoneStored) expensable.touched.remove(['taxes']) // people have only deleted taxes of their own
    const kept = findKept(expensable, answer)
    expensable.touched.remove(READABLE.filter(name => !kept.includes(name)))
    expensable.touched.add(findDiffering(expensable, kept, answer))
    this.follow(answer)
    const read = expensable.committedAttributes.taxes ?? []
    if (wereNoneStored && taxes.length > 0) this.edit({ taxes: mergeTaxes(taxes, read) })
  }

  /** The group that it is in by now: others may have moved it. A new one begins in that from which its form was opened. */
  findGroup(openedFrom: number | undefined): number | undefined {
    return this.expensable.get('group_id') || (this.hasLeftGroup ? undefined : openedFrom)
  }

  /** Or each save would fail for the same reason. */
  leaveGroup(): void {
    this.hasLeftGroup = true
    this.expensable.fill({ group_id: null })
  }

  /** Whoever chooses a currency while there is no amount has not touched the amount by that. */
  private readonly isSeen = (name: Name) => name !== 'amount' || typeof this.expensable.get(name) === 'number'

  /** Runs a change. An amount to be paid back that was written by hand is given up if what it follows from has changed. */
  private keepingReimbursement(change: () => void) {
    const basis = basisOf(this.expensable.toJS())
    change()
    if (basisOf(this.expensable.toJS()) !== basis) this.expensable.touched.remove(['reimbursable_amount'])
  }
}
