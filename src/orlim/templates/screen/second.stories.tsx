/*
 * Catalogue entries for screens that lie above another one, drawn with `Providers` without
 * `firstLevel`. The args pass through `StackedScreen`: `loading` goes to `Screen`, the rest to
 * `ScreenProvider`. The stories differ only in their args, since none of them holds state.
 */
import { Providers } from '@/orlim/catalogue/Providers'
import type { Story, StoryDescription } from '@/orlim/catalogue/story'

import { Screen } from './Screen'
import { ScreenProvider } from './ScreenProvider'
import type { ScreenAction, ScreenSettings } from './types'

interface ScreenStoryProps extends ScreenSettings {
  loading: boolean
}

const StackedScreen = ({ loading, ...settings }: ScreenStoryProps) => (
  <Providers>
    <ScreenProvider {...settings}>
      <Screen loading={loading} />
    </ScreenProvider>
  </Providers>
)

const description: StoryDescription<ScreenStoryProps> = {
  title: 'Second & Third level screens',
  component: StackedScreen,
  argTypes: { title: { type: 'string', label: 'Title' }, loading: { type: 'boolean', label: 'Loading' } },
  args: { title: 'Request time off', loading: false },
}
export default description

export const BasicScreen: Story<ScreenStoryProps> = { args: {} }

export const ScreenWithSubtitle: Story<ScreenStoryProps> = {
  args: { subtitle: 'Wednesday 16 December', progress: { current: 2, total: 5 } },
}

/**
 * The value is the label in lower case, so "DNI" gives "dni"; labels within one list must differ
 * by more than case to keep their values apart.
 */
const toAction = (label: string, icon?: ScreenAction['icon']): ScreenAction => ({
  label,
  value: label.toLowerCase(),
  icon,
  onPress: () => {},
})

export const ScreenWithSingleAction: Story<ScreenStoryProps> = {
  args: { actions: [toAction('Delete', 'delete')] },
}

export const ScreenWithMultipleActions: Story<ScreenStoryProps> = {
  args: { actions: [toAction('DNI'), toAction('NIE'), toAction('Passport')] },
}
