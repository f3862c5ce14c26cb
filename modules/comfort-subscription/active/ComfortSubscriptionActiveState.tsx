import {useFocusEffect} from '@react-navigation/native'
import {useCallback} from 'react'
import {ScrollView, StyleSheet} from 'react-native'
import type {ComfortActiveScreen} from '~/entities/ke-profile-entity'
import {TOKENS} from '~/shared/ui/uikit'
import {activeScreenEvents} from '../comfortAnalytics'
import {ZelkoStandardPromoBanner} from '../promo/ZelkoStandardPromoBanner'
import {ComfortSubscriptionDisclaimer} from '../sheets/disclaimers'
import {TariffChangeEntryPoint} from '../tariffChange/TariffChangeEntryPoint'
import {AutoBill} from './AutoBill'
import {AvailableFeaturesBlock} from './AvailableFeaturesBlock'
import {PromotionToggle} from './PromotionToggle'
import {PaymentMethod} from './paymentMethod/PaymentMethod'
import {Statistics} from './Statistics'

interface Props {
  subscription: ComfortActiveScreen
  fromPage?: string
}

export function ComfortSubscriptionActiveState({subscription, fromPage}: Props) {
  const {listingPromotion, tariffBlock, tariffList, paymentType, paymentId, disclaimers} = subscription
  useFocusEffect(useCallback(() => activeScreenEvents.visited(fromPage), [fromPage]))
  return (
    <>
      <ScrollView contentContainerStyle={styles.blocks}>
        <ZelkoStandardPromoBanner />
        <AvailableFeaturesBlock subscription={subscription} />
        {!!listingPromotion?.title && <PromotionToggle data={listingPromotion} />}
        {!!tariffBlock && !!tariffList?.isVisible && <TariffChangeEntryPoint subscription={subscription} />}
        <Statistics />
        <PaymentMethod paymentType={paymentType} paymentId={paymentId} />
        <ComfortSubscriptionDisclaimer disclaimers={disclaimers} containerStyle={styles.disclaimers} />
      </ScrollView>
      <AutoBill subscription={subscription} />
    </>
  )
}

const styles = StyleSheet.create({
  blocks: {gap: TOKENS.spaces.m[2]},
  disclaimers: {marginHorizontal: TOKENS.spaces.m[6]},
})
