/*
 * Puts together the screen of somebody's bookings from what `useData` returns. While that is
 * fetching, a skeleton takes the place of the body; afterwards the body is a failure, an empty
 * area or the cards of days. The button of the screen and the empty area begin a booking through
 * the same action sheet, and both depend on `canBook`.
 */
import { View } from 'react-native'

import { logEvents, useTrackTabScreenView } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { screenDimens } from '@/orlim/foundations/tokens'
import { ListSkeleton } from '@/orlim/molecules/ListSkeleton'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { BookingView } from '../records/bookingView'
import { BookingsList } from './BookingsList'
import { EmptyBookings } from './EmptyBookings'
import { useData } from './useData'
import { useSpacesActionSheet } from './useSpacesActionSheet'

/** A language without these texts shows `EmptyBookings` instead. */
const ownTextOnly = { defaultValue: '', fallbackLng: false } as const

/**
 * Imitates one card of the list, so it brings the horizontal spacing of the screen itself.
 */
const DaySkeleton = () => (
  <View style={{ paddingHorizontal: screenDimens.horizontalSpacing }}>
    <ListSkeleton hasHeading hasSubtitle hasTag rows={4} />
  </View>
)

/** What somebody has booked, and has had. */
export default function Spaces() {
  const { t } = useTranslation()
  const data = useData()
  // `data` is kept whole besides these three, as the rest is read from it below.
  const { days, bookingView, canBook } = data
  const showActionSheet = useSpacesActionSheet(data.workSpaces)
  useTrackTabScreenView(logEvents.spaces.opened)

  // The keys are the values of `BookingView`, so the chosen view picks its texts directly. Without
  // a view nothing is spread into `blankSlate`, and it has neither title nor description.
  const blankSlates = {
    upcoming: {
      title: t('screens.spaces.upcoming_blank_slate.title', ownTextOnly),
      description: t('screens.spaces.upcoming_blank_slate.description', ownTextOnly),
    },
    past: {
      title: t('screens.spaces.past_blank_slate.title', ownTextOnly),
      description: t('screens.spaces.past_blank_slate.description', ownTextOnly),
    },
  }
  // The order matters. After a failure `days` can be empty too, and asking for that first would
  // present a failed load as having no bookings.
  const renderBody = () => {
    if (data.hasFailed) return <LoadFailure icon="place" onRetry={data.retry} />
    // Whoever may not book gets no handler, so pressing the area begins nothing.
    if (days.length === 0) return <EmptyBookings onPress={canBook ? showActionSheet : undefined} />
    // A failure that leaves some days to show is told above them, and doesn't hide them. With no
    // days, `useData` already reports it as `hasFailed`.
    return (
      <>
        {data.isIncomplete && <LoadFailure isPart onRetry={data.retry} />}
        <BookingsList days={days} />
      </>
    )
  }

  return (
    <ScreenProvider
      title={t('common.spaces')}
      filters={[
        { value: BookingView.Upcoming, label: t('screens.spaces.booking_picker.upcoming'), section: '' },
        { value: BookingView.Past, label: t('screens.spaces.booking_picker.past'), section: '' },
      ]}
      activeFilters={data.activeFilters}
      onActiveFiltersChange={data.handleChangeActiveFilters}
      ctaTitle={t('screens.spaces.cta_title')}
      ctaIcon="office"
      onPressCTA={showActionSheet}
      showCTA={canBook}
      blankSlate={{
        isBlank: !data.hasFailed && days.length === 0,
        icon: 'place',
        ...(bookingView && blankSlates[bookingView]),
      }}
    >
      <Screen withScroll={false} loading={data.isFetching} skeleton={<DaySkeleton />}>
        {renderBody()}
      </Screen>
    </ScreenProvider>
  )
}
