/*
 * Walks the specialist through a short survey in a sheet: loading, an introduction, the choice of
 * a package and a thank-you. `screen` says which step is shown, and the answer in `slidesAtom`
 * feeds the slides, the preselected price and the analytics alike. Opening, each step forward and
 * both ways of closing are reported.
 */
import {useMount} from '@vandro/hooks'
import {accountAtom} from '@vandro/ke-common/account/accountState'
import {chooseErrorLogLevel, DomainEnum} from '@vandro/ke-logger'
import {useAtom} from 'jotai'
import {useState} from 'react'
import {LoadFailure} from '~/shared/errors'
import {MicroBottomSheetAsModal, useSheetRoom} from '~/shared/ui/uikit'
import {CustomActivityIndicator} from '~/shared/ui/uikit-rke'
import {useDiscountPackagesScreensQuery} from './discountPackages.generated'
import {priceState, reportInteraction} from './packagesAnalytics'
import {preselectedPrice, ScreenName, type Slides, slidesOf} from './slideData'
import {Discounts, ErrorSlide, Onboarding, Success} from './slides'

/** The last answer, kept between openings. */
const slidesAtom = accountAtom<Slides>({})

/** Asks which discount package the specialist would buy. Nothing is sold: the choice reaches only analytics. */
export function DiscountPackagesModal({onClose}: {onClose(): void}) {
  // Bounds the sheet's height: with 800 points of room it takes between 400 and 720.
  const {belowStatusBar: height} = useSheetRoom()
  const [slides, setSlides] = useAtom(slidesAtom)
  const [screen, setScreen] = useState<ScreenName | 'loading' | 'failed'>('loading')
  const [chosenPrice, setPrice] = useState<number>()
  // Derived and not stored, so the preselection follows the loaded slides until the user picks a
  // price.
  const price = chosenPrice ?? preselectedPrice(slides)
  const hasSlide = screen !== 'loading' && screen !== 'failed'
  // Reports made by this render's handlers name the slide the user is leaving, even after
  // `setScreen` has been called. Loading and failure both go out as `loader`.
  const slideEvent = {screen_name: hasSlide ? screen : 'loader', widget_state_extra: JSON.stringify(slides)}

  async function load() {
    setScreen('loading')
    try {
      // Calls the generated fetcher directly, so each opening and each reload asks the server
      // again.
      const answer = await useDiscountPackagesScreensQuery.fetcher(undefined)()
      // The slides are stored before the screen moves on, since the first slide is drawn from
      // them.
      setSlides(slidesOf(answer))
      setScreen(ScreenName.Onboarding)
    } catch (error) {
      chooseErrorLogLevel({error, tags: [DomainEnum.KE_BALANCE]}, 'Failed to load the discount packages')
      setScreen('failed')
    }
  }

  useMount(() => {
    void load()
    reportInteraction('initiated', {screen_name: 'main'})
  })

  const continueTo = (next: ScreenName) => () => {
    setScreen(next)
    reportInteraction('continue', {...slideEvent, widget_state: priceState(price)})
  }

  function closeByButton() {
    onClose()
    reportInteraction('close', {...slideEvent, widget_state: priceState(price)})
  }

  // Unlike the button, a swipe is reported without the selected price.
  function closeBySwipe() {
    reportInteraction('swipe_close', slideEvent)
    onClose()
  }

  // A slide whose data is missing from the answer shows an error in its own place, and the steps
  // before it still work.
  function slide() {
    const {onBoardingScreenData, mainScreenData, successScreenData} = slides
    switch (screen) {
      case 'loading':
        return <CustomActivityIndicator />
      case 'failed':
        return <LoadFailure reload={() => void load()} />
      case ScreenName.Onboarding:
        if (!onBoardingScreenData) return <ErrorSlide error="onBoardingScreenData was not loaded" />
        return (
          <Onboarding
            screenData={onBoardingScreenData}
            onClose={closeByButton}
            onContinue={continueTo(ScreenName.Discounts)}
          />
        )
      case ScreenName.Discounts:
        // Compared with `undefined` because a price of 0 would be a valid choice. An empty list of
        // packages has no price and ends here.
        if (!mainScreenData || price === undefined)
          return <ErrorSlide error="mainScreenData or price was not loaded" />
        return (
          <Discounts
            screenData={mainScreenData}
            price={price}
            setPrice={setPrice}
            onContinue={continueTo(ScreenName.Success)}
          />
        )
      case ScreenName.Success:
        if (!successScreenData) return <ErrorSlide error="successScreenData was not loaded" />
        return <Success screenData={successScreenData} price={price ?? 0} onClose={closeByButton} />
    }
  }

  return (
    <MicroBottomSheetAsModal
      isVisible
      modalMode="modal"
      testID="discount_packages"
      type={screen === ScreenName.Success ? 'fullHeight' : 'contentHeight'}
      transparentHandle={screen === ScreenName.Onboarding}
      contentContainerStyle={{minHeight: height * 0.5, maxHeight: height * 0.9}}
      onClosed={closeBySwipe}
    >
      {slide()}
    </MicroBottomSheetAsModal>
  )
}
