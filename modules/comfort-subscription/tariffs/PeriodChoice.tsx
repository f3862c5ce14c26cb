/*
 * Lays out the body of a period sheet: a heading, the period tiles, what the tariff gives, and a
 * footer supplied by the caller. It holds no choice of its own. A tap reports a period code
 * upwards, and the tiles change when the caller passes another variant as the tariff. Headings,
 * periods and prices are all derived from the grid and that variant on each render.
 */
import type {ReactNode} from 'react'
import {Pressable, StyleSheet, View} from 'react-native'
import type {ComfortPeriod, ComfortTariff} from '~/entities/ke-profile-entity'
import {createStyleSheet, Image, Typography, useScreenBreakpoint, useStyleSheet} from '~/shared/ui/uikit'
import {ScrollingSheetBody} from '~/shared/ui/uikit-rke'
import {IconItems} from './IconItems'
import {FormerPrice, PeriodSaleBadge} from './priceParts'
import type {TariffGrid} from './sheetPayloads'
import {getFilteredPeriods, getPeriodModalData, getVariantForPeriod, groupedPrice} from './tariffRules'

interface Props {
  grid: TariffGrid
  /** The chosen variant. */
  tariff: ComfortTariff
  onChoosePeriod(code: string): void
  footer: ReactNode
}

/** What the period sheets of a first purchase and of a tariff change show alike. */
export function PeriodChoice({grid, tariff, onChoosePeriod, footer}: Props) {
  const styles = useStyleSheet(styleSheet)
  // The standard tariff takes its title, text and picture from its feature, if the grid has one;
  // otherwise they come from the period list, without a picture.
  const {title, description, image} = getPeriodModalData(grid, tariff)
  // Follows the order of the period list and keeps the periods for which this tariff has a
  // variant. With year and month in the list and variants a/month, a/year and b/year, "a" gets
  // year, then month. A single period leaves nothing to choose, so no tiles are drawn then.
  const periods = getFilteredPeriods(grid.periodList, grid.tariffList, tariff.code)
  return (
    <ScrollingSheetBody
      picture={!!image && <Image source={{uri: image}} style={StyleSheet.absoluteFill} />}
      footer={footer}
    >
      <Typography font="HeadingM">{title}</Typography>
      {!!description && (
        <Typography font="BodyL" color="g450">
          {description}
        </Typography>
      )}
      {periods.length > 1 && (
        <View style={styles.periods}>
          {periods.map(period => (
            <PeriodIntervalItem
              key={period.code}
              period={period}
              tariff={getVariantForPeriod(grid.tariffList, tariff.code, period.code) ?? tariff}
              isActive={period.code === tariff.periodCode}
              onPress={() => onChoosePeriod(period.code)}
            />
          ))}
        </View>
      )}
      <View style={styles.tariff}>
        <Typography font="BodyLSemiBold">{tariff.title}</Typography>
        <IconItems items={tariff.modalInfo?.items} isSmall />
      </View>
    </ScrollingSheetBody>
  )
}

interface PeriodProps {
  period: ComfortPeriod
  /**
   * The variant sold for this period, not the chosen one, so that each tile shows its own price
   * and discount.
   */
  tariff: ComfortTariff
  isActive: boolean
  onPress(): void
}

function PeriodIntervalItem({period, tariff, isActive, onPress}: PeriodProps) {
  const styles = useStyleSheet(styleSheet)
  const isSmall = useScreenBreakpoint() === 's'
  const {price} = tariff
  const {value, valueWithoutDiscount, discount} = price
  // A discount on the variant wins over the label of the period: a value of 20 with the unit "%"
  // reads "-20 %". With neither, the tile has no badge.
  const label = discount ? `-${discount.value} ${discount.unit ?? ''}` : period.saleLabel
  // The active tile has g500 as its background, so its text has to leave that colour to stay
  // readable.
  const color = isActive ? 'g100' : 'g500'
  const priceFont = isSmall ? 'HeadingXXS' : 'HeadingS'
  return (
    <Pressable
      testID={`comfort_period_${period.code}`}
      role="radio"
      aria-checked={isActive}
      style={[styles.period, isActive && styles.activePeriod]}
      onPress={onPress}
    >
      <Typography font={isSmall ? 'BodyS' : 'BodyMCompact'} color={color}>
        {period.title}
      </Typography>
      {!!label && <PeriodSaleBadge label={label} />}
      <Typography font={priceFont} color={color}>
        {groupedPrice(value, price)}
      </Typography>
      {!!valueWithoutDiscount && (
        <FormerPrice font={priceFont}>{groupedPrice(valueWithoutDiscount, price)}</FormerPrice>
      )}
    </Pressable>
  )
}

/**
 * The tiles share the row evenly through flex.
 */
const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  periods: {flexDirection: 'row', justifyContent: 'center', gap: spaces[2]},
  period: {
    flex: 1,
    maxWidth: '50%',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spaces[1],
    paddingVertical: spaces[4],
    borderRadius: radii.l,
    backgroundColor: colors.g200,
  },
  activePeriod: {backgroundColor: colors.g500},
  tariff: {
    gap: spaces[2],
    padding: spaces[4],
    // The pay panel lies over the lower edge of what scrolls.
    marginBottom: spaces[8],
    borderRadius: radii.l,
    backgroundColor: colors.g200,
  },
}))
