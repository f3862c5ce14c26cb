import {StyleSheet, Text, View} from 'react-native'
import type {Order} from './fetchOrders'

export function OrderRow({order: {id, title, description, price}}: {order: Order}) {
  return (
    <View style={styles.row} testID={`order_snippet_view_${id}`}>
      <Text style={styles.title}>{title}</Text>
      {price && (
        <Text style={styles.price}>
          {[price.prefix, price.value, price.suffix].filter(Boolean).join(' ')}
        </Text>
      )}
      <Text style={styles.description} numberOfLines={3}>
        {description}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {padding: 16, marginBottom: 8, gap: 4, borderRadius: 24, backgroundColor: '#fff'},
  title: {fontSize: 17, lineHeight: 24, fontWeight: '600'},
  price: {fontSize: 15, lineHeight: 20, fontWeight: '600'},
  description: {fontSize: 15, lineHeight: 20},
})
