import type { NativeStackNavigationProp, NativeStackScreenProps } from 'expo-router/native-stack'
import { useNavigation } from 'expo-router/react-navigation'

/** The signed-out screens, by the names in `ROUTES`, and what each has to be told. */
export type SignedOutScreens = {
  LoginScreen: undefined
  SAMLLoginScreen: undefined
  PasswordExpiredLoginScreen: { username: string }
  /** `session` is the handle that came with the platform's question for the code. */
  MFALoginScreen: { username: string; session: string }
}

export type SignedOutScreenProps<Name extends keyof SignedOutScreens> = NativeStackScreenProps<
  SignedOutScreens,
  Name
>

export const useSignedOutNavigation = () => useNavigation<NativeStackNavigationProp<SignedOutScreens>>()
