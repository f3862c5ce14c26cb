/*
 * Draws the tariffs as a radio group in a card and reports a tap through onChoose. It keeps no
 * choice of its own: the owner passes the chosen duration down, and a tap changes the picture only
 * once the owner passes a new one.
 */
import type {PremiumTariffsBlock} from '@vandro/network/schema.generated'
import {Pressable, View} from 'react-native'
import {createStyleSheet, Image, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {R} from '~/shared/ui/uikit-rke'
import {Card, Row} from '../pageParts'

interface Props {
  /**
   * The duration serves as the tariff's identity and as its React key, so it must be unique within
   * the block.
   */
  block: PremiumTariffsBlock
  duration: number
  onChoose(duration: number): void
}

/** The durations that premium access is sold for. */
export function Tariffs({block: {title, tariffs}, duration, onChoose}: Props) {
  const styles = useStyleSheet(styleSheet)
  return (
    <Card style={styles.card}>
      <Typography font="HeadingS" style={styles.title}>
        {title}
      </Typography>
      {tariffs.map(tariff => {
        // With 604800 chosen among tariffs of 604800 and 2592000, only the first is marked. A
        // duration that matches no tariff leaves them all unmarked.
        const isChosen = tariff.duration === duration
        return (
          <Pressable
            key={tariff.duration}
            role="radio"
            aria-checked={isChosen}
            style={[styles.tariff, isChosen && styles.chosen]}
            onPress={() => onChoose(tariff.duration)}
          >
            <Row>
              <Typography font="BodyLSemiBold">{tariff.title}</Typography>
              {!!tariff.discountText && (
                <View style={styles.discount}>
                  <Typography font="BodySSemiBold">{tariff.discountText}</Typography>
                </View>
              )}
              <Image
                source={isChosen ? R.images.radiobuttonSelected : R.images.radiobutton}
                style={styles.radio}
              />
            </Row>
            <Row>
              <Typography font="HeadingS">{tariff.priceText}</Typography>
              <Typography font="BodyM" color="g400" style={styles.oldPrice}>
                {tariff.priceOld}
              </Typography>
              <Typography font="BodyMCompact" color="g450">
                {tariff.pricePerDay}
              </Typography>
            </Row>
          </Pressable>
        )
      })}
    </Card>
  )
}

/**
 * The old price takes the spare width of its row, which keeps the price per day at the right edge
 * even when there is no old price. The auto margin does the same for the radio image.
 */
const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  card: {gap: 0, padding: spaces[2]},
  title: {padding: spaces[4]},
  tariff: {gap: spaces[2], padding: spaces[4], borderRadius: radii.xl},
  chosen: {backgroundColor: colors.g200},
  discount: {
    paddingHorizontal: spaces[2],
    paddingVertical: 2,
    borderRadius: radii.xs,
    backgroundColor: colors.success300,
  },
  radio: {width: 24, height: 24, marginLeft: 'auto'},
  oldPrice: {flex: 1, textDecorationLine: 'line-through'},
}))
