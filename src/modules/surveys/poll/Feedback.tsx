/*
 * Draws the comment step of the poll, a single text field. Its content lives in the poll's
 * response: typing goes out through `poll.write`, and the text shown is read from the response
 * again.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { spacing } from '@/orlim/foundations/tokens'
import { TextInput } from '@/orlim/molecules/TextInput'

import type { Poll } from './Poll'
import { StepTitle } from './StepTitle'

export const Feedback = observer(function Feedback({ poll }: { poll: Poll }) {
  // The title serves twice, as the heading and as the name a screen reader gives the field, since
  // the heading is a separate element and the placeholder is no lasting label.
  const { t } = useTranslation()
  return (
    <>
      <StepTitle>{t('old_nps.feedback.title')}</StepTitle>
      <View style={styles.box}>
        <TextInput
          multiline
          autoCapitalize="sentences"
          accessibilityLabel={t('old_nps.feedback.title')}
          placeholder={t('old_nps.feedback.placeholder')}
          placeholderTextColor="grey600"
          value={poll.response.get('feedback')}
          onChangeText={feedback => poll.write(feedback)}
          style={styles.input}
        />
      </View>
    </>
  )
})

const styles = StyleSheet.create({
  box: {
    marginHorizontal: spacing.md,
    borderRadius: borderRadius.abs08,
    backgroundColor: colors.white,
  },
  input: {
    minHeight: dimensions.s80,
    padding: spacing.sm,
    textAlignVertical: 'top',
  },
})
