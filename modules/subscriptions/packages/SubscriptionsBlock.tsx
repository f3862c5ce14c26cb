/*
 * Shows one category of packages as a heading over a sideways scrolling row of cards. The parent
 * owns the choice: a tap reports a tariff, or nothing, through `onSelect`, and the highlight
 * follows once `selectedId` comes back. Cards are matched by id, so a package that stands in
 * several categories lights up in each of them. While prices load, the cards show placeholders and
 * can't be pressed.
 */
import {Pressable, ScrollView, StyleSheet, View} from 'react-native'
import {Image, Skeleton, TOKENS, Typography} from '~/shared/ui/uikit'
import type {SubscriptionTariff, SubscriptionTariffCategory} from './packageRecords'
import {getSubscriptionsIconByCode, SUBSCRIPTIONS_HORIZONTAL_PADDING} from './SubscriptionLabel'

/**
 * The least width of a card and, halved, the least height of its upper and lower parts: 80 + 80
 * makes a card at least 160 high.
 */
const SUBSCRIPTION_CARD_SIZE = 160
/**
 * The diameter of the round notches on the card's sides.
 */
const SUBSCRIPTION_CARD_HOLE_SIZE = 8

interface Props {
  category: SubscriptionTariffCategory
  /** The packages cost something else by now, and can't be chosen before it is known. */
  arePricesLoading: boolean
  /**
   * Undefined while nothing is chosen, and then no card is highlighted.
   */
  selectedId?: number
  /** With nothing when the selected card is tapped again. */
  onSelect(tariff?: SubscriptionTariff): void
}

export function SubscriptionsBlock({
  category: {title, label, tariffs},
  arePricesLoading,
  selectedId,
  onSelect,
}: Props) {
  // The heading shows a label only when it has both a text and a known icon, so a label with text
  // alone is left out.
  const picture = getSubscriptionsIconByCode(label?.icon)
  return (
    <View>
      <View style={styles.heading}>
        <Typography font="HeadingXS" style={styles.wide}>
          {title}
        </Typography>
        {!!label?.text && !!picture && (
          <>
            <Image source={picture} resizeMode="contain" style={styles.labelPicture} />
            <Typography font="BodyMCompactSemiBold" color="purple500">
              {label.text}
            </Typography>
          </>
        )}
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.cards}>
        {tariffs.map(tariff => {
          // Decides both the highlight and the meaning of a tap. With `selectedId` 7, a tap on
          // card 7 sends undefined, and a tap on card 9 sends its tariff.
          const isSelected = tariff.id === selectedId
          return (
            <SubscriptionCard
              key={tariff.id}
              item={tariff}
              isPriceLoading={arePricesLoading}
              isSelected={isSelected}
              onPress={() => onSelect(isSelected ? undefined : tariff)}
            />
          )
        })}
      </ScrollView>
    </View>
  )
}

/** Looks like a ticket. */
function SubscriptionCard({
  item,
  isPriceLoading,
  isSelected,
  onPress,
}: {
  item: SubscriptionTariff
  isPriceLoading: boolean
  isSelected: boolean
  onPress(): void
}) {
  // The selected card's background is `purple500`, the same colour as the text of an unselected
  // one, so the text has to change with it or it would disappear.
  const accent = isSelected ? 'g100' : 'purple500'
  return (
    <Pressable
      testID={`subscription_card_${item.limit}`}
      role="radio"
      aria-checked={isSelected}
      aria-busy={isPriceLoading}
      disabled={isPriceLoading}
      style={[styles.card, isSelected && styles.selected]}
      onPress={onPress}
    >
      <View style={styles.limit}>
        <Typography font="HeadingXL" color={accent}>
          {item.title}
        </Typography>
        <Typography font="BodyMCompactSemiBold" color={accent} style={styles.subtitle}>
          {item.subtitle}
        </Typography>
      </View>
      <View style={styles.prices}>
        {isPriceLoading ? (
          <Skeleton style={styles.loadingPrice} />
        ) : (
          <Prices price={item.price} isSelected={isSelected} />
        )}
      </View>
      <View style={[styles.hole, {left: -HOLE_RADIUS}]} />
      <View style={[styles.hole, {right: -HOLE_RADIUS}]} />
    </Pressable>
  )
}

/**
 * Stacks the total, the struck-through base price and the price per day. The last two are left out
 * when missing or zero, but the total is drawn even at 0. With `isAdd`, a total of 300 gets a plus
 * sign in front.
 */
function Prices({
  price: {total, base, perDay, isAdd, currency},
  isSelected,
}: {
  price: SubscriptionTariff['price']
  isSelected: boolean
}) {
  // Groups digits the Russian way, so 1500 reads as 1 500 with the currency after it. `perDay`
  // bypasses this, as it may be a string.
  const money = (amount: number) => `${amount.toLocaleString('ru')} ${currency}`
  return (
    <>
      <Typography
        font="HeadingS"
        color={isSelected ? 'g100' : 'g500'}
      >{`${isAdd ? '+' : ''}${money(total)}`}</Typography>
      {!!base && (
        <Typography font="BodyS" color={isSelected ? 'g100' : 'g450'} style={styles.base}>
          {money(base)}
        </Typography>
      )}
      {!!perDay && (
        <Typography
          font="BodyS"
          color={isSelected ? 'g200' : 'g450'}
        >{`${perDay} ${currency} в день`}</Typography>
      )}
    </>
  )
}

const {colors} = TOKENS
/**
 * With a diameter of 8 this is 4. Shifting a hole out by 4 centres it on the card's side edge, and
 * a top of 160 / 2 - 4 = 76 centres it at 80, where the two halves meet at their least height.
 */
const HOLE_RADIUS = SUBSCRIPTION_CARD_HOLE_SIZE / 2

/**
 * The holes are painted circles, not real cuts, so they pass for notches only on a page coloured
 * `colors.g100`.
 */
const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    marginTop: 24,
    marginBottom: 12,
    marginHorizontal: SUBSCRIPTIONS_HORIZONTAL_PADDING,
  },
  wide: {flex: 1},
  labelPicture: {width: 18, height: 18},
  cards: {gap: 8, paddingHorizontal: SUBSCRIPTIONS_HORIZONTAL_PADDING},
  card: {
    minWidth: SUBSCRIPTION_CARD_SIZE,
    paddingHorizontal: 12,
    borderRadius: 10,
    backgroundColor: colors.g200,
  },
  selected: {backgroundColor: colors.purple500},
  limit: {
    minHeight: SUBSCRIPTION_CARD_SIZE / 2,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
  },
  subtitle: {flexShrink: 1},
  prices: {minHeight: SUBSCRIPTION_CARD_SIZE / 2, alignItems: 'center', justifyContent: 'center'},
  loadingPrice: {width: 80, height: 24, borderRadius: 6},
  base: {textDecorationLine: 'line-through'},
  hole: {
    position: 'absolute',
    top: SUBSCRIPTION_CARD_SIZE / 2 - HOLE_RADIUS,
    width: SUBSCRIPTION_CARD_HOLE_SIZE,
    height: SUBSCRIPTION_CARD_HOLE_SIZE,
    borderRadius: HOLE_RADIUS,
    backgroundColor: colors.g100,
  },
})
