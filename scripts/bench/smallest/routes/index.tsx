import { Text } from 'react-native'

/** The yardstick of `npm run bench`: what the tools themselves cost. */
export default function Smallest() {
  return <Text accessibilityRole="header">Smallest</Text>
}
