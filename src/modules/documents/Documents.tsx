import { createNativeStackNavigator } from 'expo-router/native-stack'

import { useHideBottomNavigationBar } from '@/core/hooks'
import { ROUTES, type Screens } from '@/core/navigation'
import { ChoicePicker } from '@/modules/custom_fields'
import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'

import { DocumentsProvider } from './records/DocumentsProvider'
import {
  DocumentPreview,
  DocumentsInSpace,
  DocumentsScreen,
  EditDocument,
  FileTypePicker,
  FolderWithDocuments,
} from './screens'

const Stack = createNativeStackNavigator<Screens>()

const editScreens: string[] = [
  ROUTES.documentEdit,
  ROUTES.documentEditFileType,
  ROUTES.documentCustomFieldsChoicePicker,
]

const readingScreens: string[] = [
  ROUTES.documentsScreen,
  ROUTES.documentsInSpace,
  ROUTES.documentsInFolderScreen,
  ROUTES.documentPreview,
]

interface DocumentsProps {
  /** Who is just being welcomed has no tabs yet. */
  fromWelcomeSpace?: boolean
}

/** The tab with somebody's own papers and those of the company. */
export default function Documents({ fromWelcomeSpace = false }: DocumentsProps) {
  useHideBottomNavigationBar(fromWelcomeSpace ? [...editScreens, ...readingScreens] : editScreens)
  return (
    <DocumentsProvider>
      <Stack.Navigator initialRouteName={ROUTES.documentsScreen} screenOptions={headerlessScreenOptions}>
        <Stack.Screen name={ROUTES.documentsScreen} component={DocumentsScreen} />
        <Stack.Screen name={ROUTES.documentsInSpace} component={DocumentsInSpace} />
        <Stack.Screen name={ROUTES.documentsInFolderScreen} component={FolderWithDocuments} />
        <Stack.Screen name={ROUTES.documentPreview} component={DocumentPreview} />
        <Stack.Screen name={ROUTES.documentEdit} component={EditDocument} />
        <Stack.Screen name={ROUTES.documentEditFileType} component={FileTypePicker} />
        <Stack.Screen name={ROUTES.documentCustomFieldsChoicePicker} component={ChoicePicker} />
      </Stack.Navigator>
    </DocumentsProvider>
  )
}
