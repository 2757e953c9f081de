/*
 * Lets somebody write to the person on a slide and sends the words through the drafts of the
 * communities module. Text and sending state are both read from there by post id, and being an
 * observer keeps the field up to date with them. Return key and button lead to the same `send`.
 * The focus callbacks tell the carousel when to wait.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { LateArrival } from '@/data/http'
import { commentDrafts } from '@/modules/communities'
import { Button } from '@/orlim/atoms/Button'
import { dimens, spacing } from '@/orlim/foundations/tokens'
import { TextField } from '@/orlim/molecules/TextField'
import { useToast } from '@/orlim/organisms/ToastProvider'

import { sendMessage } from './sendMessage'

/**
 * `onFocus` and `onBlur` have to come in pairs in effect: the carousel stands still from the first
 * until the second.
 */
interface MessageFieldProps {
  postId: number
  /** Whom the words are for. */
  name: string
  onFocus: () => void
  /** Nobody writes any more. */
  onBlur: () => void
}

/** A few words to somebody: they become a comment on the post about their day. */
export const MessageField = observer(function MessageField({
  postId,
  name,
  onFocus,
  onBlur,
}: MessageFieldProps) {
  const { t } = useTranslation()
  const showToast = useToast()
  const drafts = commentDrafts()
  // The words aren't state of this component, so they don't go away merely because the slide moves
  // on to another person.
  const text = drafts.get(postId)
  const isSending = drafts.isBeingSent(postId)

  const send = async () => {
    onBlur() // what is being sent can't be typed into, and a field that vanishes doesn't say that it was left
    try {
      // The drafts call back with the words to send. A falsy answer shows no toast at all, and an
      // error goes to the catch below.
      const isSent = await drafts.send(postId, words => sendMessage(postId, words))
      if (isSent) showToast(t('screens.calendar.celebrations.message_sent', { name }))
    } catch (failure) {
      // A `LateArrival` brings a message of its own, which is shown instead of this general one.
      const hasFailed = t('screens.calendar.celebrations.error_sending_message', { name })
      showToast(failure instanceof LateArrival ? failure.message : hasFailed, 'error')
    }
  }

  return (
    <View>
      <TextField
        onFocus={onFocus}
        onBlur={onBlur}
        multiline
        multilineHeight={120}
        endInset={dimens.md}
        autoCapitalize="sentences"
        returnKeyType="send"
        placeholder={t('screens.calendar.celebrations.send_message', { name })}
        disabled={isSending}
        value={text}
        onChangeText={typed => drafts.set(postId, typed)}
        onSubmitEditing={() => void send()}
      />
      {text.trim() !== '' && (
        <View style={styles.button}>
          <Button
            icon="arrow-right"
            size="300"
            accessibilityLabel={t('common.send')}
            loading={isSending}
            onPress={() => void send()}
          />
        </View>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  button: { position: 'absolute', right: spacing.xs, bottom: spacing.xs },
})
