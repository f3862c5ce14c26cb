/*
 * Lets the user type the amount of a top-up and shows beside it the bonus that it would earn. The
 * amount lives in the `topUp` atoms and not here: typed text is formatted and written there, and
 * the field draws what comes back. An empty field is also filled with a proposal, worked out from
 * the promotion's default, the least sum and the balance. When the amount is marked invalid, the
 * field shakes, turns to its error look and takes the focus.
 */
import {usePersistCallback, usePrevious} from '@vandro/hooks'
import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {THINSP} from '@vandro/utils/characters'
import {tryOpenLink} from '@vandro/utils-rn'
import {useAtomValue} from 'jotai'
import {useEffect, useRef} from 'react'
import {Image, type TextInput, View} from 'react-native'
import {
  getBalanceRefillRestrictions,
  getPromoData,
  type InterfaceData,
  type MultiplierData,
} from '~/entities/interface-data'
import {minBalanceUnitAtom, profileAtom, profileCurrencyAtom} from '~/entities/ke-profile-entity'
import {textField} from '~/platform/textField'
import {createStyleSheet, Input, Shake, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {CompoundText} from '~/shared/ui/uikit-rke'
import {AMOUNT_INPUT_LOCATOR} from '../locators'
import {amountStringToNumber, bonusText, formatEdit, getMultiplierBonusSum, proposedAmount} from './amounts'
import type {TopUp} from './createTopUp'

/** The field for the amount of a top-up, with the bonuses that it would earn. */
export function AmountForm({topUp}: {topUp: TopUp}) {
  const styles = useStyleSheet(styleSheet)
  const field = useRef<TextInput>(null)
  const amount = useAtomValue(topUp.amountAtom)
  const isInvalid = useAtomValue(topUp.isInputInvalidAtom)
  const isBusy = useAtomValue(topUp.isCheckingPaymentStatusAtom)
  const balance = useAtomValue(profileAtom)?.balance
  const unit = useAtomValue(minBalanceUnitAtom)
  const currency = useAtomValue(profileCurrencyAtom)
  const restrictions = useAppSelector(getBalanceRefillRestrictions)
  const {multiplierData, paymentFormCaptions} = useAppSelector(getPromoData)?.balance ?? {}

  // Money that has come is no reason to propose more: it may be that of the top-up which has just emptied the field.
  const lastBalance = usePrevious(balance)
  // An unknown balance becomes NaN, which compares as false, so the first one to load is not taken
  // for new money. From undefined to 500 gives false, from 500 to 700 gives true.
  const hasMoneyCome = Number(balance) > Number(lastBalance)
  // An amount that is already there is left alone, whether typed or set from outside.
  const propose = usePersistCallback((text: string) => !amount && !hasMoneyCome && topUp.setAmount(text))
  // The amount is not among the dependencies, so a field that the user clears stays empty until
  // the promotion, the least sum, the balance or the unit changes.
  useEffect(() => {
    propose(proposedAmount(multiplierData?.defaultValue, restrictions?.minSum, balance, unit))
  }, [propose, multiplierData?.defaultValue, restrictions?.minSum, balance, unit])

  // Runs when the mark changes, so an amount that stays invalid does not pull the focus back again
  // and again.
  useEffect(() => {
    if (isInvalid) textField.focus(field.current)
  }, [isInvalid])

  return (
    <View testID="balance_input_title" style={styles.form}>
      {!topUp.isSheet && (
        <Typography font="BodyM" color="textSecondary">
          Сумма пополнения
        </Typography>
      )}
      <Shake needShake={isInvalid}>
        <Input
          ref={field}
          testID={AMOUNT_INPUT_LOCATOR}
          keyboardType="numeric"
          value={amount}
          placeholder={`0${THINSP}${currency}`}
          unit={currency}
          disabled={isBusy}
          invalid={isInvalid}
          actionComponent={
            <BonusCalculator amount={amount} multiplierData={multiplierData} restrictions={restrictions} />
          }
          onChangeText={typed => topUp.setAmount(formatEdit(typed, unit))}
        />
      </Shake>
      {!!restrictions?.inputCaption && (
        <Typography font="BodyS" color={isInvalid ? 'errorText' : 'textSecondary'}>
          {restrictions.inputCaption}
        </Typography>
      )}
      {paymentFormCaptions?.map(({icon, text}) => (
        <View key={icon + text[0]?.text} style={styles.caption}>
          <Image source={{uri: icon}} style={styles.captionIcon} />
          <CompoundText
            parts={text}
            newLink
            wrapperStyle={styles.captionText}
            everyElementStyle={styles.captionFont}
            onLinkPress={({href}) => tryOpenLink(href)}
          />
        </View>
      ))}
    </View>
  )
}

interface CalculatorProps {
  /**
   * The text as it stands in the field, unit and all formatting aside; it is turned into a number
   * only for the sum.
   */
  amount: string
  multiplierData?: MultiplierData
  restrictions: InterfaceData['balanceRefillRestriction']
}

function BonusCalculator({amount, multiplierData, restrictions}: CalculatorProps) {
  const styles = useStyleSheet(styleSheet)
  // The rate comes from one and the limits from the other, so without both there is no bonus to
  // work out.
  if (!multiplierData || !restrictions) return null
  // Missing limits count as 0, while a missing `minAffectedSum` is passed on as undefined, for the
  // calculation to deal with.
  const {minSum = 0, maxSum = 0, minAffectedSum} = restrictions
  const bonus = getMultiplierBonusSum(
    amountStringToNumber(amount),
    minSum,
    maxSum,
    multiplierData.multiplier,
    minAffectedSum,
  )
  // A bonus of 0 is still written, but in the secondary colour, so the place beside the amount
  // does not go blank while the user types.
  return (
    <Typography font="BodyM" color={bonus ? 'success' : 'textSecondary'} style={styles.bonus}>
      {`+${bonusText(bonus)}`}
    </Typography>
  )
}

/**
 * The caption's text takes the width left by its icon of 24, so that long text wraps beside the
 * icon.
 */
const styleSheet = createStyleSheet(({theme: {oldFonts, spaces}}) => ({
  form: {gap: spaces[2]},
  bonus: {marginLeft: spaces[3]},
  caption: {flexDirection: 'row', gap: spaces[3], marginTop: spaces[2]},
  captionIcon: {width: 24, height: 24},
  captionText: {flex: 1},
  captionFont: oldFonts.BodyM,
}))
