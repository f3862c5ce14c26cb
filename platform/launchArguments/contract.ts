/**
 * What automated runs start the app with. Any app on the phone can start this one with arguments of its choice, so
 * nothing that matters may follow from them in a release build.
 *
 * Android reads them from the first screen: in the background task of a push, without a screen, reading waits.
 */
export interface LaunchArguments {
  text(name: string): string | undefined
  /** Nothing when the argument is missing or is no number. */
  number(name: string): number | undefined
  /** Whether the argument was given and is not "false" or "0". */
  isOn(name: string): boolean
}
