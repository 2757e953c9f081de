/*
 * Buttons that raise alerts through `showAlert`, one with two short answers and one with long
 * German ones.
 */
import { Button } from '@/orlim/atoms/Button'
import { Container } from '@/orlim/catalogue/decorators'
import { StoryCollection } from '@/orlim/catalogue/story'
import { showAlert } from '@/platform/alert'

/**
 * The destructive answer raises another alert from its own `onPress`, so this story also shows how
 * one alert follows on the answer to another.
 */
export const alerts = new StoryCollection('Alert', Container)
  .add('With two answers', () => (
    <Button
      title="Show"
      onPress={() =>
        showAlert('Delete this shift?', 'It disappears from your timesheet for good.', [
          { text: 'Cancel', style: 'cancel' },
          { text: 'Delete', style: 'destructive', onPress: () => showAlert('The shift is gone') },
        ])
      }
    />
  ))
  .add('With long answers', () => (
    <Button
      title="Show"
      onPress={() =>
        showAlert('Benachrichtigungen sind ausgeschaltet', 'Schalte sie in den Einstellungen ein.', [
          { text: 'Vielleicht später', style: 'cancel' },
          { text: 'Zu den Geräteeinstellungen' },
        ])
      }
    />
  ))
