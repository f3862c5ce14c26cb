import {createManageablePromise} from '@vandro/utils'

/** Until then an update may start the script anew: what a click or a link is to open would be lost, or opened twice. */
export const {promise: whenUncovered, res: noteUncovered} = createManageablePromise()
