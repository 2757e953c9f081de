/*
 * Shows `Modal` in the component catalogue. The `visible` control goes to `OverlayStage`, which
 * hands back the visibility that the modal really gets and a function to hide it.
 */
import type { PropsWithChildren } from 'react'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Container } from '@/orlim/catalogue/decorators'
import { OverlayStage } from '@/orlim/catalogue/OverlayStage'
import type { Story, StoryDescription } from '@/orlim/catalogue/story'
import { spacing } from '@/orlim/foundations/tokens'

import { Modal, type ModalProps } from './Modal'

type Props = PropsWithChildren<ModalProps>

const sample = (
  <>
    <TextComponent fontSize="20" fontWeight="semibold">
      Hey, I am your modal
    </TextComponent>
    <TextComponent fontSize="16" color="grey800" style={{ marginTop: spacing.xs }}>
      Please put content on me. Lorem ipsum dolor sit amet, consectetur adipiscing elit. Phasellus ac enim
      erat. Praesent nec eleifend sapien, eu maximus erat.
    </TextComponent>
  </>
)

/**
 * A select can only offer names, so `mapping` turns the word 'sample' into the element itself.
 * `Default` sets no children, so until it is chosen the box holds just its cross.
 */
const description: StoryDescription<Props> = {
  title: 'Modal',
  component: Modal,
  decorators: [Container],
  argTypes: {
    visible: { type: 'boolean' },
    close: { action: 'close' },
    children: { control: { type: 'select' }, options: ['sample'], mapping: { sample } },
  },
  parameters: { controls: { exclude: /variant/ } },
}
export default description

export const Default: Story<Props> = {
  args: { visible: false },
  render: ({ visible, close, children }) => (
    <OverlayStage visible={visible}>
      {(isVisible, hide) => (
        <Modal
          visible={isVisible}
          close={() => {
            // This only reports the press as an action. The modal takes its visibility from the
            // stage, so without `hide` it would stay open.
            close()
            hide()
          }}
        >
          {children}
        </Modal>
      )}
    </OverlayStage>
  ),
}
