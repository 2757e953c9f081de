export { EmojiPickerBS as default } from '@/modules/communities'
