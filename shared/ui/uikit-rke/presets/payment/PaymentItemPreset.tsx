/*
 * Draws one payment: title and description on the left, the sum with its bonus badge on the right.
 * The type, the money and the sign flag go to the helpers in `paymentTexts`, which settle the
 * title's prefix, the sign and whether the sum counts as income. This component turns those
 * answers into styles.
 */
import {Text, View} from 'react-native'
import {TouchableOpacity} from '~/platform/touch'
import {createStyleSheet} from '~/shared/ui/uikit/theme/createStyleSheet'
import {useStyleSheet} from '~/shared/ui/uikit/theme/useStyleSheet'
import {TOKENS} from '~/shared/ui/uikit/tokens/TOKENS'
import {Tokens} from '../../tokens/Tokens'
import {PAYMENT_ITEM_PRESET_LOCATOR} from '../frame/locators'
import {presetStyles} from '../frame/presetStyles'
import {TextInfo, type TextInfoProps} from '../frame/TextInfo'
import {Bonus} from './Bonus'
import {getFormattedMoney, getFormattedTitle, isIncome, type PaymentItemType} from './paymentTexts'

interface Props extends TextInfoProps {
  type: PaymentItemType
  money: number
  currency: string
  /**
   * Affects the colour as well as the text: without it no sum is green.
   */
  needArithmeticSign?: boolean
  /**
   * Null or 0 leaves an invisible badge, so the height of the sums column stays the same.
   */
  bonus?: number | null
  onPress?: () => void
}

export function PaymentItemPreset({
  type,
  title,
  description,
  money,
  currency,
  needArithmeticSign,
  bonus,
  onPress,
}: Props) {
  const styles = useStyleSheet(stylesheet)
  // The order matters, as later styles win. A signed refusal of 300 gets both last entries: green
  // replaces the grey of `cancelled`, while the line through it stays.
  const amountStyles = [
    presetStyles.boldTitle,
    styles.amount,
    type === 'refusal' && styles.cancelled,
    isIncome(type, money, needArithmeticSign) && styles.income,
  ]
  // Both wrappers below take the same props, so the row looks alike whether or not it can be
  // pressed.
  const row = {
    style: styles.row,
    testID: PAYMENT_ITEM_PRESET_LOCATOR,
    children: (
      <>
        <TextInfo title={getFormattedTitle(type, title)} description={description} />
        <View style={[presetStyles.column, styles.sums]}>
          <Text style={amountStyles}>{getFormattedMoney(type, money, currency, needArithmeticSign)}</Text>
          <Bonus amount={bonus} />
        </View>
      </>
    ),
  }
  return onPress ? <TouchableOpacity {...row} onPress={onPress} /> : <View {...row} />
}

const stylesheet = createStyleSheet(({theme}) => ({
  row: {flexDirection: 'row', minHeight: 56, marginBottom: theme.spaces[1]},
  sums: {alignItems: 'flex-end', marginLeft: 12, paddingTop: 2},
  amount: {marginBottom: 2},
  cancelled: {color: TOKENS.colors.g450, textDecorationLine: 'line-through'},
  income: {color: Tokens.color.success500},
}))
