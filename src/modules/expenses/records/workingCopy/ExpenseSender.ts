import { makeObservable, observable, runInAction } from 'mobx'

import { getCurrentEmployeeId } from '@/data/context'
import { getComplaintAbout, LateArrival, mayHaveArrived, Refusal } from '@/data/http'
import { saveOverLatest } from '@/data/rest'
import {
  Expensable,
  type ExpensableAttributes,
  type ExpensableCollection,
  expensableStore,
  storedFilesOf,
} from '@/data/stores/expenses'
import type { LocalAttachment } from '@/data/stores/files'

import { findByToken } from '../storedExpenses'
import { buildBody, findIdsToRemove } from './buildBody'
import { loadStored } from './loadForm'
import { describeNew } from './reading'
import { findMissingExchange } from './reimbursement'
import { createFromDocument, handIn, save, signReceipts, updateFromDocument, type Request } from './requests'
import type { Sent, WorkingCopy } from './WorkingCopy'

type Attributes = Partial<ExpensableAttributes>

/**
 * What the platform does only once: it makes the expense, hands it in or reads a receipt into it. A look shows whether it has
 * happened, and then it counts as heard: people may no longer change it.
 */
interface Unheard {
  /** What has arrived for certain once it has happened. */
  sent: Sent
  bodies: readonly Attributes[]
}

/** Of two requests, either may have made the expense: what only one of them has carried is still to be saved. */
const findCommon = (first: Sent, second: Sent): Sent => ({
  names: first.names.filter(name => second.names.includes(name)),
  touches: first.touches,
  files: first.files.filter(file => second.files.includes(file)),
  removedIds: first.removedIds,
  newlySigned: first.newlySigned === second.newlySigned ? first.newlySigned : undefined,
  isReading: first.isReading || second.isReading,
})

/** Who approves a colleague's expense has it in no month of their own; what they report for others they have. */
function belongsInto(expensables: ExpensableCollection, { id, employee_id, reporter_id }: Attributes) {
  const people = [employee_id, reporter_id].filter(Boolean)
  const isOwn = people.length === 0 || people.includes(getCurrentEmployeeId())
  return isOwn || expensables !== expensableStore() || expensables.get(id ?? 0) !== undefined
}

/** Brings to the platform what somebody has written, one thing at a time, and to the lists what the platform makes of it. */
export class ExpenseSender {
  isSending = false
  private unheard?: Unheard
  /** It was handed in unheard: not everybody may change it by now. */
  private wasHandedInUnheard = false

  constructor(private readonly copy: WorkingCopy) {
    makeObservable(this, { isSending: observable })
  }

  /**
   * Saves it as it is, finished or not. It rejects when the platform has not taken it: all that was typed and attached is
   * still there. False when something was on its way already.
   */
  saveDraft(expensables: ExpensableCollection, groupId?: number): Promise<boolean> {
    return this.save(save, expensables, groupId)
  }

  /** The same; and whoever decides about it is asked. */
  sendForApproval(expensables: ExpensableCollection, groupId?: number): Promise<boolean> {
    return this.save(handIn, expensables, groupId)
  }

  /** Has receipts signed for a tax agency. Until the next save, only this form knows of the document. */
  async sign(receipts: readonly LocalAttachment[], organization: string): Promise<void> {
    const document = await signReceipts({
      images: receipts.map(receipt => receipt.toUploadFormat()),
      signed_for_organization: organization,
      access_token: this.copy.accessToken,
    })
    runInAction(() => (this.copy.newlySigned = document))
  }

  /**
   * Lets the platform read receipts: it makes a new expense of them, or fills what a stored one doesn't say yet. It
   * rejects when nothing came of that: then the receipts go with the next save.
   */
  read(receipts: readonly LocalAttachment[], expensables: ExpensableCollection, groupId?: number) {
    const { copy } = this
    const wasNew = copy.expensable.isNew
    let isSent = false
    if (!copy.newlySigned) copy.files.add(receipts) // else the signed document stands for them
    const send = () => {
      isSent = true
      const { id } = copy.expensable
      const place = { group_id: groupId, access_token: copy.accessToken }
      const body = id
        ? { files_id_to_remove: findIdsToRemove(copy) }
        : { ...describeNew(copy.expensable), ...place }
      return this.exchange(id ? updateFromDocument(id) : createFromDocument, body, expensables, receipts)
    }
    return this.alone(() =>
      saveOverLatest({
        // Where an earlier reading has made the expense unheard, these receipts go with the next save.
        follow: async () => (await this.follow(expensables)) && (isSent || wasNew),
        send,
        isAwaited: () => true,
      }),
    )
  }

  private save(request: Request, expensables: ExpensableCollection, groupId?: number) {
    const { copy } = this
    const { expensable, files } = copy
    const wasRateKnown = !findMissingExchange(copy)
    const joined = groupId === expensable.get('group_id') ? undefined : groupId

    const follow = async () => {
      const isHeard = await this.follow(expensables)
      if (wasRateKnown && findMissingExchange(copy)) throw new Refusal('The form has to ask for another rate')
      const isDone = request === handIn ? !expensable.isDraft : isHeard
      return isDone && !copy.isEdited && (!joined || expensable.get('group_id') === joined)
    }
    const send = () =>
      this.exchange(expensable.isDraft ? request : save, buildBody(copy, joined), expensables).catch(
        (failure: unknown) => {
          throw this.wasHandedInUnheard && !mayHaveArrived(failure) ? new LateArrival() : failure
        },
      )
    const isAwaited = () => this.unheard !== undefined || files.isUnderway(files.added)
    return this.alone(() => saveOverLatest({ follow, send, isAwaited }))
  }

  /** One thing at a time: false when something else is on its way. */
  private async alone(work: () => Promise<void>): Promise<boolean> {
    if (this.isSending) return false
    runInAction(() => (this.isSending = true))
    try {
      await work()
      return true
    } finally {
      runInAction(() => (this.isSending = false))
    }
  }

  /** Others work on the expense, too. True if what it looks like by now tells of something that was sent unheard. */
  private async follow(expensables: ExpensableCollection): Promise<boolean> {
    const { copy, unheard } = this
    const { expensable } = copy
    const id = expensable.id ?? (unheard && (await findByToken(copy.accessToken, unheard.bodies))?.id)
    if (id === undefined) return false
    const latest = await loadStored(id)
    if (!latest) throw new Refusal('The expense is gone')

    const isHeard = unheard !== undefined && this.hasHappened(unheard.sent, latest.attributes)
    if (isHeard) {
      this.unheard = undefined
      this.wasHandedInUnheard = expensable.isDraft && !new Expensable(latest.attributes).isDraft
    }
    this.takeOver(latest.attributes, expensables, isHeard ? unheard.sent : undefined)
    if (!expensable.touched.has('budget_id')) copy.budget = latest.budget
    return isHeard
  }

  private hasHappened({ isReading, files }: Sent, latest: Attributes) {
    if (this.copy.expensable.isNew) return true // it was made by this
    return isReading
      ? this.copy.files.areAmong(storedFilesOf(latest), files)
      : !new Expensable(latest).isDraft
  }

  private async exchange(
    request: Request,
    body: Attributes,
    expensables: ExpensableCollection,
    receipts?: readonly LocalAttachment[],
  ) {
    const { copy, unheard } = this
    const { expensable, files, newlySigned } = copy
    const isReading = receipts !== undefined
    const sent: Sent = {
      names: Object.keys(isReading ? body : expensable.toJS()),
      touches: expensable.touched.peek(),
      files: receipts ?? files.added,
      removedIds: files.removedIds,
      newlySigned: isReading ? undefined : newlySigned,
      isReading,
    }
    if (isReading || request === handIn || expensable.isNew) {
      const before = unheard?.sent ?? sent
      this.unheard = {
        sent: expensable.isNew ? findCommon(before, sent) : before,
        bodies: [...(unheard?.bodies ?? []), body],
      }
    }

    const uploads = sent.files.map(file => file.toUploadFormat())
    const send = () => request({ ...body, files: uploads })
    const answer = await files.send(sent.files, send).catch((failure: unknown) => {
      if (!mayHaveArrived(failure)) this.unheard = unheard
      if (getComplaintAbout(failure, 'group_id')) copy.leaveGroup(body.group_id)
      throw failure
    })
    this.unheard = undefined
    this.takeOver(answer, expensables, sent)
  }

  private takeOver(latest: Attributes, expensables: ExpensableCollection, heard?: Sent) {
    this.copy.follow(latest, heard)
    if (belongsInto(expensables, latest)) expensables.add(latest) // of a record, the list would show each keystroke
  }
}
