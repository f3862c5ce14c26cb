/*
 * Lays out the packages page: a head, the chosen services, warnings, the tariffs by category and,
 * once a tariff is selected, the pay panel. The data, the selection and the loading of prices all
 * live in usePackages; this screen turns presses into calls of its changeServices and
 * selectSubscription, and hands startOver to the panel for use after a purchase. The header is set
 * from the same data, and also follows the scroll position, so that the head of an active package
 * appears to be one piece with it.
 */
import {ProfileSubscriptionsAnalytics} from '@vandro/analytics/features/ProfileSubscriptionsAnalytics'
import {
  createHeaderOptions,
  NAVIGATION,
  rkeNavigation,
  useRkeNavigation,
  useRkeRoute,
} from '@vandro/rke-navigation'
import {useLayoutEffect, useState} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import {PAYMENT_METHODS_FORM_BORDER_RADIUS} from '~/modules/payment'
import {Image, TOKENS, Typography, useStatusBarStyle, useTheme} from '~/shared/ui/uikit'
import {useEndAboveBar} from '~/shared/ui/uikit/layout'
import {CustomActivityIndicator, R} from '~/shared/ui/uikit-rke'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import {PackagePayPanel} from './PackagePayPanel'
import type {SubscriptionsData} from './packageRecords'
import {fetchSubscriptionsSuggestData} from './packageRequests'
import {SUBSCRIPTIONS_HORIZONTAL_PADDING, SubscriptionLabel} from './SubscriptionLabel'
import {SubscriptionServices} from './SubscriptionServices'
import {SubscriptionsBlock} from './SubscriptionsBlock'
import {selectedSuggestItemsToSubscriptionTags, subscriptionTagsToSuggestItems} from './serviceSuggests'
import {usePackages} from './usePackages'

/** Sells packages: so many bids for the chosen services in a period. */
export function ProfileSubscriptionsScreen() {
  const {spaces} = useTheme()
  // The pay panel overlaps the end of the page by its corner radius, so that much is added to the
  // padding to keep the last tariff clear of it.
  const content = useEndAboveBar({paddingBottom: spaces[4] + PAYMENT_METHODS_FORM_BORDER_RADIUS})
  const orderId = useRkeRoute<'profileSubscriptions'>().params?.orderId
  const {data, arePricesLoading, selectedSubscription, selectSubscription, changeServices, startOver} =
    usePackages(orderId)
  // Starts as true because the page opens unscrolled. An offset below zero, as when the list is
  // pulled past its top, counts as the top too.
  const [scrollAtTop, setScrollAtTop] = useState(true)
  // This and the other hooks stand before the early return, since React needs them in the same
  // order on every render. Hence useHeader has to cope with data that is still undefined.
  useHeader(data, scrollAtTop)
  useStatusBarStyle({barStyle: 'light-content', backgroundColor: COLORS.purple500})

  if (!data) return <CustomActivityIndicator modal />
  const {type, services, info, warnings, tariffCategories} = data

  function onAddServicesPress() {
    ProfileSubscriptionsAnalytics.subscriptionsAddMoreSpecialtiesClicked()
    // The picker opens with the present services already selected, so what it gives back is the
    // complete new choice and replaces the old one instead of being added to it.
    rkeNavigation.goTo(NAVIGATION.Suggest, {
      title: 'Специальности',
      isSearchEnabled: true,
      groupSelectedAtTop: false,
      showLoading: true,
      showFindMore: true,
      initialSelectedItems: subscriptionTagsToSuggestItems(services.selected),
      loadData: term => fetchSubscriptionsSuggestData(type, term),
      handleResult: items => changeServices({selected: selectedSuggestItemsToSubscriptionTags(items)}),
    })
  }

  function unselectService(removedId: number) {
    ProfileSubscriptionsAnalytics.subscriptionsSpecialtyRemoved(String(removedId))
    // Passes a new list and leaves the current data untouched: with 3, 5 and 8 selected, removing
    // 5 asks for 3 and 8. The toggle is not mentioned in the change.
    changeServices({selected: services.selected.filter(({id}) => id !== removedId)})
  }

  function onRemoteTogglePress() {
    // The server may send no toggle, and then there is nothing to flip.
    if (!services.remoteToggle) return
    const on = !services.remoteToggle.on
    ProfileSubscriptionsAnalytics.subscriptionsToggleClicked(on ? 'on' : 'off')
    // The spread keeps the toggle's other fields, and only on is turned over.
    changeServices({remoteToggle: {...services.remoteToggle, on}})
  }

  return (
    <>
      <ScrollView
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={500}
        onScroll={({nativeEvent}) => setScrollAtTop(nativeEvent.contentOffset.y <= 0)}
        contentContainerStyle={content}
      >
        <SubscriptionsHeader data={data} />
        {!!info && (
          <View style={styles.info}>
            <Typography font="BodyS" style={styles.infoText}>
              {info.text}
            </Typography>
            <Image source={R.images.okHand} style={styles.infoPicture} />
          </View>
        )}
        <SubscriptionServices
          services={services}
          onActionPress={onAddServicesPress}
          onRemoveTag={unselectService}
          onRemoteTogglePress={onRemoteTogglePress}
        />
        <View style={styles.warnings}>
          {warnings?.map(warning => (
            <SubscriptionLabel key={warning.text} {...warning} />
          ))}
        </View>
        {tariffCategories?.map(category => (
          <SubscriptionsBlock
            key={category.title}
            category={category}
            arePricesLoading={arePricesLoading}
            selectedId={selectedSubscription?.id}
            onSelect={selectSubscription}
          />
        ))}
      </ScrollView>
      {!!selectedSubscription && (
        <PackagePayPanel
          data={data}
          tariff={selectedSubscription}
          isPriceLoading={arePricesLoading}
          startOver={startOver}
        />
      )}
    </>
  )
}

/**
 * Keeps the navigation header in step with the page. The effect depends on the few fields it uses,
 * not on the whole data, so new prices alone do not set the options again.
 */
function useHeader(data: SubscriptionsData | undefined, scrollAtTop: boolean) {
  const navigation = useRkeNavigation()
  const {screenTitle, purchased, conditionsUrl: uri} = data ?? {}
  useLayoutEffect(() => {
    // The || also covers an empty title from the server, which ?? would let through. The terms
    // screen is opened under the same title.
    const title = screenTitle || 'Абонементы'
    navigation.setOptions(
      createHeaderOptions({
        title,
        subtitle: purchased?.daysLeftTitle,
        onInfoPress: uri
          ? () => rkeNavigation.goTo(NAVIGATION.ProfileSubscriptionsTerms, {title, uri})
          : undefined,
        backgroundColor: COLORS.purple500,
        // The head of an active package continues the header.
        shadowMode: !purchased || !scrollAtTop,
      }),
    )
  }, [navigation, screenTitle, purchased, uri, scrollAtTop])
}

/**
 * Takes purchased out of the data and leaves the rest as the offer. An active package shows what
 * is left of its limit, otherwise the offer's own title and text appear, and an empty one of
 * either takes no room.
 */
function SubscriptionsHeader({data: {purchased, ...offer}}: {data: SubscriptionsData}) {
  const title = purchased ? purchased.limitLeftTitle : offer.title
  const text = purchased ? purchased.limitLeftSubtitle : offer.text
  // Goes with the choice of style below: g100 for the texts on the purple head, g500 for those on
  // the plain one.
  const color = purchased ? 'g100' : 'g500'
  return (
    <View style={purchased ? styles.activeHead : styles.head}>
      {!!title && (
        <Typography font="HeadingXS" color={color}>
          {title}
        </Typography>
      )}
      {!!text && (
        <Typography font="BodyMCompact" color={color}>
          {text}
        </Typography>
      )}
    </View>
  )
}

const SIDE = SUBSCRIPTIONS_HORIZONTAL_PADDING

/**
 * The active head has the header's purple as its background, which is what lets the two join while
 * the shadow is off. If one colour changes, the other has to follow.
 */
const styles = StyleSheet.create({
  head: {gap: 8, paddingTop: 24, paddingHorizontal: SIDE},
  activeHead: {paddingTop: 16, paddingBottom: 24, paddingHorizontal: SIDE, backgroundColor: COLORS.purple500},
  info: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 16,
    marginHorizontal: SIDE,
    padding: 12,
    borderRadius: 10,
    backgroundColor: TOKENS.colors.g200,
  },
  infoText: {flex: 1},
  infoPicture: {width: 36, height: 36},
  warnings: {marginHorizontal: SIDE},
})
