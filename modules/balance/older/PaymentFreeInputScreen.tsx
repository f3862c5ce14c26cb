// No screen reaches this: the balance is topped up through `topUp/`.
import {useWriteOnce} from '@vandro/hooks'
import {getLoading} from '@vandro/ke-common/store/appSlice'
import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {digitsOnly, located} from '@vandro/utils'
import {IS_IOS} from '@vandro/utils-rn'
import {useAtomValue} from 'jotai'
import {useRef, useState} from 'react'
import {Image, Pressable, StyleSheet, Text, View} from 'react-native'
import {isModalPaymentMethodType, PAYMENT_METHOD_ICONS} from '~/entities/payment'
import {
  CONSTRAINTS,
  Input,
  NativeButton,
  R,
  Shaker,
  type ShakerHandle,
  Typography,
} from '~/shared/ui/uikit-rke'
import {Tokens} from '~/shared/ui/uikit-rke/tokens/Tokens'
import {currentPaymentVariantAtom} from './paymentVariants'
import {payToAddBalance} from './payToAddBalance'

/**
 * The shaker takes the duration of the whole movement, so the two are multiplied: 3 swings of 130
 * ms make 390 ms.
 */
const SWINGS = 3
const SWING_DURATION = 130

/** Asks for an amount, and pays it with the variant that was chosen before. */
export function PaymentFreeInputScreen() {
  const dispatch = useAppDispatch()
  const variant = useAtomValue(currentPaymentVariantAtom)
  const isLoading = useAppSelector(getLoading)
  // Kept as text, as the input needs it, and passed on to the payment as text too.
  const [amount, setAmount] = useState('')
  const row = useRef<ShakerHandle>(null)
  // False also when no variant is chosen, so the ordinary button is shown then.
  const isWallet = !!variant && isModalPaymentMethodType(variant)
  const picture = variant && PAYMENT_METHOD_ICONS[variant.type]

  const [pay] = useWriteOnce(async () => {
    // Without a variant, or while the app's loading flag is set, a press does nothing, not even
    // the shake.
    if (!variant || isLoading) return
    // Both an empty field and `000` become 0, so nothing is paid and the row shakes to point at
    // the amount. `150` becomes 150 and goes on.
    if (Number(amount)) await dispatch(payToAddBalance(variant, amount))
    else row.current?.animateShake()
  })

  // The name and picture of the method stand beside the field only for methods paid through the
  // ordinary button; the wallet's button carries its own label. Both buttons call the same `pay`.
  return (
    <View style={styles.screen}>
      <Shaker ref={row} amp={10} times={SWINGS} duration={SWINGS * SWING_DURATION} styles={styles.row}>
        <View style={styles.field}>
          <Input
            {...located('balancePay', 'Сумма')}
            placeholder="Сумма"
            keyboardType="numeric"
            value={amount}
            onChange={text => setAmount(digitsOnly(text))}
          />
        </View>
        {!isWallet && !!variant?.name && (
          <>
            {!!picture && <Image source={picture} resizeMode="contain" style={styles.picture} />}
            <Text style={Typography.body.m.regular}>{variant.name}</Text>
          </>
        )}
      </Shaker>
      {isWallet ? (
        <WalletButton onPress={pay} />
      ) : (
        <NativeButton text="Пополнить" isLoading={isLoading} onPress={() => pay()} />
      )}
    </View>
  )
}

/** The button of the phone's own wallet. */
function WalletButton({onPress}: {onPress(): void}) {
  // Only the iOS button fades while pressed; the other keeps one style. The press is wrapped so
  // that its event does not reach `pay` as an argument.
  return (
    <Pressable
      role="button"
      aria-label="Пополнить"
      style={({pressed}) => (IS_IOS ? [styles.applePay, pressed && styles.faded] : styles.googlePay)}
      onPress={() => onPress()}
    >
      <Image
        source={IS_IOS ? R.images.icApayLabel : R.images.icPaymentGooglePay}
        resizeMode="contain"
        style={styles.walletLabel}
      />
    </Pressable>
  )
}

const {DEFAULT_BUTTON_HEIGHT} = CONSTRAINTS
/**
 * Without `as const` the values would widen to `string`, and the styles that spread them would no
 * longer fit the types React Native expects.
 */
const CENTRED = {alignItems: 'center', justifyContent: 'center'} as const

/**
 * Both wallet buttons have a radius of half their height, which rounds the ends fully: 48 and 24
 * for one, while the other follows the height shared by the kit's buttons.
 */
const styles = StyleSheet.create({
  screen: {gap: 24, padding: 16},
  row: {flexDirection: 'row', alignItems: 'center', gap: 8},
  field: {flex: 1},
  picture: {width: 30, height: 20},
  applePay: {
    ...CENTRED,
    height: DEFAULT_BUTTON_HEIGHT,
    paddingHorizontal: DEFAULT_BUTTON_HEIGHT / 3,
    borderRadius: DEFAULT_BUTTON_HEIGHT / 2,
    backgroundColor: Tokens.color.black,
  },
  googlePay: {...CENTRED, height: 48, borderRadius: 24, backgroundColor: Tokens.color.g200},
  faded: {opacity: 0.2},
  walletLabel: {width: 64, height: 24},
})
