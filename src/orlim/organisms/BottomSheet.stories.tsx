/*
 * Shows the bottom sheet with its different heights and kinds of content. Each story mounts a
 * closed sheet beside a button that opens it through its handle, and a line of text counts the
 * closings, so that a missing or doubled close callback can be seen.
 */
import { useRef, useState } from 'react'
import { View } from 'react-native'

import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Container } from '@/orlim/catalogue/decorators'
import { StoryCollection } from '@/orlim/catalogue/story'
import { spacing } from '@/orlim/foundations/tokens'

import { BottomSheetComponent, type BottomSheetComponentProps, type BottomSheetHandle } from './BottomSheet'
import { useSheetParts } from './sheets/sheetParts'

/**
 * Text of a chosen length: a few paragraphs for a low sheet, 40 to make one scroll.
 */
function Paragraphs({ count }: { count: number }) {
  return (
    <View style={{ gap: spacing.md, padding: spacing.lg }}>
      {Array.from({ length: count }, (_, index) => (
        <TextComponent key={index} fontSize="16">
          {index + 1}. A sheet follows the finger, rests at its heights and goes when it is pulled down.
        </TextComponent>
      ))}
    </View>
  )
}

/**
 * A component of its own because `useSheetParts` has to be called from inside the sheet to get the
 * list that belongs there.
 */
function Rows() {
  const { FlatList } = useSheetParts()
  return (
    <FlatList
      data={Array.from({ length: 100 }, (_, index) => `Row ${index + 1}`)}
      keyExtractor={row => row}
      renderItem={({ item }) => (
        <TextComponent fontSize="16" style={{ padding: spacing.md }}>
          {item}
        </TextComponent>
      )}
    />
  )
}

/**
 * Takes the sheet's own props but `ref`, which it needs for its button. Its `closeCallback` stands
 * after the spread and so replaces one that a story passes.
 */
function Opener({ children, ...props }: Omit<BottomSheetComponentProps, 'ref'>) {
  const sheet = useRef<BottomSheetHandle>(null)
  const [closings, setClosings] = useState(0)
  return (
    <>
      <Button title="Open" onPress={() => sheet.current?.open()} />
      <TextComponent color="grey800" style={{ marginVertical: spacing.md }}>
        {`Closed ${closings} times`}
      </TextComponent>
      <BottomSheetComponent {...props} ref={sheet} closeCallback={() => setClosings(closings + 1)}>
        {children ?? <Paragraphs count={3} />}
      </BottomSheetComponent>
    </>
  )
}

/**
 * Without props a sheet has two heights, 40% and 90%. `initialyExpanded` opens it at index 2 - 1 =
 * 1, the higher one. The last story puts a whole opener into a sheet, so that the second sheet is
 * opened from within the first.
 */
export const bottomSheets = new StoryCollection('Bottom Sheet', Container)
  .add('Two heights', () => <Opener />)
  .add('Two heights, opened at the higher', () => <Opener initialyExpanded />)
  .add('As high as its content', () => <Opener fitContent cantExpand />)
  .add('As high as its content, expandable', () => <Opener fitContent />)
  .add('As high as its content, scrolling', () => <Opener fitContent scrollable />)
  .add('High', () => (
    <Opener high scrollable>
      <Paragraphs count={40} />
    </Opener>
  ))
  .add('With a list', () => (
    <Opener flatList>
      <Rows />
    </Opener>
  ))
  .add('Over another', () => (
    <Opener>
      <Paragraphs count={2} />
      <Opener fitContent cantExpand />
    </Opener>
  ))
