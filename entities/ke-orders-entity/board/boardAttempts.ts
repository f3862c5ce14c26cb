import {createAttempts} from '@vandro/ke-common/account/accountState'

/** Only the newest load or refresh of the first page writes its page, session and failure. */
export const firstPageLoads = createAttempts()

/** Each first page begins another board: a further page or a count for an earlier one is dropped. */
export const boards = createAttempts()
