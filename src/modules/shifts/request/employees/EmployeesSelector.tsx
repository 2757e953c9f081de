/*
 * Lets one tick employees in a searchable list inside a sheet. The selection lives with the
 * caller: a tap passes the new array to onSubmit, and the rows are ticked once it comes back as
 * selectedValues. The search text is kept here and is gone when the sheet is taken away.
 */
import { type Ref, useState } from 'react'

import { useTranslation } from '@/core/i18n'
import { CenteredMessage } from '@/orlim/atoms/CenteredMessage'
import { ChosenMark } from '@/orlim/icons/marks'
import { ListRow } from '@/orlim/molecules/ListRow'
import { ListSkeleton } from '@/orlim/molecules/ListSkeleton'
import { SearchInput } from '@/orlim/molecules/SearchInput'
import type { BottomSheetHandle } from '@/orlim/organisms/BottomSheet'
import { LongList } from '@/orlim/organisms/LongList'

import { ChoiceList, Choices, ChoiceSheet } from '../ChoiceSheet'
import { useFoundEmployees } from './useFoundEmployees'

interface EmployeesSelectorProps {
  ref?: Ref<BottomSheetHandle>
  /**
   * Days as the backend writes them, such as 2031-05-07. They go into the query as they are.
   */
  startAt: string
  endAt: string
  /** The ids of the employees who are chosen. The caller keeps them. */
  selectedValues: readonly number[]
  /**
   * Gets the whole new selection, not just the id that was tapped.
   */
  onSubmit: (values: number[]) => void
  /**
   * Called when the sheet is dismissed and when its button is pressed.
   */
  onClose: () => void
}

/** Narrows the shifts down to those of some employees. */
export function EmployeesSelector({ ref, onClose, ...choices }: EmployeesSelectorProps) {
  return (
    <ChoiceSheet ref={ref} onClose={onClose}>
      <Employees {...choices} onClose={onClose} />
    </ChoiceSheet>
  )
}

function Employees({
  startAt,
  endAt,
  selectedValues,
  onSubmit,
  onClose,
}: Omit<EmployeesSelectorProps, 'ref'>) {
  const { t } = useTranslation()
  const [search, setSearch] = useState('')
  const { items, narrowedBy, loading, nextPage } = useFoundEmployees({ startAt, endAt }, search)

  // With 3 and 7 chosen, tapping 7 passes on [3], and tapping 5 passes on [3, 7, 5]. It is a new
  // array both times, because the caller's own must not be changed.
  const toggle = (value: number) =>
    onSubmit(
      selectedValues.includes(value)
        ? selectedValues.filter(selected => selected !== value)
        : [...selectedValues, value],
    )

  // The button is off while nobody is chosen, so clearing the filter means unticking everybody and
  // dismissing the sheet.
  return (
    <Choices
      buttonTitle={t(
        selectedValues.length > 1
          ? 'screens.shifts.actions.select_teammates'
          : 'screens.shifts.actions.select_teammate',
      )}
      isChosen={selectedValues.length > 0}
      onPressButton={onClose}
    >
      <SearchInput search={search} setSearch={setSearch} />
      <ChoiceList>
        <LongList
          items={items}
          narrowedBy={narrowedBy}
          renderItem={({ item: { id, label, img } }) => {
            const isSelected = selectedValues.includes(id)
            return (
              <ListRow
                avatar={{ avatarUri: img }}
                title={label}
                titleProps={{ color: isSelected ? 'viridian1200' : 'grey1000' }}
                end={isSelected ? <ChosenMark /> : null}
                accessibilityRole="checkbox"
                aria-checked={isSelected}
                onPress={() => toggle(id)}
              />
            )
          }}
          isLoading={loading}
          skeleton={<ListSkeleton start="avatar" />}
          empty={<CenteredMessage content={t('employees_filter.no_results')} />}
          nextPage={nextPage}
        />
      </ChoiceList>
    </Choices>
  )
}
