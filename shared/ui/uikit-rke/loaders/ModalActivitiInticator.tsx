import {noop} from '@vandro/utils'
import {ActivityIndicator, Modal, View} from 'react-native'
import {useStyleSheet} from '~/shared/ui/uikit/theme/useStyleSheet'
import {useTheme} from '~/shared/ui/uikit/theme/useTheme'
import {activityIndicationStylesheet} from './CustomActivityIndicator'

/** While it spins, neither a touch nor the back button reaches the screen. */
export function ModalActivitiInticator({loading = false}: {loading?: boolean}) {
  const {colors} = useTheme()
  const styles = useStyleSheet(activityIndicationStylesheet)
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="none"
      visible={loading}
      onRequestClose={noop}
    >
      <View style={styles.modalLayer}>
        <ActivityIndicator size="small" color={colors.error500} animating={loading} />
      </View>
    </Modal>
  )
}
