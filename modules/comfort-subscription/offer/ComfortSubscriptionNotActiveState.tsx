/*
 * Renders the offer page: a preview, the features, a tariff list if the server shows one, and a
 * bottom bar that depends on which tariff counts as selected. State holds only the tapped code;
 * the tariff is derived from `offer` on each render, so a newer answer reaches the list and the
 * bar together. Without a selected tariff the bar leads down the page, and with one it offers the
 * purchase directly or through the period sheet. Scrolling drives the picture through a shared
 * value, apart from React state.
 */
import {useFocusEffect} from '@react-navigation/native'
import {useNavigateToPortal} from '@vandro/rke-navigation'
import {useCallback, useEffect, useRef, useState} from 'react'
import {View} from 'react-native'
import Animated, {
  type SharedValue,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated'
import type {ComfortOfferScreen, ComfortTariff} from '~/entities/ke-profile-entity'
import {PAYMENT_METHODS_FORM_BORDER_RADIUS} from '~/modules/payment'
import {BottomBar, Button, createStyleSheet, Image, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {offerScreenEvents} from '../comfortAnalytics'
import {ComfortSubscriptionFeatures} from '../features/ComfortSubscriptionFeatures'
import {TariffList} from '../tariffs/TariffList'
import {
  getPrechosenTariff,
  getTariffs,
  getTariffsOfPrechosenTariffPeriodCode,
  hasAlternativePeriods,
} from '../tariffs/tariffRules'
import {BuyTariffBlock} from './BuyTariffBlock'
import {TARIFF_BUY_PERIOD_SELECT_ROUTE, TariffBuyPeriodSelectPortal} from './TariffBuyPeriodSelectModal'

const PREVIEW_IMG_HEIGHT = 88
const SCROLL_TO_TARIFFS_MS = 800

export function ComfortSubscriptionNotActiveState({
  offer,
  fromPage,
}: {
  offer: ComfortOfferScreen
  fromPage?: string
}) {
  const styles = useStyleSheet(styleSheet)
  const {tariffList, periodList, features} = offer
  const prechosenTariff = getPrechosenTariff(tariffList)
  // A code that a newer answer no longer lists finds no tariff, and the bar then goes back to
  // asking for a choice. While the list is hidden this code is ignored and the prechosen tariff
  // counts as selected.
  const [tappedCode, setTappedCode] = useState<string>()
  const listedTariffs = getTariffsOfPrechosenTariffPeriodCode(tariffList)
  // Taken from the newest answer, so that the price which is paid is the one which is shown.
  const selectedTariff = tariffList?.isVisible
    ? listedTariffs.find(({code}) => code === tappedCode)
    : prechosenTariff

  // `useCallback` keeps the effect the same between renders. A new function each time would report
  // another visit on every render of the focused screen.
  useFocusEffect(useCallback(() => offerScreenEvents.visited(fromPage), [fromPage]))

  const page = useRef<Animated.ScrollView>(null)
  const scale = useSharedValue(1)
  // The picture steps back as soon as the page moves, and then fades by a hundredth with each point.
  const onScroll = useAnimatedScrollHandler(({contentOffset: {y}}) => {
    // For example, y = 1 gives 87 / 100 = 0.87 and y = 44 gives 0.44. From y = 88 on the value
    // stays at 0, as a negative scale would draw the picture mirrored. Pulling the page below its
    // top (y < 0) leaves the picture at full size.
    scale.set(y <= 0 ? 1 : Math.max(0, PREVIEW_IMG_HEIGHT - y) / 100)
  })

  const suggestion = useRef<ReturnType<typeof setTimeout>>(undefined)
  // Leaving the page within the 800 ms drops the pending suggestion.
  useEffect(() => () => clearTimeout(suggestion.current), [])

  // The scroll starts at once and the suggestion follows after 800 ms. The updater reads the code
  // when the timer fires, so a tariff tapped during the scroll is kept and only an empty choice
  // takes the prechosen one.
  function onChooseTariffButtonPress() {
    offerScreenEvents.interacted('ChooseTariffButton')
    page.current?.scrollToEnd({animated: true})
    // A tariff that was tapped before is no longer offered, or this button wouldn't be shown.
    setTappedCode(undefined)
    // An offer may suggest no tariff. Then the button only leads to the end of the page.
    suggestion.current = setTimeout(
      () => setTappedCode(code => code ?? prechosenTariff?.code),
      SCROLL_TO_TARIFFS_MS,
    )
  }

  function selectTariff({code, title}: ComfortTariff) {
    setTappedCode(code)
    offerScreenEvents.interacted('TariffItem', {widget_state_extra: title})
  }

  // Navigates by name alone. The sheet's data comes from the portal with the same name, which
  // `renderBottom` mounts beside the button.
  const openPeriods = useNavigateToPortal({name: TARIFF_BUY_PERIOD_SELECT_ROUTE})

  function renderBottom() {
    if (!selectedTariff) {
      // With a hidden list the button still appears when there are tariffs but none is prechosen.
      // Comparing with 0 yields a boolean; a bare length of 0 would be rendered as text outside a
      // text component.
      const hasTariffs = tariffList?.isVisible || getTariffs(tariffList).length > 0
      return hasTariffs && <ChoiceBar label="Выбрать тариф" onPress={onChooseTariffButtonPress} />
    }
    // The period step is skipped when there is nothing to choose between, and the purchase block
    // takes the tariff as it is.
    if (!periodList || !hasAlternativePeriods(tariffList, selectedTariff))
      return <BuyTariffBlock tariff={selectedTariff} />
    return (
      <>
        <ChoiceBar label="Выбрать период" onPress={openPeriods} />
        <TariffBuyPeriodSelectPortal grid={offer} selectedTariffWithoutPeriod={selectedTariff} />
      </>
    )
  }

  return (
    <>
      <Animated.ScrollView
        ref={page}
        onScroll={onScroll}
        scrollEventThrottle={16}
        contentContainerStyle={styles.page}
      >
        <ComfortSubscriptionScreenPreview offer={offer} scale={scale} />
        <ComfortSubscriptionFeatures
          features={features}
          style={styles.features}
          onOpen={({id}) => offerScreenEvents.interacted(id ?? '')}
        />
        {!!tariffList?.isVisible && (
          <View style={styles.tariffs}>
            <Typography font="HeadingS" style={styles.tariffsTitle}>
              {tariffList.title}
            </Typography>
            <TariffList
              tariffs={listedTariffs}
              activeTariffCode={selectedTariff?.code}
              onSelectTariff={selectTariff}
            />
          </View>
        )}
      </Animated.ScrollView>
      {renderBottom()}
    </>
  )
}

function ComfortSubscriptionScreenPreview({
  offer,
  scale,
}: {
  offer: ComfortOfferScreen
  scale: SharedValue<number>
}) {
  const styles = useStyleSheet(styleSheet)
  // One value sets both opacity and size, so at 0.44 the picture is 44% opaque and 44% as large. A
  // transform doesn't change layout, so the texts below stay in place.
  const shrinking = useAnimatedStyle(() => ({opacity: scale.get(), transform: [{scale: scale.get()}]}))
  return (
    <View style={styles.head}>
      {!!offer.icon && (
        <Animated.View style={shrinking}>
          <Image source={{uri: offer.icon}} resizeMode="contain" style={styles.picture} />
        </Animated.View>
      )}
      <Typography font="HeadingM" style={styles.centred}>
        {offer.title}
      </Typography>
      <Typography font="BodyM" style={styles.centred}>
        {offer.description}
      </Typography>
    </View>
  )
}

function ChoiceBar({label, onPress}: {label: string; onPress(): void}) {
  const styles = useStyleSheet(styleSheet)
  return (
    <BottomBar style={styles.bar}>
      <Button variant="primaryDark" onPress={onPress}>
        {label}
      </Button>
    </BottomBar>
  )
}

/**
 * The page's bottom padding is its usual gap plus the corner radius of the payment form, so a
 * change of that radius also moves the end of the page.
 */
const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  page: {gap: spaces[2], paddingBottom: PAYMENT_METHODS_FORM_BORDER_RADIUS + spaces[2]},
  head: {alignItems: 'center', gap: spaces[2], paddingHorizontal: spaces[6], paddingBottom: spaces[4]},
  picture: {width: PREVIEW_IMG_HEIGHT, height: PREVIEW_IMG_HEIGHT},
  centred: {textAlign: 'center'},
  features: {
    paddingHorizontal: spaces[6],
    paddingVertical: spaces[2],
    borderRadius: radii.xxl,
    backgroundColor: colors.g100,
  },
  tariffs: {padding: spaces[2], borderRadius: radii.xxl, backgroundColor: colors.g100},
  tariffsTitle: {padding: spaces[4]},
  bar: {backgroundColor: colors.g100},
}))
