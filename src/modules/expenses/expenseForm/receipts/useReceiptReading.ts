import { comparer } from 'mobx'
import { useRef, useState } from 'react'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { ErrorLogger } from '@/core/logging'
import { ROUTES, useIsInFront, useReplaceScreen } from '@/core/navigation'
import { pause } from '@/core/network'
import { currentSession, getComplaintAbout, hasEndedSince, isPlatformAway } from '@/data/http'
import { type Expensable, type ExpensableAttributes, ExpensableTypes } from '@/data/stores/expenses'
import type { LocalAttachment } from '@/data/stores/files'
import { useToast } from '@/orlim/organisms/ToastProvider'
import type { TellFailure } from '@/orlim/organisms/useFailureToast'

import { useExpensablesAround } from '../../records/ExpensablesProvider'
import { refetchGroup } from '../../records/groupReload'
import { filledFields, type WorkingCopy } from '../../records/workingCopy'
import { signableForOrganization, type signingOrganization } from './signing'

/** Shorter, and nobody would see what happens. */
const SHORTEST_READING = 2000

/** Somebody has emptied an amount that the platform has, or written one that can't be read. */
const isAmountMissing = (expensable: Expensable) =>
  !expensable.isNew &&
  (['amount', 'vat_amount', 'reimbursable_amount'] as const).some(
    name => expensable.get(name) === null && expensable.hasChanges(name),
  )

interface ReceiptReading {
  workingCopy: WorkingCopy
  groupId: number | undefined
  /** Who signs receipts for this company. */
  organization: ReturnType<typeof signingOrganization>
  tellFailure: TellFailure
}

/**
 * Takes what somebody adds to the expense. The first receipt is read, and signed where a tax agency asks for that; those
 * that follow wait for the next save.
 */
export function useReceiptReading({ workingCopy, groupId, organization, tellFailure }: ReceiptReading) {
  const { t } = useTranslation()
  const showToast = useToast()
  const isInFront = useIsInFront()
  const replaceScreen = useReplaceScreen()
  const { expensable, sender } = workingCopy
  const { expensables, workingCopyStore } = useExpensablesAround(expensable.id)
  const isRunning = useRef(false)
  /** Until that has ended, there is no form to write into. */
  const [isReading, setIsReading] = useState(false)
  const [autofilled, setAutofilled] = useState<Partial<ExpensableAttributes>>({})

  /** The expense goes on without it; what it was for waits in the working copy. */
  const complain = (error: unknown) => {
    ErrorLogger.trackError(error)
    workingCopyStore.noteFailure(error)
    tellFailure(getComplaintAbout(error, 'group_id'))
  }

  const read = async (receipts: readonly LocalAttachment[], signer: typeof organization) => {
    const { isNew } = expensable
    const before = expensable.toJS()
    const session = currentSession()
    const isShownLongEnough = pause(SHORTEST_READING)
    // Whoever goes back takes what stands in the form for saved. But what others decide about changes by a press alone.
    const isToBeSaved = () => expensable.isDraft && workingCopy.isWritten && !isAmountMissing(expensable)
    const save = async () => {
      const group = workingCopy.findGroup(groupId)
      const isSaved = !isToBeSaved() || (await sender.saveDraft(expensables, group).catch(complain))
      if (groupId) void refetchGroup()
      return isSaved
    }
    if (signer) await sender.sign(receipts, signer, groupId).catch(complain)
    try {
      await sender.read(receipts, expensables, groupId)
    } catch (error) {
      // Where the form has gone, the receipt goes unread: there is no next save. A platform that is away may still read it.
      const isFormGone = !workingCopyStore.get(workingCopy.key) && !hasEndedSince(session)
      if (isFormGone && isToBeSaved() && !isPlatformAway(error)) return void (await save())
      if (isNew || !isInFront()) return complain(error)
      ErrorLogger.trackError(error)
      return showToast(t('screens.expenses.error.could_not_read_document'), 'error')
    }
    const filled = filledFields(before, expensable.toJS())
    const isSaved = await save()
    if (!isSaved && !isNew) return setAutofilled(filled) // this form stays, and shows what has come into it
    if (isNew) {
      const context = { context: 'personal', action: 'create' }
      log(logEvents.expenses.createNewExpenseOcr, expensable.amplitudeData(context))
    }
    await isShownLongEnough
    replaceScreen(ROUTES.expensableFormScreen, {
      expensableId: expensable.id,
      groupId,
      copy: workingCopy.key,
    })
  }

  const onAddAttachments = async (receipts: readonly LocalAttachment[], areScanned: boolean) => {
    const { files, filesToShow, signedDocument } = workingCopy
    const isTrip = expensable.type === ExpensableTypes.Mileage // no paper tells of it
    const isFirst = !signedDocument && (expensable.isNew || filesToShow.length === 0)
    if (isTrip || !isFirst || isRunning.current) return files.add(receipts)

    isRunning.current = true
    setIsReading(true)
    try {
      await read(receipts, signableForOrganization(organization, areScanned))
    } finally {
      isRunning.current = false
      setIsReading(false)
    }
  }
  return {
    isReading,
    onAddAttachments: (receipts: readonly LocalAttachment[], areScanned: boolean) =>
      void onAddAttachments(receipts, areScanned),
    /** A receipt has filled this field, and nobody has changed that since. For observers. */
    isAutofilled: (name: keyof ExpensableAttributes) =>
      name in autofilled && comparer.structural(autofilled[name], expensable.get(name)),
  }
}
