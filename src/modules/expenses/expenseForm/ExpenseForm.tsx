/*
 * Joins the parts of the expense form: the working copy holds what is edited, the hooks around it
 * save, send, remove, evaluate and read receipts, and the context passes their results to the
 * fields. The main button saves directly or opens a sheet with further steps, but only once the
 * numbers on the screen can be read. Sending asks for more, namely that nothing is missing. While
 * a receipt is read, an animation takes the place of the fields, and button and actions are gone.
 */
import { observer } from 'mobx-react-lite'
import { type RefObject, useEffect, useRef, useState } from 'react'
import type { View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { ROUTES, useHandedBack, useStayOpen } from '@/core/navigation'
import { ExpensableTypes } from '@/data/stores/expenses'
import { MissingParts } from '@/orlim/molecules/MissingParts'
import { ActionsBottomSheet, type SheetAction } from '@/orlim/organisms/ActionsBottomSheet'
import type { BottomSheetHandle } from '@/orlim/organisms/BottomSheet'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { useFailureToast } from '@/orlim/organisms/useFailureToast'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { isMandatory, Resources } from '../records/form/customization'
import type { WorkingCopy } from '../records/workingCopy'
import { FormContent } from './content/FormContent'
import { useData } from './data/useData'
import { Trip } from './mileage/Trip'
import { useJoining } from './useJoining'
import { ExpenseFormContext } from './formContext'
import { getPolicyLook } from './policies/looks'
import { SpendingPolicySummary } from './policies/SpendingPolicySummary'
import { useSpendingPolicies } from './policies/useSpendingPolicies'
import { ReadingAnimation } from './receipts/ReadingAnimation'
import { signingOrganization } from './receipts/signing'
import { useReceiptReading } from './receipts/useReceiptReading'
import { useRemoval } from './useRemoval'
import { useReimbursement } from './useReimbursement'
import { useSubmission } from './useSubmission'
import { validateExpensable, validateNumbers } from './validateExpensable'

/** Whoever writes down an expense has the receipt in their hand: the form begins with asking for it. */
function useFirstReceipt(workingCopy: WorkingCopy) {
  const documents = useRef<{ open: () => void }>(null)
  useEffect(() => {
    const { expensable, facts, filesToShow, signedDocument } = workingCopy
    if (expensable.type !== ExpensableTypes.Expense) return // a trip has none
    // A new expense asks for its receipt whatever the settings say. A stored one does so only as a
    // draft whose files are mandatory and that has neither a file to show nor a signed document.
    const isReceiptMissing =
      expensable.isDraft &&
      isMandatory('files', Resources.expense, facts.customizationFields) &&
      filesToShow.length === 0 &&
      !signedDocument
    if (expensable.isNew || isReceiptMissing) documents.current?.open()
  }, [workingCopy])
  return documents
}

interface ExpenseFormProps {
  workingCopy: WorkingCopy
  /** The group that a new expense is made in. */
  groupId?: number
}

/** An expense, new or stored, with all that may still be done with it. */
export const ExpenseForm = observer(function ExpenseForm({
  workingCopy,
  groupId: openedFrom,
}: ExpenseFormProps) {
  const { t } = useTranslation()
  const showToast = useToast()
  const { expensable } = workingCopy
  const groupId = workingCopy.findGroup(openedFrom)
  const data = useData(workingCopy)
  const reimbursement = useReimbursement(workingCopy)
  // Made once and kept through all renders, so that the fields and the check of `isMeasuring`
  // below share one trip.
  const [trip] = useState(() => new Trip(workingCopy))
  const tellFailure = useFailureToast() // a save brings the receipt, too, that has failed before it
  const submission = useSubmission(workingCopy, groupId, tellFailure)
  useHandedBack(ROUTES.expensableFormScreen, 'addedToGroup', submission.addToGroup)
  const joining = useJoining(workingCopy, data.expensableGroupsEnabled)
  // The rest of the answer goes to `MissingParts` as one more question beside those of `data`.
  const { spendingPolicy, ...evaluation } = useSpendingPolicies(workingCopy)
  const [showPoliciesModal, setShowPoliciesModal] = useState(false)
  // A trip has no receipt to sign, so it has no signer, whatever the organization is.
  const signer = expensable.type === ExpensableTypes.Expense ? signingOrganization(data) : null
  const { isReading, ...reading } = useReceiptReading({
    workingCopy,
    groupId,
    organization: signer,
    tellFailure,
  })
  const { actions, removalSheet } = useRemoval(submission, expensable, data.expensableGroupsEnabled)
  const documents = useFirstReceipt(workingCopy)
  const submitSheet = useRef<BottomSheetHandle>(null)
  // Kept from the first render: a save may end `isNew`, and the title would otherwise change while
  // the form is open.
  const [isForNew] = useState(expensable.isNew)
  // One map for the life of the form, shared through the context. Changing it renders nothing,
  // which is enough here because `whenReadable` looks into it only when the button is pressed.
  const [places] = useState(() => new Map<string, RefObject<View | null>>())
  /** From the first time on that somebody has wanted to send it, the form says what is missing. */
  const [isChecked, setIsChecked] = useState(false)
  /** How often something that is wrong has kept somebody from going on. */
  const [attempts, setAttempts] = useState(0)

  const unreadable = validateNumbers(workingCopy)
  // Unreadable numbers are told from the start, missing parts only after a first try to send. The
  // numbers are spread last, so for a field with both messages the one about the unreadable number
  // wins.
  const errorMessages = { ...(isChecked && validateExpensable(workingCopy, data)), ...unreadable }
  const isOpen = expensable.isDraft || workingCopy.isEditAllowed
  // Counts every unreadable number, even one whose field is not on the screen, whereas
  // `whenReadable` leaves those out.
  useStayOpen(isReading || workingCopy.isWritten || Object.keys(unreadable).length > 0)

  const refuse = (reason: string) => {
    // A count and not a flag, so that a second refusal for the same reason still reaches
    // `FormContent` as a change.
    setAttempts(attempts + 1)
    showToast(reason, 'error')
  }
  /** Goes on only if every number on the screen can be read: others would be saved as if nothing had been written. */
  const whenReadable = (goOn: () => void) => () => {
    // Only names in `places` count, as nobody could correct a field that isn't shown. With two
    // unreadable numbers of which only the second is in `places`, the reason is the text of the
    // second.
    const [reason] = Object.entries(unreadable).flatMap(([name, text]) => (places.has(name) ? text : []))
    if (reason) refuse(reason)
    else goOn()
  }
  const handleSend = () => {
    setIsChecked(true)
    // Validates again instead of reading `errorMessages`: `setIsChecked` takes effect with the
    // next render, so on the first try those hold no missing fields yet.
    const isComplete = Object.keys(validateExpensable(workingCopy, data)).length === 0
    if (isComplete) submission.submitExpensableForApproval()
    else refuse(t('screens.expenses.error.missing_fields'))
  }
  const sending: SheetAction = {
    icon: 'check-circle-line',
    label: t('common.send_for_approval'),
    onPress: handleSend,
  }
  // Neither this nor `sending` checks the numbers itself. The sheet opens through `whenReadable`,
  // and where the main button saves directly, it wraps this handler in the same check.
  const saving: SheetAction = {
    icon: 'save',
    label: t('screens.expenses.cta_title'),
    onPress: submission.submitDraftExpensable,
  }
  const policyLook = getPolicyLook(spendingPolicy?.status)
  // Without a look for the policy's status there is nothing to explain, and the sheet begins with
  // sending or saving.
  const explaining: SheetAction[] = policyLook
    ? [
        {
          icon: policyLook.icon,
          color: policyLook.color,
          onlyIconColor: true,
          backgroundColor: policyLook.backgroundColor,
          label: t(policyLook.text),
          onPress: () => setShowPoliciesModal(true),
        },
      ]
    : []
  const closePoliciesModal = () => setShowPoliciesModal(false)
  // What is in a group is sent with it.
  const cta =
    groupId || workingCopy.hasLeftGroup
      ? ({ ctaTitle: saving.label, ctaIcon: 'save', onPressCTA: whenReadable(saving.onPress) } as const)
      : ({
          ctaTitle: t('screens.expenses.cta_next'),
          ctaIcon: 'arrow-right',
          ctaIconPosition: 'right',
          onPressCTA: whenReadable(() => submitSheet.current?.open()),
        } as const)

  // For a draft outside a group, the sheet offers the policy if there is one, then sending, saving
  // and joining. An expense that is no draft but may still be edited gets the same without
  // sending. The button is there for both, and waits while the exchange rate loads or the trip is
  // measured.
  return (
    <ScreenProvider
      {...cta}
      title={t(isForNew ? 'screens.expenses.add_expense' : 'screens.expenses.expense_details')}
      showCTA={isOpen && !isReading}
      ctaEnabled={!reimbursement.isRateLoading && !trip.isMeasuring} // the amount to be paid back is not known yet
      actions={submission.isSubmitting || isReading ? [] : actions}
    >
      <Screen loading={submission.isSubmitting && !isReading}>
        <ExpenseFormContext
          value={{
            ...data,
            ...reimbursement,
            ...reading,
            workingCopy,
            trip,
            errorMessages,
            isInGroup: !!groupId,
            signer,
            spendingPolicy,
            places,
          }}
        >
          <MissingParts questions={[...data.questions, evaluation]} />
          {isReading ? <ReadingAnimation /> : <FormContent documents={documents} attempts={attempts} />}
        </ExpenseFormContext>
      </Screen>
      <ActionsBottomSheet
        ref={submitSheet}
        actions={[...explaining, ...(expensable.isDraft ? [sending] : []), saving, ...joining]}
      />
      <SpendingPolicySummary
        spendingPolicyEvaluation={spendingPolicy}
        amountSpent={expensable.get('amount')}
        currencySpent={expensable.get('currency')}
        visible={showPoliciesModal}
        cta={t('common.close')}
        close={closePoliciesModal}
        onPress={closePoliciesModal}
      />
      {removalSheet}
    </ScreenProvider>
  )
})
