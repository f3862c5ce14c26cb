/*
 * Draws a banner whose press opens a sheet of content blocks, with a button in the footer if the
 * server sent one. The button closes the sheet and dispatches its action, and when that succeeds
 * the order is loaded again, so the card shows what the action changed. Views and presses of the
 * banner are reported with the same parameters.
 */
import {BannerAnalytics} from '@vandro/analytics/features'
import {handleButtonAction} from '@vandro/ke-common/store/handleButtonAction'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {NAVIGATION} from '@vandro/rke-navigation'
import {useState} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {BANNER_VARIANTS, RenderPlace, RenderPlaceToCurrentPage} from '~/entities/interface-data'
import {getOrder, type LabelledButton, type OrderBanner, OrderGetterSourceScreen} from '~/entities/order'
import {ViewportEntry} from '~/platform/viewportTracker'
import {Button} from '~/shared/ui/uikit'
import {CompoundView} from '~/shared/ui/uikit-rke/compound/CompoundView'
import {Banner} from '~/shared/ui/uikit-rke/layout/Banner'
import {ModalShutter} from '~/shared/ui/uikit-rke/sheets/shutter/ModalShutter'
import {switchModal} from '~/shared/ui/uikit-rke/sheets/shutter/switchModal'

interface Props {
  data: OrderBanner
  orderId: string
  style?: StyleProp<ViewStyle>
}

/** A picture banner above an order's title, which opens a sheet with more about it. */
export function OrderDetailsBannerWithModal({data, orderId, style}: Props) {
  const dispatch = useAppDispatch()
  const [isOpen, setIsOpen] = useState(false)
  // The modal is optional in the data, so each read of it is guarded. Without a background image
  // the banner's text takes the full width.
  const {modal, backgroundImage} = data
  const button = modal?.button
  const eventParams = {
    banner_type: data.type,
    current_page: RenderPlaceToCurrentPage[RenderPlace.ORDER_DETAILS],
  }
  const close = () => setIsOpen(false)

  // The press is reported in any case, but without a modal the state stays false and no sheet
  // opens.
  function open() {
    BannerAnalytics.bannerClick(eventParams)
    setIsOpen(Boolean(modal))
  }

  // `void` drops the promise, as nothing here waits for the reload to finish.
  const reload = () =>
    void dispatch(
      getOrder({orderId, showLoadingState: true, sourceScreen: OrderGetterSourceScreen.ORDER_SCREEN}),
    )

  // Closing and acting are handed to `switchModal` as two steps, which leaves it to run the action
  // in turn with the closing. Dispatching directly would start the action while this sheet is
  // still open.
  const act = (pressed: LabelledButton) =>
    switchModal(close, () =>
      dispatch(handleButtonAction(pressed, {fromPage: NAVIGATION.OrderDetails, onSuccess: reload})),
    )

  // `isFirst` limits the view event to the first time the banner enters the viewport, so scrolling
  // it away and back adds nothing. A variant missing from `BANNER_VARIANTS` falls back to the dark
  // one.
  return (
    <ViewportEntry onEnter={isFirst => isFirst && BannerAnalytics.bannerView(eventParams)}>
      <Banner
        testID="order_details_banner"
        variant={
          Object.values(BANNER_VARIANTS).find(variant => variant === data.variant) ?? BANNER_VARIANTS.DARK
        }
        title={data.title}
        caption={data.caption}
        backgroundImage={backgroundImage ? {uri: backgroundImage} : undefined}
        isFullWidthContent={!backgroundImage}
        style={style}
        onPress={open}
      />
      <ModalShutter
        testId="banner_modal_view"
        isVisible={isOpen}
        title={modal?.title}
        onClose={close}
        footer={
          button && (
            <View style={styles.footer}>
              <Button variant="secondary" testID="modal_secondary_button" onPress={() => act(button)}>
                {button.label}
              </Button>
            </View>
          )
        }
      >
        {!!modal?.blocks?.length && (
          <View style={styles.blocks}>
            {modal.blocks.map((block, position) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a block has nothing but its place.
              <CompoundView key={position} block={block} />
            ))}
          </View>
        )}
      </ModalShutter>
    </ViewportEntry>
  )
}

const styles = StyleSheet.create({
  blocks: {paddingTop: 12, paddingHorizontal: 12},
  footer: {flex: 1, margin: 12},
})
