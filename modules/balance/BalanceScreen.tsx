/*
 * Lays out the balance page as a scrolling column of cards with the payment panel fixed below it,
 * and keeps its data fresh. One `topUp` object from `useBalance` is shared by the amount form, the
 * panel and the transaction history's status flag, which is how the parts agree without knowing
 * each other. The panel is also reached through a ref, so that removing a saved method or coming
 * back to the screen makes it load the methods again. Reloading hangs on focus, on the app's
 * return to the foreground and on leaving the screen.
 */
import {useFocusEffect} from '@react-navigation/native'
import {usePersistCallback} from '@vandro/hooks'
import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {NAVIGATION, rkeNavigation, useRkeNavigation, useRkeRoute} from '@vandro/rke-navigation'
import {useForegroundEffect} from '@vandro/utils-rn'
import {useAtomValue} from 'jotai'
import {type RefObject, useEffect, useRef} from 'react'
import {ScrollView} from 'react-native'
import {fetchInterfaceData, getBalanceRefillForbidden} from '~/entities/interface-data'
import {loadProfile, profileAtom} from '~/entities/ke-profile-entity'
import {showMovedMoney, useBalancePage} from '~/entities/payment'
import {ZelkoComfortSubscriptionEntryPointBalance} from '~/modules/comfort-subscription'
import {PAYMENT_METHODS_FORM_BORDER_RADIUS, type PaymentFormHandle} from '~/modules/payment'
import {AutoSelectionEntryPointBalance, SubscriptionEntryPointBalance, Zubs} from '~/modules/subscriptions'
import {ViewportTracker} from '~/platform/viewportTracker'
import {createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {ScreenRoot} from '~/shared/ui/uikit/layout'
import {KeyboardAvoidingView} from '~/shared/ui/uikit-rke/layout/KeyboardAvoidingView'
import {BalanceCard, cardStyles} from './BalanceCard'
import {MyBalance} from './balanceBlock/MyBalance'
import {RefillForbiddenBanner} from './balanceBlock/RefillForbiddenBanner'
import {SafeDealEntryPoint} from './balanceBlock/SafeDealEntryPoint'
import {HelpCard} from './banners/HelpCard'
import {DiscountPackagesModal} from './discountPackages/DiscountPackagesModal'
import {OrdersForPayment} from './lists/OrdersForPayment'
import {TransactionsHistory} from './lists/TransactionsHistory'
import {usePaymentRefuseData} from './lists/transactionData'
import {BALANCE_SCROLLVIEW} from './locators'
import {SavedPaymentMethods} from './savedMethods/SavedPaymentMethods'
import {AmountForm} from './topUp/AmountForm'
import {BonusInfo} from './topUp/BonusInfo'
import {TopUpPanel} from './topUp/TopUpPanel'
import {useBalance} from './topUp/useBalance'

/** The balance tab, and the top-up route that other screens lead to. */
export function BalanceScreen() {
  const styles = useStyleSheet(styleSheet)
  const {card} = useStyleSheet(cardStyles)
  // The params steer two things: `amount` is passed to the top-up, and a `fromPage` of
  // `discountPackagesDeeplink` mounts the packages sheet until its `onClose` clears that param.
  const route = useRkeRoute<typeof NAVIGATION.Balance | typeof NAVIGATION.FillUpBalance>()
  // The same component serves two routes. Only the tab draws its own title and takes the safe
  // area; the other route gives the panel some padding at the bottom instead.
  const isTab = route.name !== NAVIGATION.FillUpBalance
  const topUp = useBalance()
  const panel = useRef<PaymentFormHandle>(null)
  // Undefined until the page has loaded, so the cards below receive their part through `page?.`
  // and have to cope with nothing.
  const page = useBalancePage().data
  const profile = useAtomValue(profileAtom)
  // When set, the amount form gives way to the banner and the panel is not mounted.
  // `panel.current` is null then, which is why it is called with `?.`.
  const forbidden = useAppSelector(getBalanceRefillForbidden)
  const isCheckingPaymentStatus = useAtomValue(topUp.isCheckingPaymentStatusAtom)
  useReloadAtFocus(panel)

  const dispatch = useAppDispatch()
  const missing = route.params?.amount
  useEffect(() => {
    // A missing or zero amount leaves the top-up as it is. The effect depends on the value, so
    // other renders do not set the amount again over what has been typed since.
    if (missing) dispatch(topUp.setMissing(missing))
  }, [dispatch, topUp, missing])

  return (
    <ScreenRoot testID={NAVIGATION.Balance} withSafeArea={isTab} style={styles.root}>
      <KeyboardAvoidingView behavior="padding">
        <ViewportTracker style={styles.filled}>
          <ScrollView
            testID={BALANCE_SCROLLVIEW}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.content}
          >
            {isTab && (
              <Typography font="HeadingXS" style={styles.title}>
                Баланс
              </Typography>
            )}
            <BalanceCard>
              <MyBalance />
              {!forbidden && <AmountForm topUp={topUp} />}
              <SafeDealEntryPoint safeDealData={page?.safeDeal} />
              {forbidden && <RefillForbiddenBanner data={forbidden} />}
            </BalanceCard>
            <BonusInfo style={card} />
            <ZelkoComfortSubscriptionEntryPointBalance entryPointParams={page?.comfortSubscription} />
            <SubscriptionEntryPointBalance />
            <AutoSelectionEntryPointBalance />
            <OrdersForPayment />
            {profile?.isTransactionsListRkeAvailable && (
              <TransactionsHistory isCheckingPaymentStatus={isCheckingPaymentStatus} />
            )}
            {!!profile?.id && (
              <SavedPaymentMethods
                prepId={profile.id}
                onRemoved={() => panel.current?.fetchPaymentMethods()}
              />
            )}
            <HelpCard />
            <Zubs />
          </ScrollView>
        </ViewportTracker>
        {!forbidden && (
          <TopUpPanel
            ref={panel}
            topUp={topUp}
            shadowSides={{top: true}}
            containerStyle={styles.overContent}
            style={!isTab && styles.panelOfRoute}
          />
        )}
      </KeyboardAvoidingView>
      {route.params?.fromPage === 'discountPackagesDeeplink' && (
        <DiscountPackagesModal
          onClose={() => rkeNavigation.setParamsByKey(route.key, {fromPage: undefined})}
        />
      )}
    </ScreenRoot>
  )
}

/** The screen has no other reload. */
function useReloadAtFocus(panel: RefObject<PaymentFormHandle | null>) {
  const dispatch = useAppDispatch()
  const navigation = useRkeNavigation()
  const {refetch} = useBalancePage()
  const {refetchPaymentRefusals} = usePaymentRefuseData()
  // A ref and not state, because changing it must not cause a render.
  const wasFocused = useRef(false)

  useFocusEffect(
    usePersistCallback(() => {
      // `useFocusEffect` runs again whenever its callback changes while the screen is focused. A
      // plain inline function would therefore reload everything at each render, so the callback is
      // wrapped.
      void dispatch(loadProfile({withScreen: false}))
      // At first the panel loads by itself.
      if (wasFocused.current) panel.current?.fetchPaymentMethods()
      // Set only after the check above; the other way round, the first focus would already ask the
      // panel for a second load.
      wasFocused.current = true
      void dispatch(fetchInterfaceData())
      // With `cancelRefetch: false` a request that is already under way, such as the one from
      // mounting, is kept and not started anew.
      void refetch({cancelRefetch: false})
      refetchPaymentRefusals()
    }),
  )
  // Money that was paid at a terminal or on the site comes while the app is away.
  useForegroundEffect(usePersistCallback(() => navigation.isFocused() && void showMovedMoney(true)))
  // The notices of the other screens follow from what was done here.
  useEffect(
    () => navigation.addListener('blur', () => void dispatch(fetchInterfaceData())),
    [navigation, dispatch],
  )
}

/**
 * The panel is pulled up over the list by its corner radius, so that the list shows behind the
 * rounded corners. The list's bottom padding contains the same radius, which keeps the last card
 * clear of the panel; the two must change together.
 */
const styleSheet = createStyleSheet(({theme: {colors, spaces}}) => ({
  root: {backgroundColor: colors.backgroundSecondary},
  filled: {flex: 1},
  content: {
    gap: spaces[2],
    paddingTop: spaces[2],
    paddingBottom: PAYMENT_METHODS_FORM_BORDER_RADIUS + spaces[5],
  },
  title: {paddingVertical: spaces[2], textAlign: 'center'},
  overContent: {marginTop: -PAYMENT_METHODS_FORM_BORDER_RADIUS},
  panelOfRoute: {paddingBottom: spaces[2]},
}))
