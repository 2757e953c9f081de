// A .tsx like the browser's file: the bundler takes any .ts before it, whatever the platform.
export { RefreshControl } from 'react-native'
