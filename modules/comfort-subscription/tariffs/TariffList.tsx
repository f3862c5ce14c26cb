/*
 * Draws tariffs as a radio group in which the caller owns the selection. The active code comes in
 * as a prop, and a tap sends the whole variant back, so a row looks selected only after the caller
 * has passed the new code.
 */
import {Pressable, View} from 'react-native'
import {type ComfortTariff, getPriceWithSpaces} from '~/entities/ke-profile-entity'
import {createStyleSheet, Radio, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {IconItems} from './IconItems'
import {FormerPrice, PeriodSaleBadge} from './priceParts'
import {groupedPrice} from './tariffRules'

interface Props {
  /**
   * Should hold one variant for each code, since both the keys and the active mark go by the code
   * alone.
   */
  tariffs: ComfortTariff[]
  /**
   * Left undefined, it marks no row.
   */
  activeTariffCode?: string
  onSelectTariff(tariff: ComfortTariff): void
}

export function TariffList({tariffs, activeTariffCode, onSelectTariff}: Props) {
  return (
    <View>
      {tariffs.map(tariff => (
        <TariffRadioItem
          key={tariff.code}
          tariff={tariff}
          isActive={tariff.code === activeTariffCode}
          onPress={() => onSelectTariff(tariff)}
        />
      ))}
    </View>
  )
}

/**
 * The row and the radio inside it share one handler, so either can be tapped. The items shown are
 * the tariff's own, not those of its modalInfo, which the period sheet lists.
 */
function TariffRadioItem({
  tariff,
  isActive,
  onPress,
}: {
  tariff: ComfortTariff
  isActive: boolean
  onPress(): void
}) {
  const styles = useStyleSheet(styleSheet)
  const {price} = tariff
  // The discount is written with grouped digits, unlike on the period tiles: 12000 with "₽" reads
  // "-12 000 ₽".
  const {value, valueWithoutDiscount, unit, discount} = price
  return (
    <Pressable
      testID={`comfort_tariff_${tariff.code}`}
      style={[styles.item, isActive && styles.active]}
      onPress={onPress}
    >
      <View style={styles.line}>
        <Typography font="BodyLSemiBold" style={styles.title}>
          {tariff.title}
        </Typography>
        {!!discount && (
          <PeriodSaleBadge label={`-${getPriceWithSpaces(discount.value)} ${discount.unit ?? ''}`} />
        )}
        <View style={styles.end}>
          <Radio checked={isActive} onChange={onPress} />
        </View>
      </View>
      <View style={styles.line}>
        <Typography font="BodyXLSemiBold">{groupedPrice(value, price)}</Typography>
        {!!valueWithoutDiscount && (
          <FormerPrice font="BodyL">{groupedPrice(valueWithoutDiscount, price)}</FormerPrice>
        )}
        <Typography font="BodyMCompact" color="g450" style={styles.end}>
          {unit}
        </Typography>
      </View>
      <IconItems items={tariff.items} isSmall />
    </Pressable>
  )
}

/**
 * A long title may shrink to leave room for the badge; the automatic margin keeps the radio and
 * the unit at the right edge.
 */
const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  item: {gap: spaces[2], padding: spaces[4], borderRadius: radii.l},
  active: {backgroundColor: colors.g200},
  line: {flexDirection: 'row', alignItems: 'center', gap: spaces[2]},
  title: {flexShrink: 1},
  end: {marginLeft: 'auto'},
}))
