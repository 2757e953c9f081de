/*
 * Draws a row of five stars under its title and hands a pressed one to the poll. The component
 * keeps no state of its own but reads the rating from the poll as an observer. Leading on to the
 * next step is left to the poll, after its pause.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { Touchable } from '@/orlim/atoms/Touchable'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { Star } from '@/orlim/illustrations/Star'

import type { Poll } from './Poll'
import { StepTitle } from './StepTitle'

const RATINGS = [1, 2, 3, 4, 5]

export const Rate = observer(function Rate({ poll }: { poll: Poll }) {
  const { t } = useTranslation()
  // Before the first press the rating is undefined, and 0 leaves the whole row empty. A rating of
  // 4 fills stars 1 to 4 and selects only the fourth.
  const { rating = 0 } = poll
  return (
    <>
      <StepTitle>{t('old_nps.rate.title')}</StepTitle>
      <View style={styles.stars}>
        {RATINGS.map(stars => (
          <Touchable
            key={stars}
            accessibilityLabel={`${stars}/${RATINGS.length}`}
            aria-selected={stars === rating}
            style={styles.star}
            onPress={() => poll.rate(stars)}
          >
            <Star color="grey000" filled={stars <= rating} />
          </Touchable>
        ))}
      </View>
    </>
  )
})

const styles = StyleSheet.create({
  stars: { flexDirection: 'row', justifyContent: 'center' },
  star: {
    alignItems: 'center',
    justifyContent: 'center',
    width: dimensions.s56,
    height: dimensions.s48,
  },
})
