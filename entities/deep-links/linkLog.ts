import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {maskLinkData} from '@vandro/utils'

const at = (level: 'info' | 'warn' | 'error') => (message: string, msgData: Record<string, unknown>) =>
  logger[level](
    {msgData: maskLinkData(msgData), tags: [DomainEnum.KE_CORE]},
    `${LogTags.DeepLink} ${message}`,
  )

export const linkLog = {info: at('info'), warn: at('warn'), error: at('error')}
