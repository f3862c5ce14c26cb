export type OsName = 'android' | 'ios'

export interface Os {
  /** The phone that the app runs on. A browser counts as an Android phone, or with "?os=ios" as an iPhone. */
  readonly name: OsName
  /** Android: the API level, a number. iOS: a text such as "18.2". */
  readonly version: number | string
  /** The value for this phone: `os.select({ios: 1, android: 2})`. */
  select<T>(values: Record<OsName, T>): T
}
