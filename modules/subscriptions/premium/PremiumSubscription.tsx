/*
 * Lays out the premium access page, from the active period at the top to the pay panel at the
 * bottom. The selected specialities live in shared state and the duration belongs to the parent.
 * Both go into `usePremiumPrice`, and the price data it gives feeds the tariffs, the pay panel and
 * the analytics.
 */
import {PremiumSubscriptionAnalytics} from '@vandro/analytics/features/PremiumSubscriptionAnalytics'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {useEffect, useEffectEvent} from 'react'
import {StyleSheet, View} from 'react-native'
import {Button, Chip, Divider, IconButton, InputChip, TOKENS, Typography} from '~/shared/ui/uikit'
import {Icon24CheckCircleSolid, Icon24Plus, Icon24RubCircleSolid} from '~/shared/ui/uikit/icons'
import {Card, CardsPage, HeadBlock, Row} from '../pageParts'
import {PremiumSubscriptionPay, useFormParams} from './PremiumSubscriptionPay'
import {usePremiumSubscriptionsState} from './premiumState'
import {BENEFITS} from './premiumTexts'
import {Tariffs} from './Tariffs'
import {usePremiumPrice} from './usePremiumPrice'

const {colors, spaces} = TOKENS

interface Props {
  /** In seconds. */
  duration: number
  /**
   * The parent has to send the choice back as `duration`, since the page keeps no copy and prices
   * itself from that prop.
   */
  onChooseDuration(seconds: number): void
  /**
   * Passed on to the pay panel, which clears the selected specialities just before calling it.
   */
  reload(): void
  openInfoPage(): void
}

/** The page that sells premium access. */
export function PremiumSubscription({duration, onChooseDuration, reload, openInfoPage}: Props) {
  const {screenData, selectedSpecIds, fromPage} = usePremiumSubscriptionsState()
  const {priceData, isPriceLoading} = usePremiumPrice(selectedSpecIds, duration)
  // The pay panel builds its params with the same hook, so the show and purchase events describe
  // the choice in the same way.
  const formParams = useFormParams(priceData)

  // An effect event reads the latest `formParams` without being a dependency. The params are a new
  // object at each render, so listing them below would send a report every time the page renders.
  const reportShown = useEffectEvent(() => PremiumSubscriptionAnalytics.premiumFormShow(formParams))
  // biome-ignore lint/correctness/useExhaustiveDependencies: the reports want the event at each change of these.
  useEffect(() => {
    // The event carries the price, so it waits for the price data.
    if (priceData) reportShown()
  }, [screenData, priceData, selectedSpecIds, fromPage])

  // The tariff choice needs a price, a price per day and a tariffs block. Without the block, a
  // plain card with the price texts takes its place. With the block but a price of 0, neither is
  // drawn.
  return (
    <>
      <CardsPage>
        {screenData?.active ? (
          <HeadBlock backgroundColor={colors.g500}>
            <Typography font="HeadingM" color="g100">
              {screenData.active.daysLeft}
            </Typography>
            <Typography font="BodyM" color="g400">
              {screenData.active.activeTil}
            </Typography>
          </HeadBlock>
        ) : (
          // The column's gap beneath it keeps the first card off the header.
          <View />
        )}
        <PremiumSubscriptionSpecialities />
        {!!priceData?.price && !!priceData.pricePerDay && !!priceData.tariffsBlock && (
          <Tariffs block={priceData.tariffsBlock} duration={duration} onChoose={onChooseDuration} />
        )}
        {!!priceData && !priceData.tariffsBlock && (
          <Card>
            <Row>
              <Typography font="HeadingS">{priceData.priceText}</Typography>
              <Typography font="BodyMCompact" color="g450">
                {priceData.pricePerDay}
              </Typography>
            </Row>
          </Card>
        )}
        <PremiumSubscriptionBullets openInfoPage={openInfoPage} />
      </CardsPage>
      <PremiumSubscriptionPay
        priceData={priceData}
        isPriceLoading={isPriceLoading}
        duration={duration}
        reload={reload}
        openInfoPage={openInfoPage}
      />
    </>
  )
}

/**
 * Lists two kinds of specialities: active ones as plain chips that can't be removed, and selected
 * ones with a close button that takes them out of the shared state. That change also leads to a
 * new price, because the page prices the same selection.
 */
function PremiumSubscriptionSpecialities() {
  // `screenData` may still be missing. The card then shows its heading and any selected chips,
  // without the add button, which needs at least one available speciality.
  const {screenData, selectedSpecialities, toggleSpecId} = usePremiumSubscriptionsState()
  const openSelector = () => rkeNavigation.goTo(NAVIGATION.PremiumSubscriptionsSpecialities)
  return (
    <Card>
      <Row>
        <Typography font="HeadingS">Специальности</Typography>
        {!!screenData?.availableSpecialities.length && (
          <IconButton
            testID="premium_add_speciality"
            aria-label="Добавить"
            Icon={Icon24Plus}
            onPress={openSelector}
          />
        )}
      </Row>
      <View style={styles.chips}>
        {screenData?.activeSpecialities.map(({id, title}) => (
          <Chip key={id}>{title}</Chip>
        ))}
        {selectedSpecialities.map(({id, title}) => (
          <InputChip key={id} testID={`premium_speciality_${id}`} onClose={() => toggleSpecId(id)}>
            {title}
          </InputChip>
        ))}
      </View>
      <Divider />
      <Row>
        <Icon24RubCircleSolid color={colors.g400} />
        <Typography font="BodyMCompact" color="g450" style={styles.wide}>
          {screenData?.priceDescription}
        </Typography>
      </Row>
    </Card>
  )
}

/**
 * The button calls the same `openInfoPage` that the payment confirmation gets, so both lead to one
 * place. The texts serve as keys, so no two benefits may be the same.
 */
function PremiumSubscriptionBullets({openInfoPage}: Pick<Props, 'openInfoPage'>) {
  return (
    <Card>
      <Typography font="HeadingS">Ваши преимущества</Typography>
      {BENEFITS.map(text => (
        <Row key={text}>
          <Icon24CheckCircleSolid color={colors.success500} />
          <Typography font="BodyM" style={styles.wide}>
            {text}
          </Typography>
        </Row>
      ))}
      <Button variant="secondary" size="s" onPress={openInfoPage}>
        Подробнее
      </Button>
    </Card>
  )
}

/**
 * `wide` makes a text take the width left beside its icon and wrap there, instead of running past
 * the edge of the card.
 */
const styles = StyleSheet.create({
  chips: {flexDirection: 'row', flexWrap: 'wrap', gap: spaces.m[2]},
  wide: {flex: 1},
})
