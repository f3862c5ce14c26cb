/*
 * Draws the two pages that may come before the premium offer: an onboarding with fixed texts and a
 * statistics page filled from the server's data. Both put their content into one common frame with
 * a picture, a title and a single button. Each reports its showing to analytics by itself. Neither
 * navigates or remembers that it was shown: the button calls onClose, and the owner decides what
 * follows.
 */
import {PremiumSubscriptionAnalytics} from '@vandro/analytics/features/PremiumSubscriptionAnalytics'
import {useMount} from '@vandro/hooks'
import type {PremiumStatsBlock, PremiumStatsPageData} from '@vandro/network/schema.generated'
import {type PropsWithChildren, useEffect, useEffectEvent} from 'react'
import {ScrollView, View} from 'react-native'
import Svg, {Circle, Path} from 'react-native-svg'
import {BottomBar, Button, createStyleSheet, TOKENS, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Icon} from '~/shared/ui/uikit/icons'
import {HeadBlock, Row} from '../pageParts'
import {ONBOARDING_BULLETS, ONBOARDING_TITLE} from './premiumTexts'

const {colors} = TOKENS

/**
 * Translates the icon names in the data to those of the app's icon set. A new name in the data
 * needs an entry here before its icon appears.
 */
const STATS_ICONS: Record<string, string> = {
  Icon24MessageText: 'messageText',
  Icon24MailOrders: 'mailOrders',
  Icon24UserCheck: 'userCheck',
}

interface Props {
  /**
   * Goes only into the analytics events and has no effect on what is drawn.
   */
  fromPage?: string
  onClose(): void
}

export function PremiumOnboarding({fromPage, onClose}: Props) {
  const styles = useStyleSheet(styleSheet)
  // Sent on mount, so redrawing the page doesn't count as another showing.
  useMount(() => PremiumSubscriptionAnalytics.premiumOnboardingShow({from_page: fromPage}))
  return (
    <IntroPage title={ONBOARDING_TITLE} buttonLabel="Дальше" onClose={onClose}>
      {ONBOARDING_BULLETS.map(({icon, caption, text}) => (
        <View key={caption} style={styles.bullet}>
          <View style={styles.bulletIcon}>
            <Icon name={icon} size={24} color={colors.g100} />
          </View>
          <View style={styles.bulletTexts}>
            <Typography font="BodyLSemiBold">{caption}</Typography>
            <Typography font="BodyMCompact" color="g450">
              {text}
            </Typography>
          </View>
        </View>
      ))}
    </IntroPage>
  )
}

/** What the last period has brought. */
export function PremiumStatistics({fromPage, pageData, onClose}: Props & {pageData: PremiumStatsPageData}) {
  const styles = useStyleSheet(styleSheet)
  const {title, subtitle, description, buttonLabel, blockRows, subscriptionId} = pageData
  // Flattens the rows into one object: rows [a=1, b=2] and [c=3] give {a: 1, b: 2, c: 3}. If a key
  // repeats, the last value wins; missing rows give an empty object.
  const figures = Object.fromEntries(blockRows?.flat().map(({key, value}) => [key, value]) ?? [])
  // The string is also the effect's dependency. It compares by content, so a reload that brings a
  // new object with the same figures isn't reported again. The id stands last so that no figure's
  // key can replace it.
  const summary = JSON.stringify({...figures, subscriptionId})

  // An effect event reads the current fromPage without making it a dependency, so a change of
  // fromPage alone sends nothing.
  const report = useEffectEvent((premium_summary_data: string) =>
    PremiumSubscriptionAnalytics.premiumSummaryShow({from_page: fromPage, premium_summary_data}),
  )
  useEffect(() => report(summary), [summary])

  return (
    <IntroPage title={title} buttonLabel={buttonLabel} onClose={onClose}>
      <View style={styles.rows}>
        <Typography font="HeadingS">{subtitle}</Typography>
        <Typography font="BodyL" color="g450">
          {description}
        </Typography>
      </View>
      <View style={styles.rows}>
        {blockRows?.map(row => (
          <View key={row[0]?.key} style={styles.row}>
            {row.map(block => (
              <Figure key={block.key} block={block} />
            ))}
          </View>
        ))}
      </View>
    </IntroPage>
  )
}

function Figure({block: {value, units, icon, title}}: {block: PremiumStatsBlock}) {
  const styles = useStyleSheet(styleSheet)
  // Undefined for a missing or unlisted icon, despite the declared type, and the check below then
  // leaves the icon out.
  const iconName = STATS_ICONS[icon ?? '']
  return (
    <View style={styles.figure}>
      <Row>
        <Typography font="HeadingXL">
          {value}
          {!!units && <Typography font="HeadingXS">{` ${units}`}</Typography>}
        </Typography>
        {!!iconName && <Icon name={iconName} size={24} color={colors.blue500} />}
      </Row>
      <Typography font="BodyMCompact">{title}</Typography>
    </View>
  )
}

interface PageProps extends PropsWithChildren {
  title?: string | null
  buttonLabel?: string | null
  onClose(): void
}

/**
 * The button stays below the scrolled part, so it can be reached however long the content is.
 */
function IntroPage({title, buttonLabel, onClose, children}: PageProps) {
  const styles = useStyleSheet(styleSheet)
  return (
    <>
      <ScrollView bounces={false}>
        <HeadBlock backgroundColor={colors.g500}>
          <Svg width={120} height={120}>
            <Circle cx={60} cy={60} r={60} fill={colors.tempDark} />
            <Path d="M40 36h40l16 20-36 40-36-40z" fill={colors.blue300} />
            <Path d="M46 56l14-20 14 20-14 40z" fill={colors.blue500} />
            <Path d="M96 14l3 8 8 3-8 3-3 8-3-8-8-3 8-3z" fill={colors.warning300} />
          </Svg>
          <Typography font="HeadingM" color="g100" style={styles.title}>
            {title}
          </Typography>
        </HeadBlock>
        <View style={styles.body}>{children}</View>
      </ScrollView>
      <BottomBar>
        <Button variant="primaryDark" onPress={onClose}>
          {buttonLabel}
        </Button>
      </BottomBar>
    </>
  )
}

/**
 * Two figures of 45% fit on one line with room for the gap. A third would make 135%, so it wraps
 * and grows to the full width.
 */
const styleSheet = createStyleSheet(({theme: {radii, spaces}}) => ({
  title: {marginTop: spaces[2], textAlign: 'center'},
  body: {gap: spaces[6], padding: spaces[6]},
  bullet: {flexDirection: 'row', gap: spaces[4]},
  bulletIcon: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.s,
    backgroundColor: colors.g500,
  },
  bulletTexts: {flex: 1, gap: spaces[1]},
  rows: {gap: spaces[2]},
  row: {flexDirection: 'row', flexWrap: 'wrap', gap: spaces[2]},
  figure: {
    flexGrow: 1,
    flexBasis: '45%',
    gap: spaces[1],
    padding: spaces[4],
    borderRadius: radii.l,
    backgroundColor: colors.g200,
  },
}))
