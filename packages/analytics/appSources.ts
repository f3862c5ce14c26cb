/** What analytics and diagnostics need of rooms that import them in turn. Start-up fills it. */
interface AppSources {
  /** The empty text while no profile is loaded. */
  getProfileId(): string
  /** Answers only once the navigation is drawn. */
  getCurrentRoute(): Promise<{name: string} | undefined>
  pushAddTag(name: string, value?: string): Promise<void>
  /** The first day's active minutes up to now; 0 on other days, and once enough of them have been counted. */
  updateAppStartDayTotalActiveTime(): Promise<number>
}

export const appSources: AppSources = {
  getProfileId: () => '',
  getCurrentRoute: async () => undefined,
  pushAddTag: async () => {},
  updateAppStartDayTotalActiveTime: async () => 0,
}

export function setAppSources(sources: Partial<AppSources>) {
  Object.assign(appSources, sources)
}
