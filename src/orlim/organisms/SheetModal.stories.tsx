/*
 * Shows the sheet modal with a title, a back arrow, a footer and more text than fits on a phone
 * screen, so that scrolling can be tried against the fixed parts. `Survey` owns the open state and
 * counts the calls of `onClose`, which makes it visible whether one closing is reported once.
 */
import { useState } from 'react'
import { View } from 'react-native'

import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Container } from '@/orlim/catalogue/decorators'
import { StoryCollection } from '@/orlim/catalogue/story'
import { spacing } from '@/orlim/foundations/tokens'

import { Modal } from './SheetModal'

const Footer = () => (
  <View style={{ padding: spacing.md }}>
    <Button title="Continue" onPress={() => {}} />
  </View>
)

/**
 * Built once when the module loads. The list never changes order, so the index will do as key.
 */
const paragraphs = Array.from({ length: 30 }, (_, index) => (
  <TextComponent
    key={index}
    fontSize="16"
    style={{ paddingHorizontal: spacing.lg, paddingVertical: spacing.xs }}
  >
    {index + 1}. How likely is it that you would recommend working here to a friend?
  </TextComponent>
))

function Survey() {
  const [isOpen, setIsOpen] = useState(false)
  const [closings, setClosings] = useState(0)
  return (
    <>
      <Button title="Open" onPress={() => setIsOpen(true)} />
      <TextComponent
        color="grey800"
        style={{ marginTop: spacing.md }}
      >{`Closed ${closings} times`}</TextComponent>
      <Modal
        open={isOpen}
        isLight
        hasBackArrow
        title="Your opinion"
        Footer={Footer}
        onGoBack={() => {}}
        onClose={() => {
          // The sheet leaves closing to a caller who passes `onClose`, so `open` has to be set to
          // false here.
          setIsOpen(false)
          setClosings(closings + 1)
        }}
      >
        {paragraphs}
      </Modal>
    </>
  )
}

export const sheetModals = new StoryCollection('Bottom Sheet Modal', Container).add('With a footer', () => (
  <Survey />
))
