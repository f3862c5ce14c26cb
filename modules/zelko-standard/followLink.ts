import {chooseErrorLogLevel, DomainEnum} from '@vandro/ke-logger'
import {openLink} from '@vandro/utils-rn'

/** Hands a link of the server, if it gave one, to the system. The app's own links come back to its link handler. */
export function followLink(link: string | null | undefined) {
  if (link)
    openLink(link).catch(error =>
      chooseErrorLogLevel({error, tags: [DomainEnum.KE_ORDER]}, 'Failed to open a link'),
    )
}
