/*
 * Shows a screen with nearly all that the frame offers, to be pressed through in the catalogue.
 * `Expenses` is the first level, and pressing a row navigates to `ExpenseDetail`, which
 * `Providers` gets as the next screen. Both keep month, day and text in local state and hand them
 * to their `ScreenProvider`, which reports changes back through the callbacks. The args choose the
 * language and switch loading, blank, day and filter variants on.
 */
import { type NavigationProp, type ParamListBase, useNavigation } from 'expo-router/react-navigation'
import { DateTime } from 'luxon'
import { useState } from 'react'
import { View } from 'react-native'

import { capitalizeWords } from '@/core/text'
import { Avatar } from '@/orlim/atoms/Avatar'
import { Card } from '@/orlim/atoms/Card'
import { Skeleton } from '@/orlim/atoms/Skeleton'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { NEXT_SCREEN_NAME, Providers } from '@/orlim/catalogue/Providers'
import type { Story, StoryDescription } from '@/orlim/catalogue/story'
import { getScreenWrapperStyle, spacing } from '@/orlim/foundations/tokens'
import { TextInput } from '@/orlim/molecules/TextInput'

import { Screen } from './Screen'
import { ScreenProvider } from './ScreenProvider'

/**
 * Each text that the two screens show as their own, so that a language can be swapped as a whole.
 * Filters, actions and expenses serve as values or keys too, so an entry must not appear twice in
 * its list.
 */
interface Texts {
  title: string
  detailTitle: string
  subtitle: string
  cta: string
  secondaryCta: string
  comment: string
  blankTitle: string
  blankDescription: string
  filters: readonly string[]
  actions: readonly string[]
  expenses: readonly string[]
}

/**
 * The ordinary case, with words of a usual length.
 */
const english: Texts = {
  title: 'Expenses',
  detailTitle: 'Taxi to the airport',
  subtitle: 'Handed in yesterday, waiting for Martina',
  cta: 'Add expense',
  secondaryCta: 'Scan a receipt',
  comment: 'Leave a comment',
  blankTitle: 'No expenses in this period',
  blankDescription: 'If you are looking for a created expense, try navigating to a previous month.',
  filters: ['Pending', 'Approved', 'Paid', 'Rejected', 'Draft', 'Travel', 'Meals'],
  actions: ['Edit', 'Duplicate', 'Delete'],
  expenses: [
    'Taxi to the airport',
    'Lunch with the client',
    'Train to Girona',
    'Hotel, two nights',
    'Parking',
  ],
}

/**
 * Long compounds that test wrapping and cutting off. Short entries such as "Parkhaus" stand
 * between them, so rows of different heights meet.
 */
const german: Texts = {
  title: 'Spesenabrechnungen',
  detailTitle: 'Reisekostenabrechnung Geschäftsführungsklausur',
  subtitle: 'Wartet auf Freigabe durch die Personalabteilungsleitung in Süddeutschland',
  cta: 'Reisekostenabrechnung hinzufügen',
  secondaryCta: 'Bewirtungsbeleg einscannen und zuordnen',
  comment: 'Bemerkung für die Buchhaltung hinterlassen',
  blankTitle: 'Keine Spesenabrechnungen in diesem Abrechnungszeitraum',
  blankDescription: 'Vielleicht finden Sie die gesuchte Reisekostenabrechnung in einem früheren Monat.',
  filters: [
    'Genehmigungsbedürftig',
    'Rückerstattung veranlasst',
    'Abgelehnt',
    'Entwurf',
    'Verpflegungsmehraufwand',
    'Reise',
  ],
  actions: ['Abrechnung bearbeiten', 'Als Vorlage wiederverwenden', 'Unwiderruflich löschen'],
  expenses: [
    'Flughafentransferkostenerstattung',
    'Verpflegungsmehraufwandspauschale',
    'Straßenbahn',
    'Übernachtungskostenpauschale München',
    'Parkhaus',
  ],
}

/**
 * The args of the story. `loading` wins over `isBlank` when both are set, as `Screen` asks for it
 * first.
 */
interface ExpensesProps {
  texts: Texts
  loading: boolean
  isBlank: boolean
  withDays: boolean
  showFiltersOnTop: boolean
}

/**
 * Brings the wrapper's spacing itself, because `Screen` draws a skeleton outside the scroll view
 * that would otherwise add it.
 */
const ExpensesSkeleton = () => (
  <View aria-busy style={[getScreenWrapperStyle(), { gap: spacing.xs }]}>
    {Array.from({ length: 6 }, (_, index) => (
      <Skeleton key={index} shape="rect" height={72} />
    ))}
  </View>
)

function ExpenseRow({ name }: { name: string }) {
  // Needs the navigation around it, so a row can't be drawn outside `Providers`. Whichever row is
  // pressed, the same second screen opens, with its own fixed title.
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  return (
    <Touchable onPress={() => navigation.navigate(NEXT_SCREEN_NAME)}>
      <Card
        style={{
          flexDirection: 'row',
          alignItems: 'center',
          gap: spacing.sm,
          marginBottom: spacing.xs,
          padding: spacing.md,
        }}
      >
        <Avatar label={name} size="s40" />
        <TextComponent fontSize="16" fontWeight="medium" numberOfLines={2} style={{ flex: 1 }}>
          {name}
        </TextComponent>
      </Card>
    </Touchable>
  )
}

/**
 * The screen to come back from, with progress, an action menu and two buttons. Its `minDate` is
 * the start of the active month plus 4 days, so in March days count from the 5th. It has no
 * `selectableMonth`, so the month picker opens here only with `withDays`, which gives it an active
 * day.
 */
function ExpenseDetail({ texts, withDays }: Pick<ExpensesProps, 'texts' | 'withDays'>) {
  // Also decides about the main button: it is enabled once something is written, and pressing it
  // empties the comment, which disables it again.
  const [comment, setComment] = useState('')
  // The initializer is a function, so the time is taken once and not at each render.
  const [activeMonth, setActiveMonth] = useState<DateTime>(() => DateTime.now())
  const [activeDay, setActiveDay] = useState<DateTime>(() => DateTime.now())
  return (
    <ScreenProvider
      activeMonth={activeMonth}
      onActiveMonthChange={setActiveMonth}
      activeDay={withDays ? activeDay : undefined}
      onActiveDayChange={setActiveDay}
      minDate={activeMonth.startOf('month').plus({ days: 4 })}
      title={texts.detailTitle}
      subtitle={texts.subtitle}
      progress={{ current: 3, total: 7 }}
      actions={texts.actions.map(label => ({ value: label, label, onPress: () => {} }))}
      ctaTitle={texts.cta}
      ctaEnabled={comment !== ''}
      onPressCTA={() => setComment('')}
      secondaryCtaTitle={texts.secondaryCta}
      secondaryOnPressCTA={() => {}}
    >
      <Screen>
        {texts.expenses.map(name => (
          <Card key={name} style={{ marginBottom: spacing.xs, padding: spacing.lg }}>
            <TextComponent fontSize="16">{name}</TextComponent>
          </Card>
        ))}
        <Card style={{ padding: spacing.md }}>
          <TextInput
            accessibilityLabel={texts.comment}
            placeholder={texts.comment}
            value={comment}
            onChangeText={setComment}
          />
        </Card>
      </Screen>
    </ScreenProvider>
  )
}

function Expenses({ texts, loading, isBlank, withDays, showFiltersOnTop }: ExpensesProps) {
  // The provider has its own copy of the text for the field; this one filters the rows, regardless
  // of case. The five expenses are listed three times to make 15 rows worth scrolling, so "to"
  // leaves 6 in English: the taxi and the train, three times each. Names repeat, which is why the
  // rows are keyed by index.
  const [search, setSearch] = useState('')
  // Can go back to June 2022, the given `fromMonth`. No `toMonth` is set, so the provider ends the
  // range at the current month.
  const [activeMonth, setActiveMonth] = useState<DateTime>(() => DateTime.now())
  const [activeDay, setActiveDay] = useState<DateTime>(() => DateTime.now())
  // Shows which filter is chosen and leaves the rows as they are. Without `multiFilterSelection`
  // the provider lets through one value at most.
  const [activeFilters, setActiveFilters] = useState<string[]>([])
  const [isRefreshing, setIsRefreshing] = useState(false)
  // State without a setter, so the dates and the array stay the same while the story is open: four
  // dots tomorrow, one two days ago.
  const [dayDots] = useState(() => [
    { date: DateTime.now().plus({ days: 1 }), dots: ['#07A2AD', '#FF355E', '#FFBD59', '#4D75B8'] },
    { date: DateTime.now().minus({ days: 2 }), dots: ['#07A2AD'] },
  ])
  // Nothing is fetched: the spinner stands for a second and a half, long enough to be seen.
  const handleRefresh = () => {
    setIsRefreshing(true)
    setTimeout(() => setIsRefreshing(false), 1500)
  }

  return (
    <Providers firstLevel next={<ExpenseDetail texts={texts} withDays={withDays} />}>
      <ScreenProvider
        title={texts.title}
        selectableMonth
        activeMonth={activeMonth}
        onActiveMonthChange={setActiveMonth}
        fromMonth={DateTime.local(2022, 6)}
        activeDay={withDays ? activeDay : undefined}
        onActiveDayChange={setActiveDay}
        dayDots={dayDots}
        todayButton={
          withDays
            ? {
                // Puts the active day on the current one, which turns `highlight` on with the next
                // render.
                onPress: () => setActiveDay(DateTime.now()),
                highlight: activeDay.hasSame(DateTime.now(), 'day'),
              }
            : undefined
        }
        searchEnabled
        onSearchChange={setSearch}
        filters={texts.filters.map(label => ({ label, value: label, section: capitalizeWords(texts.title) }))}
        activeFilters={activeFilters}
        onActiveFiltersChange={setActiveFilters}
        showFiltersOnTop={showFiltersOnTop}
        ctaTitle={texts.cta}
        ctaIcon="plus"
        onPressCTA={() => {}}
        blankSlate={{
          icon: 'wallet',
          title: texts.blankTitle,
          description: texts.blankDescription,
          isBlank,
        }}
      >
        <Screen
          loading={loading}
          skeleton={<ExpensesSkeleton />}
          onRefresh={handleRefresh}
          isRefreshing={isRefreshing}
        >
          {[...texts.expenses, ...texts.expenses, ...texts.expenses]
            .filter(name => name.toLowerCase().includes(search.toLowerCase()))
            .map((name, index) => (
              <ExpenseRow key={index} name={name} />
            ))}
        </Screen>
      </ScreenProvider>
    </Providers>
  )
}

/** A whole screen to press through: every part of the frame, and a second screen to come back from. */
const description: StoryDescription<ExpensesProps> = {
  title: 'Screen with everything',
  component: Expenses,
  args: { texts: english, loading: false, isBlank: false, withDays: false, showFiltersOnTop: false },
}
/**
 * The args here are the starting point, and each story below names just what differs.
 */
export default description

/**
 * A plain list with a month picker, a search, filters and one button at the bottom.
 */
export const Default: Story<ExpensesProps> = { args: {} }
/**
 * Passes an active day to both screens and adds the button for today.
 */
export const WithDays: Story<ExpensesProps> = { args: { withDays: true } }
/**
 * The skeleton takes the place of the rows, and the button at the bottom goes away with them.
 */
export const WithSkeleton: Story<ExpensesProps> = { args: { loading: true } }
/**
 * The rows give way to the blank slate, which takes over the main button.
 */
export const Blank: Story<ExpensesProps> = { args: { isBlank: true } }
/**
 * Swaps the texts and nothing else, so a difference from the default comes from the length of the
 * words.
 */
export const LongWords: Story<ExpensesProps> = { args: { texts: german } }
