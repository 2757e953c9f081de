/*
 * Shows a sheet with the holders of a group of equal shifts, where one can be searched for and
 * picked, and hands the picked shift to onSubmit. Only the shift's id is kept as state: the shift
 * is looked up in requestedShift on each render, and the details, the checked row and the button
 * follow from that.
 */
import { type Ref, useMemo, useState } from 'react'

import { log, logEvents } from '@/core/analytics'
import { i18n, useTranslation } from '@/core/i18n'
import type { SelectableSwapShiftFragment } from '@/data/graphql/generated/fragments/SelectableSwapShift'
import { PlannedShiftModel } from '@/data/stores/planning'
import { CenteredMessage } from '@/orlim/atoms/CenteredMessage'
import { SearchInput } from '@/orlim/molecules/SearchInput'
import type { BottomSheetHandle } from '@/orlim/organisms/BottomSheet'
import { LongList } from '@/orlim/organisms/LongList'

import { NewShiftDetails } from '../../components/NewShiftDetails'
import { ChoiceList, Choices, ChoiceSheet } from '../ChoiceSheet'
import type { SelectableSwapShift } from '../selectableShifts/SelectableSwapShift'
import { EmployeeOption } from './EmployeeOption'

interface SelectTeammateProps {
  ref?: Ref<BottomSheetHandle>
  requestedShift: SelectableSwapShift
  onSubmit: (shift: SelectableSwapShiftFragment) => void
  onClose: () => void
}

/** Chooses one of those who hold the same shift. */
export function SelectTeammate({ ref, onClose, ...choices }: SelectTeammateProps) {
  return (
    <ChoiceSheet ref={ref} onClose={onClose}>
      <Teammates {...choices} />
    </ChoiceSheet>
  )
}

const nameOf = ({ access }: SelectableSwapShiftFragment) => access?.fullName ?? ''

function Teammates({ requestedShift, onSubmit }: Pick<SelectTeammateProps, 'requestedShift' | 'onSubmit'>) {
  const { t } = useTranslation()
  const [search, setSearch] = useState('')
  const [chosenId, setChosenId] = useState<number>()

  const { shifts } = requestedShift
  // Looked up among all shifts of the group, not just those that match the search, so typing on
  // doesn't undo a choice. If the shift has left the group, nothing counts as chosen.
  const chosen = shifts.find(({ id }) => id === chosenId)
  // Until somebody is chosen, the first shift stands for the group; an empty group shows no
  // details.
  const shown = chosen ?? shifts[0]
  const shift = useMemo(() => shown && PlannedShiftModel.buildFromSelectableSwapShift(shown), [shown])
  // Holders without a name are left out whatever the search. The filter makes a new array, so
  // sorting it leaves the order of requestedShift.shifts alone.
  const teammates = shifts
    .filter(member => nameOf(member) && nameOf(member).toLowerCase().includes(search.toLowerCase()))
    .sort((one, other) => nameOf(one).localeCompare(nameOf(other), i18n.locale))

  const handleSubmit = () => {
    if (!chosen) return
    log(logEvents.shifts.selectShiftTeammate)
    onSubmit(chosen)
  }

  return (
    <Choices
      buttonTitle={t('screens.shifts.actions.select_teammate')}
      isChosen={chosen !== undefined}
      onPressButton={handleSubmit}
    >
      {shift && <NewShiftDetails shift={shift} />}
      <SearchInput search={search} setSearch={setSearch} />
      <ChoiceList>
        <LongList
          items={teammates}
          renderItem={({ item: { id, employee } }) => (
            <EmployeeOption
              id={id}
              employeeId={employee?.id}
              isChecked={id === chosenId}
              onPress={setChosenId}
            />
          )}
          empty={<CenteredMessage content={t('employees_filter.no_results')} />}
        />
      </ChoiceList>
    </Choices>
  )
}
