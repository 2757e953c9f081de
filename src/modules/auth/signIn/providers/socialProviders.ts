/** Accounts elsewhere that people can sign in with, and what each is called by whom. */
export const SOCIAL_PROVIDERS = {
  apple: {
    /** In analytics. */
    name: 'apple',
    /** The end of the key of its error message. */
    error: 'apple_error',
    /** On the hosted sign-in page. */
    identityProvider: 'SignInWithApple',
    shouldAppear: false,
  },
  google: { name: 'google', error: 'google_error', identityProvider: 'Google', shouldAppear: true },
  microsoft: {
    name: 'microsoft',
    error: 'microsoft_error',
    identityProvider: 'Microsoft',
    shouldAppear: true,
  },
} as const

export type SocialProvider = (typeof SOCIAL_PROVIDERS)[keyof typeof SOCIAL_PROVIDERS]
