import {useOnFirstRender} from '@vandro/hooks'
import {LogTags, logger} from '@vandro/ke-logger'
import {type BoardListRow, LIST_TAGS} from '~/entities/ke-orders-entity'

/** Draws nothing. The stories' position ends here too: their row is a part of the header. */
export function UnsupportedRow({row}: {row: BoardListRow}) {
  useOnFirstRender(() =>
    logger.error(
      {msgData: {key: row.key, itemIndex: row.itemIndex}, tags: LIST_TAGS},
      `${LogTags.Orders} Unsupported order list item type - ${row.type}`,
    ),
  )
  return null
}
