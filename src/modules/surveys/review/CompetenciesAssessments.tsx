/*
 * Shows one required, numbered slider for each competency and reports the chosen place to the
 * answer sheet. The component holds no state: the places come in from the sheet, and changes go
 * back through its setter. Numbers and strings meet here, as the slider works with numbers and the
 * sheet keeps strings.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import type { CompetencyModel } from '@/data/stores/surveys'
import { dimensions } from '@/orlim/foundations/classicTheme'

import { BlockHeading } from '../components/BlockHeading'
import { Question } from '../components/Question'
import { RatingSlider } from '../components/RatingSlider'
import type { AnswerSheet } from '../records/answerSheets'

interface CompetenciesAssessmentsProps {
  competencies: readonly CompetencyModel[]
  assessmentsAnswers: AnswerSheet['assessments']
  /**
   * Called without its sheet in front, which works because AnswerSheet binds its methods.
   */
  setAssessmentAnswer: AnswerSheet['setAssessment']
}

/** How well somebody masters what the company wants of them. What was said the last time doesn't show. */
export const CompetenciesAssessments = observer(function CompetenciesAssessments({
  competencies,
  assessmentsAnswers,
  setAssessmentAnswer,
}: CompetenciesAssessmentsProps) {
  const { t } = useTranslation()
  // Without competencies the heading goes too, so it doesn't stand over nothing.
  if (competencies.length === 0) return null
  return (
    <View style={styles.block}>
      <BlockHeading>{t('screens.performance_review.competency_assessment')}</BlockHeading>
      {competencies.map(({ id, name = '', options }, index) => {
        // The sheet keeps the place as a string under a string id: '3' becomes 3 for the slider.
        // Undefined has to stay undefined, as Number would turn it into NaN.
        const answer = assessmentsAnswers[String(id)]
        return (
          <Question key={id} required questionNumber={String(index + 1)} label={name}>
            <RatingSlider
              label={name}
              minimumValue={1}
              maximumValue={options.length}
              value={answer === undefined ? undefined : Number(answer)}
              customDescriptions={Object.fromEntries(
                options.map(({ value, description }) => [value, description || undefined]),
              )}
              customStyles={{ descriptionFontSize: '14' }}
              onChange={place => setAssessmentAnswer(String(id), String(place))}
            />
          </Question>
        )
      })}
    </View>
  )
})

const styles = StyleSheet.create({ block: { gap: dimensions.s12 } })
