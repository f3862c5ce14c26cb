import {MAP_TAGS} from '~/entities/ke-orders-entity'
import {requestRefuse} from '../snippet/refusal/refuseRequests'
import {type Swipe, undoSwipe} from '../snippet/refusal/Swipe'

const FAILURE_LOG = {tags: MAP_TAGS, message: 'Failed to refuse order.'}

/** The map's quick refusal: unlike the board's, it waits for the server before the order goes. */
export async function refuseOnMap(swipe: Swipe) {
  const {orderId, row, events, onRefuse} = swipe
  const request = requestRefuse(orderId, FAILURE_LOG)
  if (!(await request.isRefused)) return row.restore()

  onRefuse({
    orderId,
    refuseReasonIds: [],
    logRefuseConfirm: events.confirm,
    undoRefuse: () => undoSwipe(swipe, request),
  })
  row.collapse()
}
