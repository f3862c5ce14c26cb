/*
 * Presents auto-selection with a drawing, a title and a card of details, and asks the specialist
 * to accept or decline. Texts and button labels come from screenData, and the answer goes to the
 * caller through onAccept or onDecline. Nothing is remembered here; the component only adds
 * analytics for the visit and the two presses.
 */
import {CommonAnalytics} from '@vandro/analytics/features/CommonAnalytics'
import {useMount} from '@vandro/hooks'
import type {AutoSelectionScreen} from '@vandro/network/schema.generated'
import {ScrollView, StyleSheet} from 'react-native'
import Svg, {Circle, Path} from 'react-native-svg'
import {BottomBar, Button, ButtonsGroup, TOKENS, Typography} from '~/shared/ui/uikit'
import {Card, HeadBlock} from '../pageParts'
import {AutoSelectionFeatures, AutoSelectionPriceBlockOnboarding} from './offerBlocks'

const {colors} = TOKENS
/**
 * Named in snake case so that it can go into the events by shorthand, as the key they expect.
 */
const screen_name = 'Рекомендации клиентам - Онбординг'

interface Props {
  screenData: AutoSelectionScreen
  onAccept(): void
  onDecline(): void
}

export function AutoSelectionOnboardingBlock({screenData, onAccept, onDecline}: Props) {
  const {title, description, priceInfo, features, acceptButtonLabel, declineButtonLabel} = screenData
  // Reported once for each mount, so a new screenData under an open page doesn't count as another
  // visit.
  useMount(() => CommonAnalytics.ScreenVisited({screen_name}))

  // Reports before calling back, so the press comes ahead of any events that onAccept sends.
  function accept() {
    CommonAnalytics.Interacted({screen_name, widget_name: 'acceptButton'})
    onAccept()
  }

  // Calls back first, so here any events sent during onDecline precede the press.
  function decline() {
    onDecline()
    CommonAnalytics.Interacted({screen_name, widget_name: 'declineButton'})
  }

  // The buttons stand outside the ScrollView, so both stay in reach however long the list of
  // features is.
  return (
    <>
      <ScrollView bounces={false}>
        <HeadBlock backgroundColor={colors.g250}>
          <Owl />
          <Typography font="HeadingM" style={styles.centred}>
            {title}
          </Typography>
        </HeadBlock>
        <Card>
          {!!description && (
            <Typography font="BodyL" style={styles.centred}>
              {description}
            </Typography>
          )}
          {!!priceInfo && <AutoSelectionPriceBlockOnboarding priceInfo={priceInfo} />}
          {!!features && <AutoSelectionFeatures features={features} bulletsExaminationYes />}
        </Card>
      </ScrollView>
      <BottomBar useDivider={false}>
        <ButtonsGroup>
          <Button variant="secondary" onPress={decline}>
            {declineButtonLabel}
          </Button>
          <Button variant="primaryDark" onPress={accept}>
            {acceptButtonLabel}
          </Button>
        </ButtonsGroup>
      </BottomBar>
    </>
  )
}

/**
 * There is no viewBox, so the path numbers are points within 128 by 112. The eyes, beak and
 * feathers use g250, the head block's background, and so look cut out of the body; change the two
 * together. Each eye has radius 11 and a stroke of 10, half of it inwards, which leaves a pupil of
 * radius 6 in a ring that reaches 16.
 */
function Owl() {
  return (
    <Svg width={128} height={112}>
      <Path
        d="M22 6l22 14q20-8 40 0l22-14-4 28q8 12 8 28c0 28-20 46-46 46S18 90 18 62q0-16 8-28z"
        fill={colors.g500}
      />
      {[46, 82].map(x => (
        <Circle key={x} cx={x} cy={52} r={11} fill={colors.g500} stroke={colors.g250} strokeWidth={10} />
      ))}
      <Path d="M57 68h14l-7 13z" fill={colors.g250} />
      <Path
        d="M44 88l5 5 5-5M59 93l5 5 5-5M74 88l5 5 5-5"
        stroke={colors.g250}
        strokeWidth={2.5}
        strokeLinecap="round"
        fill="none"
      />
    </Svg>
  )
}

const styles = StyleSheet.create({centred: {textAlign: 'center'}})
