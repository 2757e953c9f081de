/*
 * Runs the poll in a sheet, from its first step to the sending. `Poll` holds the current step and
 * writes into the response, and this component draws what belongs to that step. The footer button
 * on the last step and the closing of the sheet both lead to `submit`. The footer gets its poll,
 * sending state and callback through a context, while the list overlay is placed by the same hook
 * that supplies the scroll handlers.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Keyboard } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { useCurrentAccess } from '@/data/context'
import { colors } from '@/orlim/foundations/classicTheme'
import { Modal } from '@/orlim/organisms/SheetModal'
import { useToast } from '@/orlim/organisms/ToastProvider'

import { CategorySelection } from './CategorySelection'
import { Feedback } from './Feedback'
import { ListOverlay, useListOverlay } from './ListOverlay'
import { Footer, FooterContext } from './Footer'
import { Poll } from './Poll'
import { Rate } from './Rate'
import { NPSSurveyResponseModel } from './stores'
import { useNPSData } from './useNPSData'

const createResponse = () =>
  new NPSSurveyResponseModel({
    feedback: '',
    survey: 'nps-recurring',
    source: 'mobile',
    selected_categories: [],
  })

/** The poll about the product: stars, then what could be better, then a comment. However it is closed, it is sent once. */
export default observer(function NPSModal() {
  const { t } = useTranslation()
  const showToast = useToast()
  const attempt = useCurrentAccess({ cacheOnly: true })?.npsAttempt
  const { loading, hasFailed, retry, categories, submitNPS } = useNPSData()
  const [response] = useState(createResponse)
  // Built once around the same `response` that `submit` sends, so what the steps write is what
  // goes out. An `npsAttempt` that changes later does not reach this poll.
  const [poll] = useState(() => new Poll(response, attempt))
  const [isOpen, setIsOpen] = useState(true)
  const [isSending, setIsSending] = useState(false)
  const { step } = poll
  // Called on every step, as hooks must be, though its result is used for the category list alone.
  // The step name puts the offset back to 0 when the step changes.
  const list = useListOverlay(step.name)

  const submit = async () => {
    // Stands before the first `await`, so that a second call is turned away while the first is
    // still sending.
    if (!poll.finish()) return
    Keyboard.dismiss()
    setIsSending(true)
    try {
      await submitNPS(response.toJS())
      showToast(t('old_nps.thanks'), 'success')
    } catch {
      showToast(t('common.error'), 'error')
    } finally {
      // Reached after success and failure alike: the sheet closes either way, and only the toast
      // tells the two apart.
      setIsSending(false)
      setIsOpen(false)
    }
  }
  // Whoever closes the poll is done with it, and need not wait for the platform.
  const handleClose = () => {
    setIsOpen(false)
    // Not awaited, and it needs no catch here for a failed sending: `submit` handles that itself,
    // and its toast appears after the sheet has been told to close.
    void submit()
  }
  const handleBack = () => {
    // Asked before `goBack`, since afterwards the poll no longer stands on its last step.
    if (poll.isLastStep) Keyboard.dismiss()
    poll.goBack()
  }

  // Decides on the content, the scroll handlers and the overlay together. On other steps `false`
  // is spread into the props, which adds nothing.
  const isList = step.name === 'categorySelection'
  return (
    <FooterContext value={{ poll, isSending, onSubmit: submit }}>
      <Modal
        open={isOpen}
        isUninvited
        sheetBackgroundColor={colors.radical1000}
        textColor="white"
        enablePanDownToClose={false}
        snapPoints={step.snapPoints}
        hasBackArrow={!poll.isFirstStep}
        onGoBack={handleBack}
        onClose={handleClose}
        {...(isList && list.scrollProps)}
        Overlay={isList && <ListOverlay {...list.place} />}
        Footer={step.buttonKey && Footer}
      >
        {step.name === 'rate' && <Rate poll={poll} />}
        {isList && (
          <CategorySelection
            poll={poll}
            categories={categories}
            isLoading={loading}
            onRetry={hasFailed ? retry : undefined}
          />
        )}
        {step.name === 'feedback' && <Feedback poll={poll} />}
      </Modal>
    </FooterContext>
  )
})
