/*
 * Draws a tile for each file of the parameter and reports a tap, or a failed one, to analytics.
 * The fetching and opening happen inside `File`, which calls back here.
 */
import {ScrollView} from 'react-native'
import {OrderAnalytics, type OrderParam} from '~/entities/order'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {File} from './File'

/** The documents of an order, in a row that scrolls from edge to edge of the screen. */
export function FilesOrderParamView({orderId, param}: {orderId: string; param?: OrderParam}) {
  const styles = useStyleSheet(styleSheet)
  // The style hook stands above this return because React needs the same hooks on every render.
  if (!param?.details) return null
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={styles.tiles}
    >
      {param.details.files?.map(({link, name}) => {
        // Both events carry the same parameters, so a failure can be matched with its tap.
        const eventParams = {order_id: orderId, order_attached_file_name: name}
        return (
          <File
            key={link}
            link={link}
            name={name}
            onPress={() => OrderAnalytics.OrderAttachedFileDownload(eventParams)}
            onError={() => OrderAnalytics.OrderAttachedFileDownloadError(eventParams)}
          />
        )
      })}
    </ScrollView>
  )
}

/**
 * The negative margin and the padding are the same step, `spaces[6]`: one widens the row past its
 * parent, the other brings the first tile back in line. Change them together.
 */
const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  row: {marginTop: spaces[2], marginHorizontal: -spaces[6]},
  tiles: {gap: spaces[2], paddingHorizontal: spaces[6]},
}))
