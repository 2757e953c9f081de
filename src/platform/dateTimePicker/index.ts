import type { PickDateTime } from './types'

export const pickDateTime: PickDateTime = async ({ labels: _labels, ...request }) => {
  const { DateTimePickerAndroid } = await import('@react-native-community/datetimepicker')
  return new Promise(resolve =>
    DateTimePickerAndroid.open({
      ...request,
      onChange: ({ type }, date) => resolve(type === 'set' ? date : undefined),
    }),
  )
}
