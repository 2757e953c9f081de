import { lateComponent } from '@/core/hooks'

export { CompanyPost } from './components/card/CompanyPost'
export { POST_TYPES } from './records/postTypes'
export { PostShowWithCommunitiesProvider } from './screens'
export const EmojiPickerBS = lateComponent(() => import('./emojiPicker/EmojiPickerBS'))
export const CommunitiesNavigator = lateComponent(() => import('./CommunitiesNavigator'))
