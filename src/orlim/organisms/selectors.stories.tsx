/*
 * Shows the selectors in the catalogue: lists and a day picker in a sheet, and a sectioned list on
 * its own. The sheet stories keep the chosen value in local state and open their sheet through a
 * ref from a button that shows this value.
 */
import { useRef, useState } from 'react'

import { Button } from '@/orlim/atoms/Button'
import { Container } from '@/orlim/catalogue/decorators'
import { phrases } from '@/orlim/catalogue/placeholders'
import { StoryCollection } from '@/orlim/catalogue/story'

import type { BottomSheetHandle } from './BottomSheet'
import { BottomSheetSelector } from './BottomSheetSelector'
import { SectionedSelectableList } from './SectionedSelectableList'

/**
 * The phrases are doubled for a longer list. Each id is the index in the doubled list, so equal
 * titles stay distinct and items[value] finds the chosen one.
 */
const items = phrases.concat(phrases).map((title, id) => ({ id, title }))

function ItemSelector({ searchable }: { searchable: boolean }) {
  const sheet = useRef<BottomSheetHandle>(null)
  const [value, setValue] = useState(1)
  return (
    <>
      <Button title={items[value]?.title} onPress={() => sheet.current?.open()} />
      <BottomSheetSelector
        ref={sheet}
        type="list"
        listTitle="Category"
        items={items}
        searchable={searchable}
        value={value}
        onItemSelected={id => {
          setValue(id)
          sheet.current?.close()
        }}
      />
    </>
  )
}

function DaySelector() {
  const sheet = useRef<BottomSheetHandle>(null)
  // Months count from 0, so this is 17 May 2024, and the earliest day offered is the 6th.
  const [date, setDate] = useState(new Date(2024, 4, 17))
  return (
    <>
      <Button title={date.toDateString()} onPress={() => sheet.current?.open()} />
      <BottomSheetSelector
        ref={sheet}
        type="dayPicker"
        date={date}
        minimumDate={new Date(2024, 4, 6)}
        onDateSelected={setDate}
      />
    </>
  )
}

/**
 * The sectioned list has a fixed selection and ignores presses. Its last section has no title, to
 * show rows without a heading.
 */
export const selectors = new StoryCollection('Selectors', Container)
  .add('List in a sheet', () => <ItemSelector searchable={false} />)
  .add('List with search in a sheet', () => <ItemSelector searchable />)
  .add('Day in a sheet', () => <DaySelector />)
  .add('In sections', () => (
    <SectionedSelectableList
      sections={[
        {
          title: 'Status',
          data: ['Approved', 'Pending', 'Rejected'].map(title => ({ value: title, title })),
        },
        { title: 'Type', data: ['Holidays', 'Sick leave'].map(title => ({ value: title, title })) },
        { data: [{ value: 'none', title: 'Without a heading' }] },
      ]}
      selected="Pending"
      onSelected={() => {}}
    />
  ))
