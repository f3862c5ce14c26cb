import {noop} from '@vandro/utils'
import {useState} from 'react'
import {ScrollView, View} from 'react-native'
import {clipboard} from '~/platform/clipboard'
import {useUpdates} from '~/platform/updates/useUpdates'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {BottomFrame, useEndAboveBar} from '~/shared/ui/uikit/layout'
import {INDENTS, NativeButton, NativeTouchableType, Snackbar} from '~/shared/ui/uikit-rke'
import {InfoSection} from './InfoSection'
import {getAppRows, getUpdateRows, rowsAsText} from './infoRows'
import {LicenseList} from './LicenseList'
import {Separator} from './Separator'
import {UpdateButtons} from './UpdateButtons'

/** Which build runs, an over-the-air update by hand, and the legal documents. */
export function AppInfoScreen() {
  const styles = useStyleSheet(styleSheet)
  const content = useEndAboveBar(styles.content)
  const [message, setMessage] = useState('')
  const appRows = getAppRows()
  const updateRows = getUpdateRows(useUpdates().isPending)
  const copy = () => clipboard.setText(rowsAsText(appRows, updateRows)).catch(noop)

  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={content}>
        <View style={styles.panel}>
          <InfoSection rows={appRows} />
          <Separator />
          <InfoSection rows={updateRows} />
          <Separator />
          <View style={styles.buttons}>
            <NativeButton type={NativeTouchableType.flat} bold text="Копировать" onPress={copy} />
            <UpdateButtons onMessage={setMessage} />
          </View>
        </View>
        <LicenseList />
      </ScrollView>
      {!!message && (
        <BottomFrame style={styles.overContent}>
          <Snackbar title={message} />
        </BottomFrame>
      )}
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, radii}}) => ({
  screen: {flex: 1, backgroundColor: colors.g100},
  content: {padding: INDENTS.NEW_PADDING},
  panel: {backgroundColor: colors.g200, borderRadius: radii.xs},
  buttons: {padding: INDENTS.NEW_PADDING, gap: INDENTS.NEW_PADDING_HALVED},
  overContent: {position: 'absolute', bottom: 0, left: INDENTS.NEW_PADDING, right: INDENTS.NEW_PADDING},
}))
