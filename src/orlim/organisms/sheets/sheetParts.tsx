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

export const plainParts: SheetParts = {
  FlatList: props => <FlatList {...props} />,
  SectionList: props => <SectionList {...props} />,
  ScrollView: props => <ScrollView {...props} />,
  TextInput: props => <TextInput {...props} />,
}

export const SheetPartsContext = createContext(plainParts)

/**
 * Lists and inputs for content that may stand in a sheet. There they share the finger and the keyboard with the
 * sheet; anywhere else they are the plain ones.
 */
export const useSheetParts = () => useContext(SheetPartsContext)
