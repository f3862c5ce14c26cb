import {View} from 'react-native'
import {WebView} from '~/platform/webView'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'

export function OperatorPage({address, bottomInset = 0}: {address: string; bottomInset?: number}) {
  const styles = useStyleSheet(styleSheet)
  return (
    <View style={[styles.page, {paddingBottom: bottomInset}]}>
      {address ? <WebView source={{uri: address}} /> : null}
    </View>
  )
}

const styleSheet = createStyleSheet(({theme}) => ({
  page: {flex: 1, backgroundColor: theme.colors.backgroundPrimary},
}))
