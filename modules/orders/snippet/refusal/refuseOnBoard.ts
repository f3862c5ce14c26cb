/*
 * Starts the request, the delayed collapse of the row and the owner's snackbar together, then
 * waits for the server. A failure brings the row back and drops the snackbar.
 */
import {LogTags} from '@vandro/ke-logger'
import {LIST_TAGS} from '~/entities/ke-orders-entity'
import {requestRefuse} from './refuseRequests'
import {type Swipe, undoSwipe} from './Swipe'

const COLLAPSE_DELAY_MS = 600

const FAILURE_LOG = {tags: LIST_TAGS, message: `${LogTags.OrderListingCard} Failed to refuse order.`}

/** The board's quick refusal: the order goes at once, and comes back if the server doesn't refuse it. */
export async function refuseOnBoard(swipe: Swipe) {
  const {orderId, row, events, onRefuse} = swipe
  const request = requestRefuse(orderId, FAILURE_LOG)
  const collapsing = setTimeout(row.collapse, COLLAPSE_DELAY_MS)
  // After an undo the row is already restored, so a failure that arrives later must not restore it
  // again.
  let isUndone = false

  const dropSnackbar = onRefuse({
    orderId,
    refuseReasonIds: [],
    // Waits for the server's answer, so a failed refusal isn't reported as confirmed.
    logRefuseConfirm: () => void request.isRefused.then(isRefused => isRefused && events.confirm()),
    undoRefuse() {
      isUndone = true
      clearTimeout(collapsing)
      undoSwipe(swipe, request)
    },
  })

  if ((await request.isRefused) || isUndone) return
  clearTimeout(collapsing)
  row.restore()
  dropSnackbar?.()
}
