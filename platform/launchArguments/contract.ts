/**
 * What automated runs start the app with. Any app on the phone can start this one with arguments of its choice, so
 * nothing that matters may follow from them in a release build.
 *
 * Until there is a screen, none are given. Android takes them from it, and would stop the whole script for up to 20 s
 * to wait for one, also in the background task of a push, which has none.
 */
export interface LaunchArguments {
  /** The app's root component is being drawn. */
  noteScreen(): void
  text(name: string): string | undefined
  /** Nothing when the argument is missing or is no number. */
  number(name: string): number | undefined
  /** Whether the argument was given and is not "false" or "0". */
  isOn(name: string): boolean
}
