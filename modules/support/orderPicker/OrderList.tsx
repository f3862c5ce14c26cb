/*
 * Draws the recent orders as a recycled list that asks for further pages near its end. The choice
 * and the paging belong to the parent: a press on a row hands its order id up, and the new
 * selectedOrderId comes back down to mark the row. The one state held here is each row's own,
 * whether its description is unfolded.
 */
import {useRecyclingState} from '@shopify/flash-list'
import {memo} from 'react'
import {Pressable, StyleSheet, View} from 'react-native'
import {
  Avatar,
  Loader,
  MicroBottomSheetFlashList,
  Radio,
  TitleRow,
  TOKENS,
  Typography,
} from '~/shared/ui/uikit'
import {getAvatarBackgroundColorByPlaceholderLetter} from '~/shared/ui/uikit/components/Avatar/letterColor'
import type {OrderFragment} from './orderPicker.generated'

interface Props {
  orders: OrderFragment[]
  selectedOrderId: string | null
  isFetchingNextPage: boolean
  /**
   * Gets the id of the pressed row whether or not it is chosen already; the parent decides if that
   * picks or clears.
   */
  toggleSelection(orderId: string): void
  onEndReached(): void
}

export function OrderList({
  orders,
  selectedOrderId,
  isFetchingNextPage,
  toggleSelection,
  onEndReached,
}: Props) {
  // A new choice leaves the orders array as it is, so extraData is what makes the list draw its
  // rows again.
  return (
    <MicroBottomSheetFlashList
      testID="support_orders"
      data={orders}
      extraData={selectedOrderId}
      keyExtractor={({id}) => id}
      renderItem={({item}) => (
        <OrderListItem order={item} isSelected={item.id === selectedOrderId} onPress={toggleSelection} />
      )}
      ListHeaderComponent={
        <TitleRow font="HeadingS" noMargin style={styles.title}>
          Недавние заказы
        </TitleRow>
      }
      ListFooterComponent={
        isFetchingNextPage ? (
          <View style={styles.loader}>
            <Loader color="g300" />
          </View>
        ) : null
      }
      onEndReachedThreshold={0.4}
      onEndReached={onEndReached}
    />
  )
}

/**
 * Gives day, month, hour and minute in Russian and in the device's time zone, without the year. A
 * missing date gives '', which the row leaves out.
 */
const formatDate = (date?: string | null) =>
  date
    ? new Date(date).toLocaleString('ru-RU', {
        day: 'numeric',
        month: 'long',
        hour: '2-digit',
        minute: '2-digit',
      })
    : ''

interface ItemProps {
  order: OrderFragment
  isSelected: boolean
  onPress(orderId: string): void
}

/**
 * When the choice moves from one order to another, isSelected changes in those two rows and memo
 * can skip the others. This works only while onPress stays the same function and the order objects
 * are kept between renders.
 */
const OrderListItem = memo(function OrderListItem({order, isSelected, onPress}: ItemProps) {
  const {id, clientName, orderTitle, region, date, descriptionPublic} = order
  // A recycled row keeps its state when it is given another order. With a plain useState the next
  // order would appear with its description unfolded; a change of id resets this one to false.
  const [isExpanded, setIsExpanded] = useRecyclingState(false, [id])
  // Undefined for a missing or empty name, and both the avatar and its colour are given that.
  const letter = clientName?.[0]
  return (
    <Pressable testID={`support_order_${id}`} style={styles.row} onPress={() => onPress(id)}>
      <View style={styles.texts}>
        <View style={styles.client}>
          <Avatar
            circled
            simplified
            size="xxs"
            placeholderLetter={letter}
            placeholderVariant="bright"
            imageStyle={{backgroundColor: getAvatarBackgroundColorByPlaceholderLetter(letter)}}
          />
          <Typography font="BodyLSemiBold" numberOfLines={1} style={styles.name}>
            {clientName}
          </Typography>
        </View>
        {[orderTitle, region, formatDate(date)].map(
          line =>
            !!line && (
              <Typography key={line} font="BodyMCompact">
                {line}
              </Typography>
            ),
        )}
        {!!descriptionPublic && !isExpanded && (
          <Typography
            font="BodyMCompactSemiBold"
            color="blue500"
            style={styles.link}
            onPress={() => setIsExpanded(true)}
          >
            Посмотреть описание
          </Typography>
        )}
        {isExpanded && (
          <>
            <Typography font="BodyMCompactSemiBold">Описание</Typography>
            <Typography font="BodyMCompact">{descriptionPublic}</Typography>
          </>
        )}
      </View>
      <Radio variant="primary" checked={isSelected} onChange={() => onPress(id)} />
    </Pressable>
  )
})

/**
 * With flex: 1 the texts take the width that the radio leaves, and the name what the avatar
 * leaves, so a long name is cut instead of pushing them aside.
 */
const styles = StyleSheet.create({
  loader: {alignItems: 'center', paddingVertical: 12},
  title: {paddingHorizontal: TOKENS.grid.containerHorizontalText},
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: TOKENS.grid.containerHorizontalText,
  },
  texts: {flex: 1, gap: 4},
  client: {flexDirection: 'row', alignItems: 'center', gap: 8},
  name: {flex: 1},
  link: {alignSelf: 'flex-start'},
})
