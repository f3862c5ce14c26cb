/*
 * Draws each name in iconNames.json at 16 and 24, first without a color and then in accentBlue,
 * with the name underneath. A tally above the sheet separately prefetches one PNG per name and
 * size from the CDN and reports how many failed.
 */
import {useEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {picture} from '~/platform/picture'
import {Typography} from '~/shared/ui/uikit/components/Typography/Typography'
import {Icon} from '~/shared/ui/uikit/icons'
import {CDN_BASE_URL} from '~/shared/ui/uikit/icons/cdn'
import iconNames from '~/shared/ui/uikit/icons/iconNames.json'
import {TOKENS} from '~/shared/ui/uikit/tokens/TOKENS'

/**
 * Shared by the sheet and the tally, so a size added here is both drawn and counted.
 */
const SIZES = [16, 24]

export default function IconsPage() {
  return (
    <View style={styles.page}>
      <Tally />
      <View style={styles.sheet}>
        {iconNames.map(name => (
          <View key={name} style={styles.cell}>
            <View style={styles.icons}>
              {SIZES.map(size => (
                <Icon key={size} name={name} size={size} />
              ))}
              {SIZES.map(size => (
                <Icon key={size} name={name} size={size} color={TOKENS.colors.accentBlue} />
              ))}
            </View>
            <Typography font="BodyXS" color="textSecondary" numberOfLines={1}>
              {name}
            </Typography>
          </View>
        ))}
      </View>
    </View>
  )
}

/** An icon reports only its failure, so the count waits for every picture itself. */
function Tally() {
  const [text, setText] = useState('Loading…')
  useEffect(() => {
    // One address for each pair of size and name: 100 names at two sizes would make 200, and that
    // is the total shown.
    const addresses = SIZES.flatMap(size => iconNames.map(name => `${CDN_BASE_URL}/${size}/${name}.png`))
    // The text changes once, after the last prefetch resolves; a falsy result counts as a failure.
    void Promise.all(addresses.map(picture.prefetch)).then(results =>
      setText(`${results.length} icons, ${results.filter(isLoaded => !isLoaded).length} failed`),
    )
  }, [])
  return <Typography font="HeadingXS">{text}</Typography>
}

const styles = StyleSheet.create({
  page: {padding: 16, gap: 12},
  sheet: {flexDirection: 'row', flexWrap: 'wrap', rowGap: 8},
  cell: {width: '33%', paddingRight: 8},
  icons: {flexDirection: 'row', alignItems: 'center', gap: 4},
})
