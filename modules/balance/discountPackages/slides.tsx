/*
 * Renders the slides of a sheet that offers discounts at several prices: an introduction, the
 * choice of a price, a success message and an error. The slides keep no state of their own: texts
 * come in `screenData`, the chosen price is held by the parent and goes back through `setPrice`,
 * and leaving a slide is left to the callbacks. Each slide also tells analytics that it was shown,
 * with its data packed as JSON, except for the error, which goes as plain text. One style sheet at
 * the end serves them all.
 */
import {useMount} from '@vandro/hooks'
import {upperSnakeCaseToCamelCase} from '@vandro/utils'
import {useEffect} from 'react'
import {Image, Pressable, View} from 'react-native'
import {
  BottomBar,
  Button,
  ButtonsGroup,
  createStyleSheet,
  TOKENS,
  Typography,
  UnknownError,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {Icon} from '~/shared/ui/uikit/icons'
import {R, ScrollingSheetBody} from '~/shared/ui/uikit-rke'
import {priceState, reportInteraction, reportShown} from './packagesAnalytics'
import {formatPrice, ScreenName, type Slides} from './slideData'

/**
 * Takes null and undefined out of one entry of `Slides`, so a slide reads its data without checks.
 * Whoever renders the slide has to establish first that the entry is there.
 */
type Data<Name extends keyof Slides> = {screenData: NonNullable<Slides[Name]>}

/**
 * The price goes out twice: as the state that `priceState` makes of it, and as the plain number
 * inside the JSON, next to the whole of the slide's data.
 */
const withPrice = (screen_name: ScreenName, screenData: object, price: number) => ({
  screen_name,
  widget_state: priceState(price),
  widget_state_extra: JSON.stringify({screenData, price}),
})

export function Onboarding({
  screenData,
  onClose,
  onContinue,
}: Data<'onBoardingScreenData'> & {onClose(): void; onContinue(): void}) {
  const styles = useStyleSheet(styleSheet)
  const {title, advantages, skipButtonText, continueButtonText} = screenData
  useMount(() =>
    reportShown({screen_name: ScreenName.Onboarding, widget_state_extra: JSON.stringify({screenData})}),
  )

  // The data decides which buttons exist: one without a text is left out, so an empty
  // `skipButtonText` gives a slide that can only be continued. The `!!` matters, because a bare
  // empty string would otherwise become a child outside a text element, which React Native does
  // not accept.
  const buttons = (
    <BottomBar useDivider={false}>
      <ButtonsGroup>
        {!!skipButtonText && (
          <Button variant="secondary" onPress={onClose}>
            {skipButtonText}
          </Button>
        )}
        {!!continueButtonText && (
          <Button variant="primaryDark" onPress={onContinue}>
            {continueButtonText}
          </Button>
        )}
      </ButtonsGroup>
    </BottomBar>
  )

  // Advantages without a text are dropped before drawing. The text also serves as the React key,
  // so the texts have to differ from each other. `HEARTS` stands in for an icon that is undefined,
  // but a null would not trigger the default.
  return (
    <ScrollingSheetBody
      picture={<Image source={R.images.bannerRub} resizeMode="cover" style={styles.banner} />}
      footer={buttons}
    >
      {!!title && <Typography font="HeadingM">{title}</Typography>}
      {advantages
        ?.filter(({text}) => text)
        .map(({icon = 'HEARTS', text}) => (
          <View key={text} style={styles.advantage}>
            <View style={styles.iconTile}>
              <Icon name={upperSnakeCaseToCamelCase(icon)} size={24} color={TOKENS.colors.g100} />
            </View>
            <Typography font="BodyL" style={styles.grown}>
              {text}
            </Typography>
          </View>
        ))}
    </ScrollingSheetBody>
  )
}

interface DiscountsProps extends Data<'mainScreenData'> {
  /**
   * The price that is chosen now. It is matched by value with the prices in
   * `screenData.discounts`, so a price that is not among them leaves every tile unselected.
   */
  price: number
  setPrice(price: number): void
  onContinue(): void
}

export function Discounts({screenData, price, setPrice, onContinue}: DiscountsProps) {
  const styles = useStyleSheet(styleSheet)
  useMount(() => reportShown(withPrice(ScreenName.Discounts, screenData, price)))
  // Depends on the price and on the identity of `screenData`: an equal object that was built anew
  // counts as a change and reports again, so the parent should pass the same object between
  // renders.
  useEffect(() => {
    reportInteraction('price_changed', withPrice(ScreenName.Discounts, screenData, price))
  }, [screenData, price])

  const button = (
    <BottomBar useDivider={false} style={styles.shadowed}>
      <Button variant="primaryDark" onPress={onContinue}>
        {screenData.continueButtonText}
      </Button>
    </BottomBar>
  )

  return (
    <ScrollingSheetBody footer={button}>
      <Typography font="HeadingM">{screenData.title}</Typography>
      <Typography font="BodyL">{screenData.subtitle}</Typography>
      <View style={styles.tiles}>
        {screenData.discounts?.map(({size, price: own, periodText}) => {
          // An entry whose price is missing or 0 gets no tile and so cannot be chosen.
          if (!own) return null
          // Selection goes by price alone. With tiles at 100 and 200 and `price` at 200, the
          // second is selected; two tiles at 200 would both be. The key joins size and price, so
          // tiles that share only one of them stay distinct to React.
          const isSelected = own === price
          const color = isSelected ? 'textInvertedPrimary' : 'textPrimary'
          return (
            <Pressable
              key={`${size} ${own}`}
              role="radio"
              aria-checked={isSelected}
              style={[styles.tile, isSelected && styles.selected]}
              onPress={() => setPrice(own)}
            >
              <Typography font="HeadingS" color={color} style={styles.size}>
                {size}
              </Typography>
              <Typography font="BodySSemiBold" color={color}>
                {formatPrice(own, screenData.currencySymbol)}
              </Typography>
              <Typography font="BodyXS" color={color}>
                {periodText}
              </Typography>
            </Pressable>
          )
        })}
      </View>
    </ScrollingSheetBody>
  )
}

export function Success({
  screenData,
  price,
  onClose,
}: Data<'successScreenData'> & {price: number; onClose(): void}) {
  const styles = useStyleSheet(styleSheet)
  // The price is needed here for the report only; the slide itself does not display it.
  useMount(() => reportShown(withPrice(ScreenName.Success, screenData, price)))
  return (
    <>
      <View style={styles.success}>
        <Image source={R.images.bannerFakeDoor} resizeMode="contain" style={styles.successPicture} />
        <Typography font="HeadingM" style={styles.centred}>
          {screenData.title}
        </Typography>
        <Typography font="BodyL" style={styles.centred}>
          {screenData.subtitle}
        </Typography>
      </View>
      <BottomBar useDivider={false}>
        <Button variant="secondary" onPress={onClose}>
          {screenData.closeButtonText}
        </Button>
      </BottomBar>
    </>
  )
}

/** `error` goes to analytics, and is not shown. */
export function ErrorSlide({error}: {error: string}) {
  const styles = useStyleSheet(styleSheet)
  // Keyed on the error and not on mounting, so a different error that arrives while the slide
  // stays open is reported too.
  useEffect(() => {
    reportShown({screen_name: 'error', widget_state: 'error', widget_state_extra: error})
  }, [error])
  return <UnknownError image="brokenVase" centered style={styles.filled} />
}

/**
 * `selected` is listed after `tile` where they are combined, so its background wins. Tiles have
 * `flex: 1` and share the row equally, however many there are, and `grown` gives an advantage's
 * text the width left by its icon, so that long texts wrap.
 */
const styleSheet = createStyleSheet(({theme: {colors, grids, radii, spaces}}) => ({
  banner: {width: '100%', height: '100%'},
  advantage: {flexDirection: 'row', alignItems: 'center', gap: spaces[4]},
  iconTile: {padding: spaces[2], borderRadius: radii.s, backgroundColor: colors.controlPrimary},
  grown: {flex: 1},
  filled: {flexGrow: 1},
  tiles: {flexDirection: 'row', gap: spaces[1], marginTop: spaces[2]},
  tile: {
    flex: 1,
    alignItems: 'center',
    gap: spaces[1],
    paddingVertical: spaces[5],
    borderRadius: radii.m,
    backgroundColor: colors.controlSecondary,
  },
  selected: {backgroundColor: colors.controlPrimary},
  size: {fontStyle: 'italic'},
  shadowed: {
    backgroundColor: colors.backgroundPrimary,
    boxShadow: '0px -7px 24px -12px rgba(24, 24, 24, 0.2)',
  },
  success: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spaces[3],
    padding: grids.containerHorizontalContent,
  },
  successPicture: {width: '100%', height: 200},
  centred: {textAlign: 'center'},
}))
