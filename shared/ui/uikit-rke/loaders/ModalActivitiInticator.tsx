// No screen reaches this, only the gallery.
import {noop} from '@vandro/utils'
import {ActivityIndicator, View} from 'react-native'
import {TransparentModal} from '~/shared/ui/uikit/components/TransparentModal/TransparentModal'
import {useStyleSheet} from '~/shared/ui/uikit/theme/useStyleSheet'
import {useTheme} from '~/shared/ui/uikit/theme/useTheme'
import {activityIndicationStylesheet} from './CustomActivityIndicator'

/** While it spins, neither a touch nor the back button reaches the screen. */
export function ModalActivitiInticator({loading = false}: {loading?: boolean}) {
  const {colors} = useTheme()
  const styles = useStyleSheet(activityIndicationStylesheet)
  return (
    <TransparentModal visible={loading} onRequestClose={noop}>
      <View style={styles.modalLayer}>
        <ActivityIndicator size="small" color={colors.error500} animating={loading} />
      </View>
    </TransparentModal>
  )
}
