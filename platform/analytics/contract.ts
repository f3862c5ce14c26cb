/**
 * Takes screen views and named events, and the id of the user they belong to.
 */
export interface Analytics {
  logScreenView(params: {screen_name: string}): Promise<void>
  logEvent(name: string, params: Record<string, unknown>): Promise<void>
  setUserId(id: string | null): Promise<void>
}
