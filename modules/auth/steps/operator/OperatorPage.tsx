/*
 * Frames an operator's web page. While useOperatorPage has no address yet, only the framed
 * background shows, and the web view mounts once there is one. The bottom inset pads the page
 * inside the frame.
 */
import {View} from 'react-native'
import {WebView} from '~/platform/webView'
import {LoadFailure} from '~/shared/errors'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {WebPageFrame} from '~/shared/ui/uikit-rke/layout/WebPageFrame'

export function OperatorPage({address, bottomInset = 0}: {address: string; bottomInset?: number}) {
  const styles = useStyleSheet(styleSheet)
  return (
    <WebPageFrame>
      <View style={[styles.page, {paddingBottom: bottomInset}]}>
        {address ? <WebView source={{uri: address}} Failure={LoadFailure} /> : null}
      </View>
    </WebPageFrame>
  )
}

const styleSheet = createStyleSheet(({theme}) => ({
  page: {flex: 1, backgroundColor: theme.colors.backgroundPrimary},
}))
