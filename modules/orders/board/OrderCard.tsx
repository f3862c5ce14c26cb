/*
 * Draws one order of the board as a card: title, price and description, the two longer texts cut
 * off after three lines.
 */
import {memo} from 'react'
import {StyleSheet, Text, View} from 'react-native'
import {light} from '~/shared/ui/uikit/tokens/colors'
import type {BoardOrder} from './boardOrders'
import {priceText} from './priceText'

/**
 * memo compares the order by reference, so a changed order must come as a new object to be drawn
 * again.
 */
export const OrderCard = memo(function OrderCard({order}: {order: BoardOrder}) {
  // An empty text drops the whole line, which would otherwise take its height and a second gap.
  const price = priceText(order.price)
  return (
    <View style={styles.card} testID={`order_snippet_view_${order.id}`}>
      <Text style={styles.title} numberOfLines={3}>
        {order.title}
      </Text>
      {price !== '' && <Text style={styles.price}>{price}</Text>}
      <Text style={styles.description} numberOfLines={3}>
        {order.description}
      </Text>
    </View>
  )
})

const styles = StyleSheet.create({
  card: {padding: 16, marginBottom: 8, gap: 4, borderRadius: 24, backgroundColor: light.backgroundPrimary},
  title: {fontSize: 17, lineHeight: 24, fontWeight: '600', color: light.textPrimary},
  price: {fontSize: 15, lineHeight: 20, fontWeight: '600', color: light.textPrimary},
  description: {fontSize: 15, lineHeight: 20, color: light.textPrimary},
})
