import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {keys, located, NBSP} from '@vandro/utils'
import {useForegroundEffect, useKeyboardHeight} from '@vandro/utils-rn'
import type {PropsWithChildren, ReactNode} from 'react'
import {type StyleProp, Text, View, type ViewStyle} from 'react-native'
import {
  goesThroughTopUp,
  moneyText,
  type PaymentBonus,
  PaymentMethodTypes,
  roundMoney,
  showMovedMoney,
} from '~/entities/payment'
import {Button, createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {BottomFrame} from '~/shared/ui/uikit/layout'
import {type AmountLook, PaymentMethods, type PaymentMethodsProps} from './PaymentMethods'

/** A screen pulls the panel up by as much, so that the corners lie over its content. */
export const PAYMENT_METHODS_FORM_BORDER_RADIUS = 32

const SUBMIT_PAYMENT_BUTTON_LOCATOR = 'submit_payment_button'

type ShadowSides = {top?: boolean; bottom?: boolean; start?: boolean; end?: boolean}

/** What the panel's caller says of its look. */
export interface PanelLook extends AmountLook {
  description?: string | null
  buttonText?: string
  /**
   * Takes the place of the label, but not where the button only tops up the balance. It is given the sum that the panel
   * asks for, without bonuses.
   */
  buttonContent?(amount: number): ReactNode
  buttonStyle?: StyleProp<ViewStyle>
  secondaryButtonText?: string
  onSecondaryButtonPress?(): void
  secondaryButtonStyle?: StyleProp<ViewStyle>
  beforeNavigateToBalanceCallback?(): void
  style?: StyleProp<ViewStyle>
  containerStyle?: StyleProp<ViewStyle>
  /** All of them unless some are named. */
  shadowSides?: ShadowSides
}

interface Props extends PanelLook, PaymentMethodsProps, PropsWithChildren {
  balance: number
  bonus?: PaymentBonus
  onSubmit(): void
}

/** The body of the pay panel. */
export function PaymentSection(props: Props) {
  const {description, bonus, selectedPaymentMethod: selected} = props
  const styles = useStyleSheet(stylesheet)
  const hasRoom = useKeyboardHeight() === 0
  const paysFromBalance = selected?.type === PaymentMethodTypes.FROM_BALANCE && !selected.ignoreLowBalance
  // What is free needs no money, also on an account in debt.
  const missing = paysFromBalance && props.amount > 0 ? roundMoney(props.amount - props.balance) : 0

  return (
    <View style={[styles.above, props.containerStyle]}>
      <BottomFrame
        testID="payment_panel"
        style={[styles.paymentSectionContainer, shadowOn(props.shadowSides), props.style]}
      >
        {props.children}
        {hasRoom && !!description && <Text style={styles.description}>{description}</Text>}
        {hasRoom && !!bonus?.badge && (
          <View style={[styles.badge, {backgroundColor: bonus.badge.background}]}>
            <Text style={[styles.badgeText, {color: bonus.badge.color}]}>{bonus.badge.title}</Text>
          </View>
        )}
        <PaymentMethods {...props} />
        {missing > 0 ? <LowBalance {...props} missing={missing} /> : <Buttons {...props} />}
      </BottomFrame>
    </View>
  )
}

const askForMoney = () => void showMovedMoney(true)

function LowBalance({missing, ...props}: Props & {missing: number}) {
  const {status, currency, beforeNavigateToBalanceCallback} = props
  const styles = useStyleSheet(stylesheet)
  // Money that was paid at a terminal or on the site comes while the app is away.
  useForegroundEffect(askForMoney)
  // The old balance asks for none while the new one is being loaded.
  if (status === 'loading') return <Buttons {...props} />

  function topUp() {
    beforeNavigateToBalanceCallback?.()
    rkeNavigation.goTo(NAVIGATION.FillUpBalance, {amount: missing})
  }

  return (
    <Text style={styles.lowBalance}>
      {`Не хватает ${moneyText(missing, currency)}${NBSP}`}
      <Text role="link" style={styles.link} onPress={topUp}>
        Пополнить
      </Text>
    </Text>
  )
}

function Buttons(props: Props) {
  const {status, isCheckingPaymentStatus, secondaryButtonText, onSecondaryButtonPress} = props
  const isTopUp = goesThroughTopUp(props.selectedPaymentMethod, props.paymentType)
  const label = isTopUp ? 'Пополнить баланс' : props.buttonText
  return (
    <>
      <Button
        {...located(SUBMIT_PAYMENT_BUTTON_LOCATOR, label)}
        variant="primaryDark"
        style={props.buttonStyle}
        disabled={status !== 'ready'}
        loading={isCheckingPaymentStatus}
        onPress={props.onSubmit}
      >
        {(!isTopUp && props.buttonContent?.(props.amount)) || label}
      </Button>
      {!!secondaryButtonText && !!onSecondaryButtonPress && (
        <Button
          variant="secondary"
          style={props.secondaryButtonStyle}
          disabled={status === 'loading' || isCheckingPaymentStatus}
          onPress={() => onSecondaryButtonPress()}
        >
          {secondaryButtonText}
        </Button>
      )}
    </>
  )
}

const SHADOW_OFFSETS = {top: '0px -7px', bottom: '0px 17px', start: '-12px 5px', end: '12px 5px'}

/** A box casts its shadow all around. One that is shrunk and then pushed out to a side shows on that side alone. */
function shadowOn(sides?: ShadowSides): ViewStyle {
  const shown = keys(SHADOW_OFFSETS).filter(side => !sides || sides[side])
  const shadows = shown.map(side => `${SHADOW_OFFSETS[side]} 24px -12px rgba(24, 24, 24, 0.2)`)
  return shadows.length ? {boxShadow: shadows.join(', ')} : {}
}

export const stylesheet = createStyleSheet(({theme: {colors, fonts, grids, radii, spaces}}) => ({
  above: {width: '100%', zIndex: 1},
  paymentSectionContainer: {
    width: '100%',
    gap: spaces[3],
    paddingTop: spaces[5],
    paddingBottom: spaces[4],
    paddingHorizontal: grids.containerHorizontalContent,
    borderTopLeftRadius: PAYMENT_METHODS_FORM_BORDER_RADIUS,
    borderTopRightRadius: PAYMENT_METHODS_FORM_BORDER_RADIUS,
    backgroundColor: colors.backgroundPrimary,
  },
  description: {...fonts.bodyS, color: colors.textSecondary, textAlign: 'center'},
  badge: {
    position: 'absolute',
    top: -spaces[3],
    left: grids.containerHorizontalContent,
    paddingVertical: 2,
    paddingHorizontal: spaces[2],
    borderRadius: radii.xs,
  },
  badgeText: fonts.bodyM,
  lowBalance: {...fonts.bodyL, paddingVertical: spaces[3], color: colors.textPrimary, textAlign: 'center'},
  link: {color: colors.accentBlue},
}))
