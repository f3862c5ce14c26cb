/*
 * Assembles the top block of the order card from the order's `full_view` and two separate params,
 * the gallery and the files. Parts without data are left out, apart from the title, which is drawn
 * even when empty, and the files, whose component gets its param even if undefined. Layout events
 * go up to the caller for the block as a whole and for the title on its own.
 */
import {upperFirst} from '@vandro/utils'
import {useRef} from 'react'
import {type LayoutChangeEvent, StyleSheet, View, type ViewProps} from 'react-native'
import type {OrderParam, OrderRecord} from '~/entities/order'
import {ClientMotivationBadges} from '~/modules/bids'
import {TOKENS, Typography} from '~/shared/ui/uikit'
import {generateStatus} from '../actions/actionButtons'
import {BaseBlock} from '../card/BaseBlock'
import {GalleryOrderParamView} from '../gallery/GalleryOrderParamView'
import {STATUS_COMPONENT_LOCATOR, SUBJECT_NAME_VIEW_LOCATOR} from '../locators'
import {FilesOrderParamView} from './files/FilesOrderParamView'
import {HeaderInfoBlock} from './HeaderInfoBlock'
import {OrderDetailsBannerWithModal} from './OrderDetailsBannerWithModal'
import {TagsList} from './TagsList'

/**
 * The view comes along with the event because the event gives a position relative to the parent
 * only; with the view the caller can measure it elsewhere. It is null when the ref is not
 * attached.
 */
export type TitleLayoutHandler = (event: LayoutChangeEvent, title: View | null) => void

interface Props extends Pick<ViewProps, 'onLayout'> {
  order: OrderRecord
  gallery?: OrderParam
  files?: OrderParam
  onTitleLayout?: TitleLayoutHandler
}

/** The card's first block: what is ordered, for how much, with the client's photos and documents. */
export function Header({order, gallery, files, onLayout, onTitleLayout}: Props) {
  const title = useRef<View>(null)
  const {banner, tags, badges} = order.full_view ?? {}
  // The status brings its own colour, so the text below inherits its colour and takes this one
  // from the style.
  const status = generateStatus(order.full_view)
  // Badges without an image are dropped, and the row goes too if none is left.
  const pictured = badges?.filter(({imageKey}) => imageKey)

  // At most one of the two banner forms is drawn, chosen by `modal`. With a modal the banner also
  // needs a title, while the plain form decides for itself whether it has anything to show.
  return (
    <BaseBlock style={styles.block} onLayout={onLayout}>
      {!!banner?.title && banner.modal && (
        <OrderDetailsBannerWithModal data={banner} orderId={order.id} style={styles.banner} />
      )}
      {banner && !banner.modal && <HeaderInfoBlock data={banner} orderId={order.id} />}
      {status && (
        <Typography
          testID={STATUS_COMPONENT_LOCATOR}
          font="HeadingXXS"
          color="inherit"
          style={{color: status.color}}
        >
          {status.title}
        </Typography>
      )}
      <View ref={title} onLayout={event => onTitleLayout?.(event, title.current)}>
        <Typography testID={SUBJECT_NAME_VIEW_LOCATOR} font="HeadingS" accessibilityRole="header">
          {upperFirst(order.subjects ?? '')}
        </Typography>
      </View>
      {!!tags?.length && <TagsList tags={tags} />}
      {!!pictured?.length && <ClientMotivationBadges badges={pictured} />}
      {gallery && <GalleryOrderParamView orderId={order.id} details={gallery.details} />}
      <FilesOrderParamView orderId={order.id} param={files} />
    </BaseBlock>
  )
}

const styles = StyleSheet.create({
  block: {gap: TOKENS.spaces.m[2]},
  banner: {marginBottom: TOKENS.spaces.m[4]},
})
