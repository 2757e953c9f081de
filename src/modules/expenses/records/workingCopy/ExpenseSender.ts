import { makeObservable, observable, runInAction } from 'mobx'

import { getCurrentEmployeeId } from '@/data/context'
import { getComplaintAbout, LateArrival, mayHaveArrived, Refusal, saveOverLatest } from '@/data/http'
import {
  type ExpensableAttributes,
  type ExpensableCollection,
  expensableStore,
  storedFilesOf,
} from '@/data/stores/expenses'
import type { LocalAttachment } from '@/data/stores/files'

import { groupLists } from '../groupLists'
import { findByToken } from '../storedExpenses'
import { buildBody, findIdsToRemove } from './buildBody'
import { isAllStored } from './isAllStored'
import { loadStored } from './loadForm'
import { describeNew } from './reading'
import { findMissingExchange } from './reimbursement'
import { createFromDocument, handIn, save, signReceipts, updateFromDocument, type Request } from './requests'
import type { WorkingCopy } from './WorkingCopy'

type Attributes = Partial<ExpensableAttributes>

/** Whether a list shows an expense. The month has what people have spent or reported themselves, not what they approve. */
function belongsInto(expensables: ExpensableCollection, { id, employee_id, reporter_id }: Attributes) {
  const people = [employee_id, reporter_id].filter(Boolean)
  const isOwn = people.length === 0 || people.includes(getCurrentEmployeeId())
  return isOwn || expensables !== expensableStore() || expensables.get(id ?? 0) !== undefined
}

/** Hands the lists the attributes, and not the form's own record: they would show each keystroke. */
function tellLists(expensables: ExpensableCollection, latest: Attributes) {
  if (belongsInto(expensables, latest)) expensables.add(latest)
  groupLists().tell(latest) // its group may have been opened only since
}

/**
 * Brings to the platform what stands in the form, one thing at a time, and to the lists what the platform makes of it.
 *
 * Each press looks first what the platform has by now. Mostly the form then goes out as it stands. Only where an earlier
 * press, or another phone, has done it all already is nothing sent: a new expense was made by a request whose answer was
 * lost, or it has been handed in since the form was opened.
 */
export class ExpenseSender {
  isSending = false
  /** The group that it was last sent into. */
  groupId?: number
  /** What a new expense was sent as, each time that nobody has answered: any of these may have made it. */
  private unanswered: readonly Attributes[] = []
  /** The platform may have read these unheard. */
  private toBeRead: readonly LocalAttachment[] = []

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
  sign(receipts: readonly LocalAttachment[], organization: string, groupId?: number): Promise<boolean> {
    return this.alone(groupId, async () => {
      const document = await signReceipts({
        images: receipts.map(receipt => receipt.toUploadFormat()),
        signed_for_organization: organization,
        access_token: this.copy.accessToken,
      })
      runInAction(() => (this.copy.newlySigned = document))
    })
  }

  /**
   * Lets the platform read receipts: it makes a new expense of them, or fills what a stored one doesn't say yet. It
   * rejects when nothing came of that: then the receipts go with the next save.
   */
  read(receipts: readonly LocalAttachment[], expensables: ExpensableCollection, groupId?: number) {
    const { copy } = this
    const { expensable, files, accessToken } = copy
    if (!copy.newlySigned) files.add(receipts) // else the signed document stands for them

    const follow = async () => {
      const [wasNew, wasSent] = [expensable.isNew, files.isUnderway(receipts)]
      await this.look(expensables)
      // Without `wasSent`, an expense that turns up now was made by an earlier save, which had none of these receipts.
      return wasSent && (!files.isUnderway(receipts) || (wasNew && !expensable.isNew))
    }
    const send = async () => {
      const { id } = expensable
      this.toBeRead = [...this.toBeRead, ...receipts]
      const answer = id
        ? await this.send(updateFromDocument(id), { files_id_to_remove: findIdsToRemove(copy) }, receipts)
        : await this.send(
            createFromDocument,
            { ...describeNew(expensable), group_id: groupId, access_token: accessToken },
            receipts,
          )
      copy.fillGaps(answer)
      tellLists(expensables, answer)
    }
    return this.alone(groupId, () =>
      saveOverLatest({ follow, send, isAwaited: () => true, carriesFiles: true }),
    )
  }

  private save(request: Request, expensables: ExpensableCollection, groupId?: number) {
    const { copy } = this
    const { expensable, files } = copy
    const joined = groupId === expensable.get('group_id') ? undefined : groupId
    const isHandingIn = () => request === handIn && expensable.isDraft // else it was handed in already

    const follow = async () => {
      const wasNew = expensable.isNew
      const wasRateKnown = !findMissingExchange(copy)
      const latest = await this.look(expensables)
      if (wasRateKnown && findMissingExchange(copy)) throw new Refusal('The form has to ask for another rate')
      const mayBeDone = wasNew || copy.isHandedInSince
      return mayBeDone && !isHandingIn() && latest !== undefined && isAllStored(copy, latest, joined)
    }
    const send = async () => {
      const { touched } = expensable
      const touches = touched.peek()
      this.toBeRead = [] // from now on, the platform has them from a save, which reads nothing
      const answer = await this.send(isHandingIn() ? handIn : save, buildBody(copy, joined), files.added)
      touched.hear([...touches.keys()], touches)
      copy.follow(answer)
      tellLists(expensables, answer)
    }
    /** Whether this save does something that must not happen twice: if it is lost, the app never repeats it by itself. */
    const isAwaited = () => expensable.isNew || isHandingIn() || files.isUnderway(files.added)
    // It may stand in a second form, such as one that a link has opened: the later save takes over what the earlier brings.
    const carriesFiles = files.added.length > 0
    const record = expensable.isNew || carriesFiles ? undefined : expensable.url()
    return this.alone(groupId, () => saveOverLatest({ follow, send, isAwaited, record, carriesFiles }))
  }

  /** One thing at a time: false when something else is on its way. */
  private async alone(groupId: number | undefined, work: () => Promise<void>): Promise<boolean> {
    if (this.isSending) return false
    this.groupId = groupId
    runInAction(() => (this.isSending = true))
    try {
      await work()
      return true
    } finally {
      runInAction(() => (this.isSending = false))
    }
  }

  /**
   * Takes over what the platform has by now, but for what somebody has touched. If a receipt turns up that was read unheard,
   * this stands for the answer that was lost. Gives nothing while the platform has no such expense.
   */
  private async look(expensables: ExpensableCollection): Promise<Attributes | undefined> {
    const { copy, unanswered, toBeRead } = this
    const { expensable, accessToken, files } = copy
    const isSought = expensable.isNew && unanswered.length > 0
    const id = isSought ? (await findByToken(accessToken, unanswered))?.id : expensable.id
    if (id === undefined) return undefined
    const latest = await loadStored(id)
    if (!latest) throw new Refusal('The expense is gone')
    const arrived = files.follow(storedFilesOf(latest.attributes), expensable.isNew)
    if (toBeRead.some(receipt => arrived.includes(receipt))) copy.fillGaps(latest.attributes)
    else copy.follow(latest.attributes)
    if (!expensable.touched.has('budget_id')) copy.budget = latest.budget
    tellLists(expensables, latest.attributes)
    return latest.attributes
  }

  private async send(request: Request, body: Attributes, receipts: readonly LocalAttachment[]) {
    const { copy } = this
    const { expensable, files } = copy
    const uploads = receipts.map(receipt => receipt.toUploadFormat())
    try {
      const answer = await files.send(receipts, () => request({ ...body, files: uploads }))
      files.hear(receipts, storedFilesOf(answer))
      return answer
    } catch (failure) {
      const isRefused = !mayHaveArrived(failure)
      if (expensable.isNew && !isRefused) this.unanswered = [...this.unanswered, body]
      if (getComplaintAbout(failure, 'group_id')) copy.leaveGroup()
      throw isRefused && copy.isHandedInSince ? new LateArrival() : failure
    }
  }
}
