export { StartPage as default } from '@/core/shell/StartPage'
