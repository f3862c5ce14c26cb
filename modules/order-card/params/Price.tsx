/*
 * Shows the price of an order, plain or as a sale with the old price struck through, followed by
 * the reason and the comment. If the server offers to change the price, a link opens its form for
 * this order through `openOrderForm`.
 */
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {upperFirst} from '@vandro/utils'
import {StyleSheet, View} from 'react-native'
import type {OrderParam} from '~/entities/order'
import {Typography, useTheme} from '~/shared/ui/uikit'
import {Icon16SaleSolid} from '~/shared/ui/uikit/icons'
import {BaseBlock, BaseParamView, ParamLink, ParamText} from '../card/BaseBlock'
import {openOrderForm} from '../openOrderForm'

/** What the order costs the specialist, and why. */
export function Price({orderId, param}: {orderId: string; param?: OrderParam}) {
  const {colors} = useTheme()
  const dispatch = useAppDispatch()
  if (!param) return null
  const {price, rub = '', old_price, dynamic_percentage, reason, comment, reprice} = param.details ?? {}
  // `txt` decides whether there is a price at all: when it is empty, `price` is not shown either.
  // Otherwise a `price` of 500 with its `rub` replaces the text, and 0 does too, since only
  // `undefined` falls back to `txt`.
  const priceText = param.txt && (price === undefined ? param.txt : `${price} ${rub}`)
  // Only a negative percentage is a discount: -20 gives the sale row, while 0, 15 or none gives
  // the plain price.
  const isDiscounted = (dynamic_percentage ?? 0) < 0

  // The reason, the comment and the link do not depend on the price, and appear even without one.
  return (
    <BaseBlock>
      <BaseParamView title={param.label}>
        {!!priceText && !isDiscounted && <ParamText>{priceText}</ParamText>}
        {!!priceText && isDiscounted && (
          <View style={styles.sale}>
            <Icon16SaleSolid color={colors.success500} />
            <Typography font="BodyMCompact" selectable>
              {priceText}
            </Typography>
            <Typography font="BodyMCompact" color="g450" selectable style={styles.struck}>
              {old_price}
            </Typography>
          </View>
        )}
        {!!reason && <ParamText isMuted>{upperFirst(reason)}</ParamText>}
        {!!comment && <ParamText isMuted>{comment}</ParamText>}
        {reprice && (
          <ParamLink onPress={() => dispatch(openOrderForm(reprice.form, orderId))}>{reprice.text}</ParamLink>
        )}
      </BaseParamView>
    </BaseBlock>
  )
}

const styles = StyleSheet.create({
  sale: {flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 4},
  struck: {textDecorationLine: 'line-through'},
})
