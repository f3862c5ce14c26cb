/*
 * Draws one order as a card: date, title, price, description, photos, places, schedule, status and
 * badges. Parts that may be missing are left out, by a check here or by IconLine, which draws
 * nothing without text. The helpers above the component turn prices and places into single
 * strings.
 */
import {StyleSheet, Text, View} from 'react-native'
import type {Order, Place} from './fetchOrders'
import {IconLine} from './IconLine'
import {Photos} from './Photos'

/**
 * Pairs a key of the order's geo with the name of its icon; the lines appear in this order.
 */
const PLACE_ICONS = [
  ['remote', 'distant'],
  ['orderLocation', 'home'],
  ['clientMayCome', 'location'],
] as const

/**
 * Drops null and empty parts, so no separator is left over: null, '500' and '₽' give '500 ₽'.
 */
const join = (parts: (string | null)[], separator = ' ') => parts.filter(Boolean).join(separator)

/**
 * A missing place stays null or undefined and one without any parts gives '', so IconLine draws no
 * line for either.
 */
const nameOf = (place?: Place | null) =>
  place && join([place.prefix, ...(place.geoplaces ?? []).map(({name}) => name), place.address], ' · ')

/** What a card of the board shows, in the toolkit's own components. */
export function OrderRow({order}: {order: Partial<Order> & Pick<Order, 'id' | 'lastUpdateDate'>}) {
  // Orders cut down to their text come without images, geo, schedule, status and badges.
  const {id, title, description, lastUpdateDate, price, images, geo, schedule, status, badges} = order
  // Lengths are turned into booleans below, because React would draw a bare 0.
  return (
    <View style={styles.row} testID={`order_snippet_view_${id}`}>
      <Text style={styles.text}>{new Date(lastUpdateDate * 1000).toDateString()}</Text>
      <Text style={styles.title}>{title}</Text>
      {price && <Text style={styles.price}>{join([price.prefix, price.value, price.suffix])}</Text>}
      <Text style={styles.text} numberOfLines={3}>
        {description}
      </Text>
      {!!images?.length && <Photos photos={images} />}
      {PLACE_ICONS.map(([kind, icon]) => (
        <IconLine key={kind} icon={icon} text={nameOf(geo?.[kind])} />
      ))}
      <IconLine icon="calendar" text={schedule} />
      <IconLine icon="check" text={status?.text} />
      {!!badges?.length && (
        <View style={styles.badges}>
          {/* As on the board, only the first has its words. */}
          {badges.map(({id, label}, place) => (
            <IconLine key={id} icon="infoSolid" text={place === 0 ? label : ' '} style={styles.badge} />
          ))}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {padding: 16, marginBottom: 8, gap: 4, borderRadius: 24, backgroundColor: '#fff'},
  title: {fontSize: 17, lineHeight: 24, fontWeight: '600'},
  price: {fontSize: 15, lineHeight: 20, fontWeight: '600'},
  text: {fontSize: 15, lineHeight: 20},
  badges: {flexDirection: 'row', gap: 2, marginTop: 4},
  badge: {padding: 6, borderRadius: 12, backgroundColor: '#eef0f7'},
})
