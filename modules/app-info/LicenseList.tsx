/*
 * Lists the legal documents as text links in the order of LEGAL_LINKS. A press hands the entry's
 * address to openUrl.
 */
import {openUrl} from '@vandro/rke-navigation'
import {View} from 'react-native'
import {createStyleSheet, TextAction, useStyleSheet} from '~/shared/ui/uikit'
import {LEGAL_LINKS} from './links'

/**
 * The text serves as the key, so no two entries may share one.
 */
export function LicenseList() {
  const styles = useStyleSheet(styleSheet)
  return (
    <View style={styles.list}>
      {LEGAL_LINKS.map(({text, url}) => (
        <TextAction key={text} variant="link" style={styles.link} onPress={() => openUrl(url)}>
          {text}
        </TextAction>
      ))}
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  list: {marginTop: spaces[4]},
  link: {paddingVertical: spaces[3]},
}))
