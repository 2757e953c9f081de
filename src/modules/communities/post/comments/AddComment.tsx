import { observer } from 'mobx-react-lite'
import { Keyboard, StyleSheet, View } from 'react-native'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { Button } from '@/orlim/atoms/Button'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { TextInput } from '@/orlim/molecules/TextInput'
import { useToast } from '@/orlim/organisms/ToastProvider'

import { commentDrafts } from '../../records/comments/commentDrafts'
import { usePostActions } from './usePostActions'

const MAX_HEIGHT = 132

interface AddCommentProps {
  postId: number
  scrollToFirstComment: () => void
}

/** Where a comment is written. The words stay until the platform has them. */
export const AddComment = observer(function AddComment({ postId, scrollToFirstComment }: AddCommentProps) {
  const { t } = useTranslation()
  const showToast = useToast()
  const { createPostComment } = usePostActions(postId)
  const drafts = commentDrafts()
  const text = drafts.get(postId)
  const isSending = drafts.isBeingSent(postId)

  const send = async () => {
    const isSent = await drafts.send(postId, words => {
      void log(logEvents.communities.postInteraction, { postInteraction_type: 'addComment' })
      return createPostComment({ text: words })
    })
    if (isSent === undefined) return
    if (!isSent) return showToast(t('common.error'), 'error')
    Keyboard.dismiss()
    scrollToFirstComment()
  }

  const placeholder = t('screens.home.communities.add_comment')
  return (
    <View style={styles.bar}>
      <View style={styles.box}>
        <TextInput
          multiline
          autoCapitalize="sentences"
          autoCorrect
          accessibilityLabel={placeholder}
          placeholder={placeholder}
          readonly={isSending}
          value={text}
          onChangeText={typed => drafts.set(postId, typed)}
          style={styles.input}
        />
      </View>
      <Button
        icon="arrow-right"
        size="400"
        accessibilityLabel={t('common.send')}
        enabled={text.trim() !== '' && !isSending}
        onPress={() => void send()}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: dimensions.s8,
    paddingVertical: dimensions.s8,
    paddingHorizontal: dimensions.s16,
    borderTopWidth: 1,
    borderColor: colors.darker080,
    backgroundColor: colors.white,
  },
  box: {
    flex: 1,
    paddingVertical: dimensions.s8,
    paddingHorizontal: dimensions.s12,
    borderWidth: 1,
    borderRadius: borderRadius.abs08,
    borderColor: colors.grey400,
  },
  input: { maxHeight: MAX_HEIGHT },
})
