/*
 * Draws one saved means of payment with its icon and name. The same row serves the plain list, the
 * editing sheet and the confirmation, and has a delete button only where `onDelete` is given. It
 * removes nothing itself, but hands the method back to its owner.
 */
import compact from 'lodash/compact'
import {Image, View} from 'react-native'
import {Button, createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Icon24Trash} from '~/shared/ui/uikit/icons'
import {methodName, type SavedMethod} from './removeMethod'

const PAYMENT_METHOD_ICON_SIZE = 40

/** A saved card or autopayment. */
export function SavedMethodRow({
  method,
  onDelete,
}: {
  /**
   * Only a bank card gets a second line. Its absent parts are dropped, so an expired card without
   * a date shows just the notice, with no stray dot before it.
   */
  method: SavedMethod
  onDelete?(method: SavedMethod): void
}) {
  const styles = useStyleSheet(styleSheet)
  return (
    <View testID="saved_method" style={styles.row}>
      <Image source={{uri: method.iconUrl ?? undefined}} resizeMode="contain" style={styles.picture} />
      <View style={styles.texts}>
        <Typography font="BodyL">{methodName(method)}</Typography>
        {method.__typename === 'SavedBankCard' && (
          <Typography font="BodyM" color={method.isExpired ? 'errorText' : 'textSecondary'}>
            {compact([method.cardExpiryDt, method.isExpired && 'Карта просрочена']).join(' • ')}
          </Typography>
        )}
      </View>
      {onDelete && (
        <Button
          testID="delete_method"
          accessibilityLabel="Удалить"
          variant="tertiary"
          size="s"
          icon={<Icon24Trash />}
          onPress={() => onDelete(method)}
        />
      )}
    </View>
  )
}

/**
 * The texts take all the width that is left, which keeps the delete button at the row's end.
 */
const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  row: {flexDirection: 'row', alignItems: 'center', gap: spaces[4]},
  picture: {width: PAYMENT_METHOD_ICON_SIZE, height: PAYMENT_METHOD_ICON_SIZE},
  texts: {flex: 1},
}))
