import type {FilePart} from '~/platform/http/contract'

/** Whether a call goes with the session. */
export enum AuthorizationPolicy {
  REQUIRED = 0,
  /** With it when somebody is signed in. */
  OPTIONAL = 1,
  NONE = 2,
}

export const CODE_CAN_PRINT_MSG = 'CAN_PRINT_MSG'
const ERROR_LEVEL_ERR = 'err'
export const ERROR_LEVEL_WARN = 'warn'

/** The server refuses the format of an attached file with this id. */
export const NOT_ALLOWED_FILE_FORMAT_ID = 1553165195

export interface ApiV2Meta {
  method: string
  store_src: string
  ui_type: string
  ui_app: string
  ui_ver: string
  ui_os: string | number
  codepush_version: string | null
  native_version: string | null
}

export interface ApiV2File<Key extends string = string> {
  /** The name of the form's part. */
  key: Key
  data: FilePart
}

export interface ApiV2Answer<Data = unknown> {
  data: Data
  errors?: ApiV2ErrorItem[] | null
}

export interface ApiV2ErrorItem {
  id?: number
  title?: string
  /** Written for the specialist. */
  detail?: string
  type?: typeof ERROR_LEVEL_ERR | typeof ERROR_LEVEL_WARN
  compoundDetail?: string
}
