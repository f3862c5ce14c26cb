/*
 * Draws a country's flag from an image on the CDN.
 */
import {getCDNUrl} from '@vandro/utils'
import {useState} from 'react'
import {View} from 'react-native'
import {Picture} from '~/platform/picture'
import {UIKIT_BUCKET} from '../../icons/cdn'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'

/** After one flag has failed to load, a grey box stands for every country. */
export function CountryFlag({countryCode}: {countryCode: string}) {
  const styles = useStyleSheet(styleSheet)
  // Belongs to one mounted flag: others go on loading, and a new `key` lets this one try again.
  const [hasFailed, setHasFailed] = useState(false)
  // The box is as large as the flag, so a failure does not shift the layout.
  if (hasFailed) return <View style={[styles.flag, styles.missing]} />

  // The code `fr` leads to `/flags/FR.png`.
  const uri = `${getCDNUrl(UIKIT_BUCKET)}/flags/${countryCode.toUpperCase()}.png`
  return <Picture source={{uri}} style={styles.flag} onError={() => setHasFailed(true)} />
}

const styleSheet = createStyleSheet(({theme}) => ({
  flag: {width: 20, height: 15, borderRadius: 2},
  missing: {backgroundColor: theme.colors.textDisabled},
}))
