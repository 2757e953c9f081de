import { observer } from 'mobx-react-lite'
import { lazy, useEffect, useRef } from 'react'

import { log, logEvents } from '@/core/analytics'
import { feedbackDialogStore } from '@/core/navigation'
import { BottomSheetComponent, type BottomSheetHandle } from '@/orlim/organisms/BottomSheet'

import type { Feedback } from './FeedbackForm'

/** Forms are heavy, and few people ever open this one. */
const FeedbackForm = lazy(() => import('./FeedbackForm'))

const nothing: Feedback = { title: '' }

/** Takes what somebody misses in the app. It goes to the product's analytics, as it was typed. */
export const ShareFeedbackDialog = observer(function ShareFeedbackDialog() {
  const store = feedbackDialogStore()
  const sheet = useRef<BottomSheetHandle>(null)
  const draft = useRef(nothing) // stays until it is sent: a followed link closes the sheet
  useEffect(() => {
    if (store.shouldShow) sheet.current?.open()
    else sheet.current?.close()
  }, [store.shouldShow])
  useEffect(() => () => store.setShouldShow(false), [store]) // or it would come up for whoever signs in next

  const handleSubmit = (feedback: Feedback) => {
    draft.current = nothing
    sheet.current?.close()
    log(logEvents.feedbackDialog.submit, { ...feedback })
  }

  return (
    <BottomSheetComponent ref={sheet} fitContent cantExpand closeCallback={() => store.setShouldShow(false)}>
      <FeedbackForm
        draft={draft.current}
        onChange={feedback => (draft.current = feedback)}
        onSubmit={handleSubmit}
      />
    </BottomSheetComponent>
  )
})
