import { createContext, type ReactElement, type RefObject, useContext } from 'react'
import {
  FlatList,
  type FlatListProps,
  ScrollView,
  type ScrollViewProps,
  SectionList,
  type SectionListProps,
  TextInput,
  type TextInputProps,
} from 'react-native'

export interface SheetParts {
  FlatList: <Item>(props: FlatListProps<Item>) => ReactElement
  SectionList: <Item, Section>(props: SectionListProps<Item, Section>) => ReactElement
  ScrollView: (props: ScrollViewProps & { ref?: RefObject<ScrollView | null> }) => ReactElement
  TextInput: (props: TextInputProps & { ref?: RefObject<TextInput | null> }) => ReactElement
}

/**
 * Android reads what stands in a field, or else its placeholder, in place of its name. It reads the hint as well, which
 * then begins with the name.
 */
export function keepName<Props extends TextInputProps>(props: Props): Props {
  const { accessibilityLabel: name, accessibilityHint: hint, value, placeholder } = props
  const isReplaced = (value || placeholder || name) !== name
  return { ...props, accessibilityHint: [isReplaced && name, hint].filter(Boolean).join(', ') || undefined }
}

export const plainParts: SheetParts = {
  FlatList: props => <FlatList {...props} />,
  SectionList: props => <SectionList {...props} />,
  ScrollView: props => <ScrollView {...props} />,
  TextInput: props => <TextInput {...keepName(props)} />,
}

export const SheetPartsContext = createContext(plainParts)

/**
 * Lists and inputs for content that may stand in a sheet. There they share the finger and the keyboard with the
 * sheet; anywhere else they are the plain ones.
 */
export const useSheetParts = () => useContext(SheetPartsContext)
