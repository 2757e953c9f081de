/*
 * Collects examples of list rows for the catalogue, grouped by what a row begins with, by the
 * values it shows, and by how a list looks while it loads. The first two groups pass plain objects
 * through `Rows`, which puts them on a card and spreads each into a `ListRow`; the last uses
 * `ListSkeleton` directly. Long German names and compound words stand beside short English ones,
 * so that wrapping and shortening can be seen next to rows that fit with ease.
 */
import { DateTime } from 'luxon'
import { View } from 'react-native'

import { DotTag } from '@/orlim/atoms/DotTag'
import { ListCard } from '@/orlim/atoms/ListCard'
import { RadioButtonIcon } from '@/orlim/atoms/RadioButtonIcon'
import { Tag } from '@/orlim/atoms/Tag'
import { ScrollViewContainer } from '@/orlim/catalogue/decorators'
import { StoryCollection } from '@/orlim/catalogue/story'
import { spacing } from '@/orlim/foundations/tokens'
import { Icon } from '@/orlim/icons/Icon'

import { ListRow, type ListRowProps } from './ListRow'
import { ListSkeleton } from './ListSkeleton'

/**
 * Does nothing when called, but gives rows and icons a handler, so that they are shown as ones
 * that can be pressed. The uploading row goes without one, and the receipt has it on its cross
 * alone.
 */
const open = () => {}
/**
 * A fixed date keeps the examples the same on whichever day they are opened. Without an offset,
 * Luxon reads it as midnight in the local zone, so it is 5 March everywhere.
 */
const day = DateTime.fromISO('2026-03-05')
/**
 * Shared by all three stories, to keep their cards or skeletons apart.
 */
const column = { gap: spacing.md }

/**
 * The items are the props of `ListRow` themselves, so a new example needs only another object in
 * `rows`. `renderItem` spreads it unchanged, and what doesn't fit `ListRowProps` is caught by the
 * type check.
 */
const Rows = ({ header, rows }: { header?: string; rows: ListRowProps[] }) => (
  <ListCard header={header} items={rows} renderItem={({ item }) => <ListRow {...item} />} />
)

/**
 * The stories are chained, each `add` being called on what the one before returned. 'Starts' goes
 * through avatars, icons, a busy row and days, with and without a subtitle, an arrow or something
 * at the end. 'Values' sets amounts and times against titles of different lengths; where
 * `numberOfLines` is 3, a long title may wrap beside its value or mark. 'Loading' shows three rows
 * each with an avatar and a subtitle, with an icon, and with neither.
 */
export const rows = new StoryCollection('List rows', ScrollViewContainer)
  .add('Starts', () => (
    <View style={column}>
      <Rows
        header="People"
        rows={[
          { avatar: {}, title: 'Ada Lovelace', hasArrow: true, onPress: open },
          {
            avatar: {},
            title: 'Maximiliane Freifrau von Oberwasserstein-Hohenlohe',
            subtitle: 'Sachbearbeiterin für Rechtsschutzversicherungsangelegenheiten',
            hasArrow: true,
            onPress: open,
          },
        ]}
      />
      <Rows
        header="Files"
        rows={[
          {
            icon: 'advanced-document',
            title: 'Arbeitsunfähigkeitsbescheinigung_2026_03_05.pdf',
            subtitle: '05 March, 2026',
            below: <DotTag content="Pending signature" color="champagne200" />,
            hasArrow: true,
            onPress: open,
          },
          {
            icon: 'folder',
            iconColor: 'radical1000',
            title: 'Payslips',
            subtitle: '12 documents',
            hasArrow: true,
            onPress: open,
          },
          { isBusy: true, title: 'Uploading certificate...' },
          {
            icon: 'document',
            title: 'Receipt.jpeg',
            end: <Icon name="cross" size="md" accessibilityLabel="Remove Receipt.jpeg" onPress={open} />,
          },
        ]}
      />
      <Rows
        header="Days"
        rows={[
          {
            day,
            title: 'Holidays',
            subtitle: '3 days',
            end: <Tag content="Pending" color="grey1000" tagColor="champagne200" fontWeight="medium" />,
            hasArrow: true,
            onPress: open,
          },
          {
            avatar: {},
            title: 'Anna-Lena Oberwasserstein',
            subtitle: '3. März bis 12. März',
            end: <DotTag content="Mutterschaftsurlaub und Elternzeit" color="#6AC7CE" />,
            onPress: open,
          },
          {
            day,
            title: 'Weiterbildungsveranstaltung',
            subtitle: '2. Tageshälfte',
            hasArrow: true,
            onPress: open,
          },
        ]}
      />
    </View>
  ))
  .add('Values', () => (
    <View style={column}>
      <Rows
        header="Expenses"
        rows={[
          {
            title: 'Reisekostenabrechnung Bahnhofsrestaurant Friedrichshafen am Bodensee',
            titleProps: { numberOfLines: 3 },
            value: '1.234,50 €',
            subvalue: '05.03.2026',
            below: <DotTag content="Approved" color="viridian200" />,
            onPress: open,
          },
          { title: 'Mileage', value: '9,10 €', subvalue: '28.02.2026', onPress: open },
          { title: 'Desk 12', subtitle: 'Berlin, 3rd floor', value: '09:00 - 17:30', onPress: open },
        ]}
      />
      <Rows
        header="Tasks"
        rows={[
          {
            leading: <RadioButtonIcon checkIcon isChecked={false} />,
            title: 'Read and sign the new data protection agreement before your first day',
            titleProps: { numberOfLines: 3 },
            below: (
              <Tag
                content="Tomorrow"
                color="grey1000"
                tagColor="viridian200"
                iconName="calendar"
                iconSize="s16"
              />
            ),
            onPress: open,
          },
          {
            leading: <RadioButtonIcon checkIcon isChecked />,
            title: 'Upload your passport',
            titleProps: { color: 'grey800', style: { textDecorationLine: 'line-through' } },
            onPress: open,
          },
        ]}
      />
    </View>
  ))
  .add('Loading', () => (
    <View style={column}>
      <ListSkeleton rows={3} start="avatar" hasSubtitle />
      <ListSkeleton rows={3} start="icon" />
      <ListSkeleton rows={3} />
    </View>
  ))
