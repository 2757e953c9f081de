/*
 * Shows the action modal in the catalogue with one button and with two. `OverlayStage` takes the
 * `visible` control and hands the story its own `isVisible` and `hide`, so the modal can be closed
 * from within although the story's args stay as they are.
 */
import { Container } from '@/orlim/catalogue/decorators'
import { OverlayStage } from '@/orlim/catalogue/OverlayStage'
import type { Story, StoryDescription } from '@/orlim/catalogue/story'

import { ActionModal, type ActionModalProps } from './ActionModal'

const description: StoryDescription<ActionModalProps> = {
  title: 'Action Modal',
  component: ActionModal,
  decorators: [Container],
  argTypes: {
    visible: { type: 'boolean' },
    title: { type: 'string' },
    description: { type: 'string' },
    cta: { type: 'string' },
    onPress: { action: 'onCta' },
    close: { action: 'close' },
  },
  parameters: { controls: { exclude: /variant/ } },
}
export default description

/**
 * Starts hidden, so that the modal doesn't cover the catalogue at once.
 */
export const Default: Story<ActionModalProps> = {
  args: {
    visible: false,
    title: 'Autofill previous blank shifts',
    description:
      'This action will fill in the timesheet for all the blank shifts until today, according to the planned shifts.',
    cta: 'Confirm autofill',
  },
  // `visible` and `close` are taken out of the props because the stage's own versions replace
  // them.
  render: ({ visible, close, ...props }) => (
    <OverlayStage visible={visible}>
      {(isVisible, hide) => (
        <ActionModal
          {...props}
          visible={isVisible}
          close={() => {
            // The catalogue hears of the closing, then the stage hides the modal. Without `hide`
            // it would stay open.
            close()
            hide()
          }}
        />
      )}
    </OverlayStage>
  ),
}

/**
 * The second button needs both its text and an action, hence the empty function.
 */
export const WithSecondaryAction: Story<ActionModalProps> = {
  args: { ...Default.args, secondaryCta: 'Cancel autofill', secondaryCtaOnPress: () => {} },
  render: Default.render,
}
