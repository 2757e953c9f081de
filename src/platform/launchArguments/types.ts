/** The arguments that the app was started with, as the texts that were given. */
export type ReadLaunchArguments = () => Record<string, string>
