/*
 * Draws the top of a review: its name and description, the respondent's role, whether the answers
 * are anonymous, and the people involved. A review of somebody else shows two people with an arrow
 * from the respondent to the target, a self-review one person, drawn large. Comparing the two ids
 * tells which it is.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { employeeStore } from '@/data/stores/people'
import type { PerformanceReviewModel, QuestionSet } from '@/data/stores/surveys'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { TokenIcon } from '@/orlim/icons/TokenIcon'

import { FormHeader, Note, Notes, Person } from '../components/formHeader'

interface PerformanceReviewHeaderProps {
  review: PerformanceReviewModel
  target: QuestionSet['target']
  respondent: QuestionSet['respondent']
  /** As what the respondent speaks: as a peer, for one. */
  group: string
}

/** What the review is about, and who speaks about whom. Anonymous means towards the person that it is about. */
export const PerformanceReviewHeader = observer(function PerformanceReviewHeader({
  review,
  target,
  respondent,
  group,
}: PerformanceReviewHeaderProps) {
  const { t } = useTranslation()
  // Supplies the respondent's job title, while the name and picture come with the respondent.
  const employee = employeeStore().current
  // If either is missing, the whole header is left out; past this point the respondent's id can be
  // read.
  if (!employee || !respondent) return null

  const isSelfReview = target?.id === respondent.id
  // Undefined for a self-review and also when there is no target. In the second case the
  // respondent stands alone too, but not large.
  const other = isSelfReview ? undefined : target
  return (
    <FormHeader name={review.get('name')} description={review.get('description')}>
      <Notes>
        <Note icon="pencil">{group}</Note>
        {review.isAnonymous ? (
          <Note icon="lock-locked">{t('screens.performance_review.anonymous_answers')}</Note>
        ) : (
          <Note icon="eye-visible">{t('screens.performance_review.visible_answers')}</Note>
        )}
      </Notes>
      <View style={styles.people}>
        <Person
          name={respondent.full_name ?? ''}
          avatarUri={respondent.avatar}
          jobTitle={employee.jobTitle}
          isLarge={isSelfReview}
          isUpright={!!other}
        />
        {other && (
          <>
            <View style={styles.arrow}>
              <TokenIcon name="arrow-right" size="s16" color="grey800" />
            </View>
            <Person
              isUpright
              name={other.full_name ?? ''}
              avatarUri={other.avatar}
              jobTitle={other.job_title}
            />
          </>
        )}
      </View>
    </FormHeader>
  )
})

const styles = StyleSheet.create({
  people: { flexDirection: 'row', gap: dimensions.s16 },
  arrow: { justifyContent: 'center', height: dimensions.s48 }, // that of the pictures
})
