/**
 * The methods of the mobile API by name, for the app and for the stand. A feature lists its own in a `mobileMethods.ts`:
 *
 *     declare module '@vandro/network/mobileApi/mobileContract' {
 *       interface MobileMethods {
 *         loadAvatar: {data: {crop: boolean}; file: 'avatar'; answer: {url: string}}
 *       }
 *     }
 *
 * A method without `data` takes nothing, and one without `answer` gives nothing to read. `file` names the form's part
 * that carries a file.
 */
// biome-ignore lint/suspicious/noEmptyInterface: it is filled by the features.
export interface MobileMethods {}

export type MobileMethod = keyof MobileMethods

export type NoData = {none?: never}

export type DataOf<Method extends MobileMethod> = MobileMethods[Method] extends {
  data: infer Data extends object
}
  ? Data
  : NoData

export type AnswerOf<Method extends MobileMethod> = MobileMethods[Method] extends {answer: infer Answer}
  ? Answer
  : unknown

export type FilePartOf<Method extends MobileMethod> = MobileMethods[Method] extends {
  file: infer Name extends string
}
  ? Name
  : never

/** The data may be left out only where none of its fields is required. */
export type WithData<Method extends MobileMethod, Rest extends unknown[]> =
  Partial<DataOf<Method>> extends DataOf<Method>
    ? [data?: DataOf<Method>, ...Rest]
    : [data: DataOf<Method>, ...Rest]
