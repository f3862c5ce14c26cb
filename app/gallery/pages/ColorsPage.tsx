import {StyleSheet, View} from 'react-native'
import {Typography} from '~/shared/ui/uikit/components/Typography/Typography'
import {light, palette} from '~/shared/ui/uikit/tokens/colors'
import {TOKENS} from '~/shared/ui/uikit/tokens/TOKENS'
import {Specimen} from '../Specimen'

const swatches = (colors: Record<string, string>) =>
  Object.entries(colors).map(([name, backgroundColor]) => (
    <View key={name} style={styles.entry}>
      <View style={[styles.swatch, {backgroundColor}]} />
      <Typography font="BodyXS">{name}</Typography>
    </View>
  ))

export default function ColorsPage() {
  return (
    <>
      <Specimen title="Palette" inRow>
        {swatches(palette)}
      </Specimen>
      <Specimen title="Light theme" inRow>
        {swatches(light)}
      </Specimen>
      <Specimen title="Shadows" inRow>
        {Object.entries(TOKENS.shadows).map(([name, shadow]) => (
          <View key={name} style={[styles.card, shadow]}>
            <Typography font="BodyXS">{name}</Typography>
          </View>
        ))}
      </Specimen>
    </>
  )
}

const styles = StyleSheet.create({
  entry: {width: '48%', flexDirection: 'row', alignItems: 'center', gap: 6},
  swatch: {width: 20, height: 20, borderRadius: 4, borderWidth: 1, borderColor: light.borderImage},
  card: {margin: 16, padding: 24, borderRadius: 16, backgroundColor: light.backgroundPrimary},
})
