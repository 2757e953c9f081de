import { View } from 'react-native'

import { Skeleton } from '@/orlim/atoms/Skeleton'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { getScreenWrapperStyle } from '@/orlim/foundations/tokens'

import { Fields } from '@/orlim/atoms/Fields'

/** The cards of the form, about as high as they will be. */
export const ShiftFormSkeleton = () => (
  <View aria-busy style={getScreenWrapperStyle()}>
    <Fields>
      <Skeleton shape="rect" height={2 * dimensions.s44} />
      <Skeleton shape="rect" height={120} />
      <Skeleton shape="rect" height={dimensions.s44} />
    </Fields>
  </View>
)
