import { observer } from 'mobx-react-lite'
import { Keyboard, StyleSheet, View } from 'react-native'

import { log, logEvents } from '@/core/analytics'
import { useSingleRun } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { Button } from '@/orlim/atoms/Button'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { TextInput } from '@/orlim/molecules/TextInput'
import { useToast } from '@/orlim/organisms/ToastProvider'

import { commentDrafts } from './commentDrafts'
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
  const { isBusy: isSending, run } = useSingleRun()
  const text = commentDrafts().get(postId)
  const setText = (typed: string) => commentDrafts().set(postId, typed)

  const send = async () => {
    void log(logEvents.communities.postInteraction, { postInteraction_type: 'addComment' })
    const isSent = await createPostComment({ text }).catch(() => false)
    if (!isSent) return showToast(t('common.error'), 'error')
    setText('')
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
          onChangeText={setText}
          style={styles.input}
        />
      </View>
      <Button
        icon="arrow-right"
        size="400"
        accessibilityLabel={t('common.send')}
        enabled={text.trim() !== '' && !isSending}
        onPress={() => void run(send)}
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
