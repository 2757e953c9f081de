/*
 * Shows the small components in a catalogue, with related ones together in a story and their
 * sizes, weights or states side by side. The stories run on fixed sample data and share the two
 * layouts `row` and `column`. `Choices` is the one component here that keeps state, so that its
 * options answer to a press. Elsewhere, handlers that a component asks for are empty.
 */
import { useState } from 'react'
import { View } from 'react-native'

import { ScrollViewContainer } from '@/orlim/catalogue/decorators'
import { StoryCollection } from '@/orlim/catalogue/story'
import { spacing } from '@/orlim/foundations/tokens'

import { Avatar } from './Avatar'
import { AvatarGroup } from './AvatarGroup'
import { Banner } from './Banner'
import { Button } from './Button'
import { CenteredMessage } from './CenteredMessage'
import { CheckBox } from './CheckBox'
import { Expandable } from './Expandable'
import { ListCard } from './ListCard'
import { Loader } from './Loader'
import { RadioButton } from './RadioButton'
import { Skeleton } from './Skeleton'
import { Tag } from './Tag'
import { TextComponent } from './TextComponent'

/**
 * Holds letters beyond ASCII and a name of a single word. The avatars come in eight sizes for
 * these five names, so the index wraps: `s55`, at index 5, takes 5 % 5 = 0, the first name again.
 */
const people = ['Ada Lovelace', 'Björk Guðmundsdóttir', 'Carlos', 'Dolores del Río', 'Émile Zola']
/**
 * `as const` keeps words such as 'row' literal: widened to `string`, they would not fit the style
 * types. `column` holds no such word and needs none.
 */
const row = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm } as const
const column = { gap: spacing.md }

/**
 * A radio button only reports its value, so something around it has to remember the choice.
 */
function Choices() {
  // One value for both cities: a press on 'Barcelona' stores that name, and the same drawing
  // checks it and clears 'Berlin'.
  const [chosen, setChosen] = useState('Berlin')
  // Moves the first check box only: the disabled one is fixed to false.
  const [isTicked, setIsTicked] = useState(true)
  // The cities set a border width because `RadioButton` brings just the colour of the border. The
  // third radio button is fixed to checked, and a press on it changes nothing.
  return (
    <View style={column}>
      {['Berlin', 'Barcelona'].map(city => (
        <RadioButton
          key={city}
          value={city}
          label={city}
          isChecked={city === chosen}
          onChange={setChosen}
          style={{ flexDirection: 'row', padding: spacing.sm, borderWidth: 1, borderRadius: 8 }}
        />
      ))}
      <RadioButton checkIcon value="x" label="With a check" isChecked onChange={() => {}} style={row} />
      <View>
        <CheckBox label="Hin- und Rückfahrt" isChecked={isTicked} onChange={setIsTicked} />
        <CheckBox disabled tagText="Booked" label="09:00 - 10:00" isChecked={false} onChange={() => {}} />
      </View>
    </View>
  )
}

/**
 * The chain matters: `atoms` is what the last `add` returns. In 'Text', 1111 and 8888 stand below
 * each other because tabular figures should give both lines the same width. In 'Waiting', the
 * rectangle beside the circle sits in a view with `flex: 1`, as it takes its width from its
 * parent, and `Loader` needs a parent with a height, since it only fills what it is given. The
 * `Expandable` in 'Lists' starts open, so its body is asked for at once and not after the delay.
 */
export const atoms = new StoryCollection('Atoms', ScrollViewContainer)
  .add('Text', () => (
    <View style={column}>
      {(['9', '10', '11', '12', '14', '16', '18', '20', '24', '40'] as const).map(size => (
        <TextComponent key={size} fontSize={size} numberOfLines={1}>
          {size} Arbeitszeiterfassung
        </TextComponent>
      ))}
      {(['regular', 'medium', 'semibold', 'bold', 'ocr'] as const).map(weight => (
        <TextComponent key={weight} fontSize="16" fontWeight={weight}>
          {weight} 0123456789
        </TextComponent>
      ))}
      {[1111, 8888].map(amount => (
        <TextComponent key={amount} tabular fontSize="16">
          tabular {amount} {amount}
        </TextComponent>
      ))}
      <TextComponent fontSize="12" fontWeight="bold" color="grey800" uppercase>
        Section heading
      </TextComponent>
    </View>
  ))
  .add('Avatars', () => (
    <View style={column}>
      <View style={row}>
        {(['s24', 's32', 's40', 's43', 's48', 's55', 's64', 's80'] as const).map((size, index) => (
          <Avatar key={size} size={size} label={people[index % people.length]} />
        ))}
      </View>
      <View style={{ flexDirection: 'row', justifyContent: 'space-around' }}>
        {[1, 2, 3].map(count => (
          <View key={count} style={{ width: 110 }}>
            <AvatarGroup avatars={people.slice(0, count).map(fullName => ({ fullName }))} />
          </View>
        ))}
      </View>
    </View>
  ))
  .add('Tags', () => (
    <View style={row}>
      <Tag content="Approved" color="viridian1200" fontSize="12" fontWeight="medium" />
      <Tag content="Rejected" color="radical1200" fontSize="12" fontWeight="medium" />
      <Tag
        content="3 days left"
        color="grey1000"
        tagColor="grey400"
        iconName="calendar"
        iconSize="s16"
        fontSize="12"
      />
      <Tag
        content="New"
        color="grey1000"
        tagColor="tangerine1000"
        uppercase
        fontSize="11"
        fontWeight="bold"
      />
    </View>
  ))
  .add('Choices', () => <Choices />)
  .add('Waiting', () => (
    <View style={column}>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: spacing.sm }}>
        <Skeleton shape="circle" width={48} />
        <View style={{ flex: 1 }}>
          <Skeleton shape="rect" height={48} />
        </View>
      </View>
      <Skeleton shape="rect" height={160} />
      <View style={{ height: 120 }}>
        <Loader />
      </View>
    </View>
  ))
  .add('Lists', () => (
    <View style={column}>
      <ListCard
        header="Colleagues"
        items={people}
        renderItem={({ item }) => (
          <View style={[row, { padding: spacing.sm }]}>
            <Avatar size="s32" label={item} />
            <TextComponent fontSize="16">{item}</TextComponent>
          </View>
        )}
      />
      <Expandable
        initial
        header={isOpen => (
          <TextComponent style={{ padding: spacing.sm }}>
            {isOpen ? 'Press to close' : 'Press to open'}
          </TextComponent>
        )}
        footer={() => <TextComponent style={{ padding: spacing.sm }}>Footer</TextComponent>}
      >
        <TextComponent style={{ padding: spacing.sm }}>Body</TextComponent>
      </Expandable>
    </View>
  ))
  .add('Messages', () => (
    <View style={column}>
      <Banner>
        <TextComponent>Your answers will be totally anonymous</TextComponent>
      </Banner>
      <View style={{ height: 200 }}>
        <CenteredMessage
          content="Für den ausgewählten Zeitraum sind keine Abwesenheiten vorhanden"
          button={<Button size="300" variant="ghost" title="Alle anzeigen" onPress={() => {}} />}
        />
      </View>
    </View>
  ))
