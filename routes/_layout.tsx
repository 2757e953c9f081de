export { default } from '@/shell/root/App'

/** A page that is opened directly lies over the index page, which going back then leads to. */
export const unstable_settings = { initialRouteName: 'index' }
