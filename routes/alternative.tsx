import { Text } from 'react-native'

/** Nothing leads here. It shows that the server hands out pages beside the first. */
export default function Page() {
  return <Text>Home page</Text>
}
