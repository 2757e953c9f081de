import type { PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { Card } from '@/orlim/atoms/Card'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'

interface QuestionProps {
  questionNumber: string
  label: string
  required: boolean
}

/** The card of one question, around what it is answered with. */
export function Question({ questionNumber, label, required, children }: PropsWithChildren<QuestionProps>) {
  const { t } = useTranslation()
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <Badge>{questionNumber}</Badge>
        <TextComponent fontSize="12" color="grey800">
          {t(`screens.survey.questions.question.${required ? 'mandatory' : 'optional'}`)}
        </TextComponent>
      </View>
      <TextComponent fontSize="16" fontWeight="medium">
        {label}
      </TextComponent>
      {children}
    </Card>
  )
}

const Badge = ({ children }: { children: string }) => (
  <View style={styles.badge}>
    <TextComponent fontSize="12" fontWeight="bold">
      {children}
    </TextComponent>
  </View>
)

const styles = StyleSheet.create({
  card: { minHeight: 150, gap: dimensions.s12, padding: dimensions.s16 },
  top: { flexDirection: 'row', alignItems: 'center', gap: dimensions.s8 },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: dimensions.s24,
    height: dimensions.s24,
    paddingHorizontal: dimensions.s4,
    borderRadius: borderRadius.abs08,
    backgroundColor: colors.grey200,
  },
})
