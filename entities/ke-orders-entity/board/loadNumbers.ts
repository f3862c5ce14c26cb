import {createLoadCounter} from '@vandro/ke-common/account/accountState'

/** Rises when a first-page load or a refresh starts: only the newest writes its page, session and failure. */
export const loadNumber = createLoadCounter()

/** Rises when a first page replaces the board: a further page or a count for an earlier board is dropped. */
export const boardNumber = createLoadCounter()
