/*
 * Lets people write a comment on a post and send it. Text and sending state are held by
 * commentDrafts under the post's id, not by this component, and observer draws the bar again when
 * they change. Sending goes through drafts.send, which calls createPostComment with the words; a
 * failure comes back as a rejection and ends in a toast.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { useIsInFront } from '@/core/navigation'
import { explainFailure } from '@/data/http'
import { colors, dimensions } from '@/orlim/foundations/classicTheme'
import { CommentField } from '@/orlim/organisms/comments/CommentField'
import { useFailureToast } from '@/orlim/organisms/useFailureToast'
import { screenKeyboard } from '@/platform/keyboard'

import { commentDrafts } from '../../records/comments/commentDrafts'
import { createPostComment } from './createPostComment'

interface AddCommentProps {
  postId: number
  scrollToFirstComment: () => void
}

/** Where a comment is written. The words stay until the platform has them. */
export const AddComment = observer(function AddComment({ postId, scrollToFirstComment }: AddCommentProps) {
  const { t } = useTranslation()
  const tellFailure = useFailureToast()
  const isInFront = useIsInFront()
  const drafts = commentDrafts()
  const text = drafts.get(postId)
  const isSending = drafts.isBeingSent(postId)

  const send = async () => {
    // Goes first, so that the message about the last try doesn't stand beside a new one.
    tellFailure.takeBack()
    try {
      // The log sits inside the callback so that it counts real tries only: for blank words, or
      // while another send for the post is under way, send gives undefined and never calls it.
      const isSent = await drafts.send(postId, words => {
        log(logEvents.communities.postInteraction, { postInteraction_type: 'addComment' })
        return createPostComment(postId, words)
      })
      // isInFront is called after the wait, not read while drawing, because the screen may have
      // been left in between. The comment is sent all the same; only the keyboard and the
      // scrolling are let be.
      if (!isSent || !isInFront()) return // somebody may be writing elsewhere
      screenKeyboard.makeRoom()
      scrollToFirstComment()
    } catch (failure) {
      tellFailure(explainFailure(failure))
    }
  }

  return (
    <View style={styles.bar}>
      <CommentField
        multiline
        placeholder={t('screens.home.communities.add_comment')}
        text={text}
        isSending={isSending}
        canSend={text.trim() !== ''}
        onChangeText={typed => drafts.set(postId, typed)}
        onSend={() => void send()}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  bar: {
    paddingVertical: dimensions.s8,
    paddingHorizontal: dimensions.s16,
    borderTopWidth: 1,
    borderColor: colors.darker080,
    backgroundColor: colors.white,
  },
})
