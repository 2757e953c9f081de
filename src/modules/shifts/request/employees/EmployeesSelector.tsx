import { type Ref, useState } from 'react'

import { useDebounce } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { CenteredMessage } from '@/orlim/atoms/CenteredMessage'
import { TokenIcon } from '@/orlim/icons/TokenIcon'
import { ListRow } from '@/orlim/molecules/ListRow'
import { ListSkeleton } from '@/orlim/molecules/ListSkeleton'
import { SearchInput } from '@/orlim/molecules/SearchInput'
import type { BottomSheetHandle } from '@/orlim/organisms/BottomSheet'
import { LongList } from '@/orlim/organisms/LongList'

import { ChoiceList, Choices, ChoiceSheet } from '../ChoiceSheet'
import { type EmployeeOption, useEmployeesOptions } from './useEmployeesOptions'

export const MAX_ITEMS_PER_PAGE = 15
const SEARCH_DELAY = 500

interface EmployeesSelectorProps {
  ref?: Ref<BottomSheetHandle>
  startAt: string
  endAt: string
  /** The ids of the employees who are chosen. The caller keeps them. */
  selectedValues: readonly number[]
  onSubmit: (values: number[]) => void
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

/** The options of all pages so far. They stay until another search has been asked for. */
function useOptions(days: { startAt: string; endAt: string }, search: string) {
  const [pages, setPages] = useState({ search, page: 1, earlier: [] as EmployeeOption[] })
  const { page, earlier } = pages.search === search ? pages : { page: 1, earlier: [] }
  const { employeesOptions, loading, hasMorePages, hasFailed, refetch } = useEmployeesOptions({
    ...days,
    search: search || undefined,
    page,
    perPage: MAX_ITEMS_PER_PAGE,
  })
  const options = [...earlier, ...employeesOptions]
  return {
    options: options.map((option, id) => ({ ...option, id })),
    isLoading: loading,
    hasFailed,
    refetch,
    loadMore: () => {
      if (!loading && hasMorePages) setPages({ search, page: page + 1, earlier: options })
    },
  }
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
  const sentSearch = useDebounce<string | undefined>({
    value: search,
    delay: SEARCH_DELAY,
    notDelayIf: undefined,
  })
  const { options, isLoading, hasFailed, refetch, loadMore } = useOptions(
    { startAt, endAt },
    sentSearch ?? '',
  )

  const toggle = (value: number) =>
    onSubmit(
      selectedValues.includes(value)
        ? selectedValues.filter(selected => selected !== value)
        : [...selectedValues, value],
    )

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
          items={options}
          renderItem={({ item: { label, value, img } }) => {
            const isSelected = selectedValues.includes(value)
            return (
              <ListRow
                avatar={{ avatarUri: img }}
                title={label}
                titleProps={{ color: isSelected ? 'viridian1200' : 'grey1000' }}
                end={isSelected ? <TokenIcon name="check" color="viridian1000" size="s24" /> : null}
                accessibilityRole="checkbox"
                aria-checked={isSelected}
                onPress={() => toggle(value)}
              />
            )
          }}
          isLoading={isLoading}
          isLoadingMore={isLoading}
          skeleton={<ListSkeleton start="avatar" />}
          empty={<CenteredMessage content={t('employees_filter.no_results')} />}
          hasFailed={hasFailed}
          onRetry={refetch}
          onEndReached={loadMore}
        />
      </ChoiceList>
    </Choices>
  )
}
