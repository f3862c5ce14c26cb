import {chooseErrorLogLevel, DomainEnum, LogTags} from '@vandro/ke-logger'

export const LOG_DOMAINS = [DomainEnum.KE_PROFILE, DomainEnum.KE_PROFILE_SERVICES]

/** Logs at the level that the `error` among the data carries, else as an error. */
const loggerOf =
  (prefix: string) =>
  (text: string, data: object = {}) =>
    chooseErrorLogLevel({...data, tags: LOG_DOMAINS}, `${prefix} ${text}`)

export const logEditFailure = loggerOf(LogTags.SpecialtiesEditor.EditMode)
export const logViewFailure = loggerOf(LogTags.SpecialtiesEditor.ViewMode)
