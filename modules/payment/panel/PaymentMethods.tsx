/*
 * Draws the row with the sum to pay and the method that will pay it, and opens the sheet in which
 * another can be chosen. It holds no choice of its own: a saved method goes up through
 * setSelectedPaymentMethod and comes back as a prop. The state of the load decides what stands
 * beside the sum, be it a retry link, a loader, the selector or nothing. Opening the sheet and
 * saving a method are both reported with fields that the parent builds.
 */
import {isAnalyticsSet, registerEvent} from '@vandro/analytics/queue'
import {NBSP} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import {type ColorValue, Image, Pressable, Text, View} from 'react-native'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {
  getPaymentMethodIconComponent,
  getPaymentMethodIconSource,
  moneyText,
  type PaymentMethodRecord,
  PaymentType,
} from '~/entities/payment'
import {createStyleSheet, Loader, TextAction, useModalSheet, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {Icon24CardSolid, Icon24ChevronDown} from '~/shared/ui/uikit/icons'
import {type PaymentAnalyticsInfo, PaymentFormAnalytics} from './PaymentFormAnalytics'
import {PaymentMethodsModal} from './PaymentMethodsModal'

/**
 * The caller of the pay panel sets these, and they pass through the form and the section
 * unchanged.
 */
export interface AmountLook {
  paymentType: PaymentType
  currency: string
  /** Follows the amount: "в месяц". */
  unit?: string
  /** Crossed out, where it differs from the amount. */
  basePrice?: number | null
  priceColor?: ColorValue
}

export interface PaymentMethodsProps extends AmountLook {
  /** Of the load of the methods. */
  status: 'loading' | 'failed' | 'ready'
  isCheckingPaymentStatus: boolean
  /**
   * Already less the bonus, so it can be zero for something that has a price.
   */
  amount: number
  /**
   * Comes with the loaded offer, unlike priceColor, which the caller sets.
   */
  basePriceColor?: string
  paymentMethods: PaymentMethodRecord[]
  selectedPaymentMethod?: PaymentMethodRecord
  setSelectedPaymentMethod(method: PaymentMethodRecord): void
  getPaymentInfo(method?: PaymentMethodRecord): PaymentAnalyticsInfo
  onReload(): void
}

/** The amount to pay, and beside it the method with the way to choose another. */
export function PaymentMethods(props: PaymentMethodsProps) {
  const {status, amount, basePrice, currency, unit, selectedPaymentMethod: selected, getPaymentInfo} = props
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  const sheet = useModalSheet()

  function openMethods() {
    sheet.open()
    PaymentFormAnalytics.paymentMethodClick(getPaymentInfo(selected))
  }

  function save(method: PaymentMethodRecord) {
    props.setSelectedPaymentMethod(method)
    // Built from the method just saved, because the selected prop still holds the former one until
    // the next render.
    const info = getPaymentInfo(method)
    PaymentFormAnalytics.paymentMethodSelect(info)
    // The event above goes through the shared table. This second one is put into the queue
    // directly, with the profile's id added, and is left out while analytics is not set.
    if (!isAnalyticsSet()) return
    registerEvent('kedesk_payment_method_select', {
      ...info,
      zayavka_bid_is_range: false,
      prep_id: getDefaultStore().get(profileIdAtom),
      // Sent as null where no order is paid for.
      order_id: Number(info.order_id),
    })
  }

  function selector() {
    // Checked first, so that a failed load can be repeated even when the sum is zero.
    if (status === 'failed')
      return (
        <TextAction variant="link" onPress={props.onReload}>
          Повторить
        </TextAction>
      )
    // Something free is paid from the balance whatever was chosen, so there is nothing to choose.
    // A top-up of the balance keeps its selector even at zero, as its sum may not have been
    // entered yet.
    if (amount === 0 && props.paymentType !== PaymentType.BALANCE) return null
    // The loader also covers a method that is already selected, so the sheet can't be opened from
    // here during a reload.
    if (status === 'loading' || !selected) return <Loader />
    return (
      <Pressable
        testID="payment_method_selector"
        role="button"
        hitSlop={12}
        style={styles.selector}
        disabled={props.isCheckingPaymentStatus}
        onPress={openMethods}
      >
        <PaymentMethodIcon method={selected} />
        {/* A card is known by its last digits, which larger letters push into a second line. */}
        <Text numberOfLines={2} style={styles.name}>
          {selected.displayName}
        </Text>
        <Icon24ChevronDown color={colors.textPrimary} />
      </Pressable>
    )
  }

  // A finished load without a method leaves out the whole row, the sum included. While loading or
  // after a failure the sum stays visible.
  if (!selected && status === 'ready') return null
  return (
    <View style={styles.row}>
      <View style={styles.prices}>
        {!!basePrice && basePrice !== amount && (
          <Text style={[styles.basePrice, {color: props.basePriceColor ?? colors.g450}]}>
            {moneyText(basePrice, currency)}
          </Text>
        )}
        <Text testID="payment_amount" style={[styles.amount, {color: props.priceColor ?? colors.g500}]}>
          {moneyText(amount, currency) + (unit ? NBSP + unit : '')}
        </Text>
      </View>
      {selector()}
      <PaymentMethodsModal
        sheet={sheet}
        methods={props.paymentMethods}
        currentMethod={selected}
        onSave={save}
      />
    </View>
  )
}

export function PaymentMethodIcon({method}: {method: PaymentMethodRecord}) {
  const styles = useStyleSheet(styleSheet)
  const picture = getPaymentMethodIconSource(method)
  // A picture wins over an icon component, and the plain card stands in for a method that has
  // neither.
  const Icon = getPaymentMethodIconComponent(method) ?? Icon24CardSolid
  return picture ? <Image source={picture} resizeMode="contain" style={styles.picture} /> : <Icon />
}

const styleSheet = createStyleSheet(({theme: {colors, fonts, spaces}}) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spaces[3],
    minHeight: 32,
  },
  prices: {
    maxWidth: '60%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: spaces[2],
  },
  basePrice: {...fonts.bodyL, textDecorationLine: 'line-through'},
  amount: fonts.headlineS,
  selector: {flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: spaces[2]},
  name: {...fonts.headlineXS, flexShrink: 1, color: colors.textPrimary},
  picture: {width: 24, height: 24},
}))
