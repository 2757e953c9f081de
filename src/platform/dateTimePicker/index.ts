import type { DismissDateTimePicker, PickDateTime } from './types'

export const pickDateTime: PickDateTime = async ({ labels: _labels, ...request }) => {
  const { DateTimePickerAndroid } = await import('@react-native-community/datetimepicker')
  return new Promise(resolve =>
    DateTimePickerAndroid.open({
      ...request,
      onValueChange: (_event, date) => resolve(date),
      onDismiss: () => resolve(undefined),
      onError: () => resolve(undefined), // the app has left the screen meanwhile
    }),
  )
}

export const dismissDateTimePicker: DismissDateTimePicker = mode =>
  void import('@react-native-community/datetimepicker')
    .then(({ DateTimePickerAndroid }) => DateTimePickerAndroid.dismiss(mode))
    .catch(() => {}) // the app is just leaving the screen, and the dialog with it
