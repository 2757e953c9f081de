import type { PickDateTime } from './types'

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
