/*
 * Draws the price and the features of the auto-selection offer from the server's texts, in one
 * form for the onboarding and another for the main page. The two price blocks differ in their
 * frame and in the terms, but both leave the title, price and duration to PriceLine. The features
 * are one component whose flag picks the form. The components keep no state, and share the style
 * sheet at the end.
 */
import type * as Schema from '@vandro/network/schema.generated'
import {View} from 'react-native'
import {
  Button,
  createStyleSheet,
  TOKENS,
  Typography,
  type TypographyFont,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {Icon24CheckCircleSolid, Icon24DoteSolid, Icon24RubCircleSolid} from '~/shared/ui/uikit/icons'
import {Card, Row} from '../pageParts'

const {colors} = TOKENS

interface PriceProps {
  priceInfo: Schema.AutoSelectionPriceInfo
}

export function AutoSelectionPriceBlockOnboarding({priceInfo}: PriceProps) {
  return (
    <View style={useStyleSheet(styleSheet).panel}>
      <PriceLine priceInfo={priceInfo} font="HeadingXS" />
      <Typography font="BodyMCompact" color="g450">
        {priceInfo.tip}
      </Typography>
    </View>
  )
}

/**
 * The terms hang on termsTitle: without it the whole panel goes, the description included.
 */
export function AutoSelectionPriceBlockMainPage({priceInfo}: PriceProps) {
  const styles = useStyleSheet(styleSheet)
  return (
    <Card>
      <PriceLine priceInfo={priceInfo} font="HeadingM" />
      {!!priceInfo.termsTitle && (
        <View style={styles.panel}>
          <Typography font="BodyMSemiBold">{priceInfo.termsTitle}</Typography>
          <Typography font="BodyMCompact">{priceInfo.termsDescription}</Typography>
        </View>
      )}
      <Row>
        <Icon24RubCircleSolid color={colors.g400} />
        <Typography font="BodyMCompact" color="g450" style={styles.wide}>
          {priceInfo.tip}
        </Typography>
      </Row>
    </Card>
  )
}

/**
 * The font applies to the price alone, while the title keeps HeadingXS, so the main page can
 * enlarge the price without touching the rest of the line.
 */
function PriceLine({priceInfo: {title, priceText, duration}, font}: PriceProps & {font: TypographyFont}) {
  const styles = useStyleSheet(styleSheet)
  return (
    <Row>
      <Typography font="HeadingXS" style={styles.wide}>
        {title}
      </Typography>
      <View style={styles.price}>
        <Typography font={font}>{priceText}</Typography>
        <Typography font="BodyS" color="g450">
          {duration}
        </Typography>
      </View>
    </Row>
  )
}

interface FeaturesProps {
  features: Schema.AutoSelectionFeatures
  /** The onboarding's form: ticks in place of dots, and no title. */
  bulletsExaminationYes?: boolean
  /**
   * The button needs both this handler and a buttonLabel from the server; with either missing it
   * is not drawn.
   */
  onButtonClick?(): void
}

/**
 * The text of a line is also its React key, so the texts of one list have to differ. A missing
 * list draws no lines, and the title and button do not depend on it.
 */
export function AutoSelectionFeatures({
  features: {title, list, buttonLabel},
  bulletsExaminationYes,
  onButtonClick,
}: FeaturesProps) {
  const styles = useStyleSheet(styleSheet)
  return (
    <>
      {!bulletsExaminationYes && !!title && <Typography font="HeadingS">{title}</Typography>}
      {list?.map(text => (
        <Row key={text}>
          {bulletsExaminationYes ? <Icon24CheckCircleSolid color={colors.success500} /> : <Icon24DoteSolid />}
          <Typography font="BodyM" style={styles.wide}>
            {text}
          </Typography>
        </Row>
      ))}
      {!!onButtonClick && !!buttonLabel && (
        <Button variant="secondary" size="s" onPress={onButtonClick}>
          {buttonLabel}
        </Button>
      )}
    </>
  )
}

/**
 * Declared after the components that use it, which works because they read it when they render, by
 * which time the module has been evaluated. The flex of wide gives a text the width its neighbours
 * leave, so that long ones wrap within the row.
 */
const styleSheet = createStyleSheet(({theme: {radii, spaces}}) => ({
  panel: {gap: spaces[2], padding: spaces[4], borderRadius: radii.m, backgroundColor: colors.blue100},
  price: {alignItems: 'flex-end'},
  wide: {flex: 1},
}))
