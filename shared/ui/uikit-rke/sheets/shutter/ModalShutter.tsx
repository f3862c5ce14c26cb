/*
 * Builds a modal sheet out of a header, content and an optional footer, inside a bottom modal. The
 * content lies in a scroll view or, with `scrollEnabled` false, in a plain view. Each scroll event
 * updates `isScrolled`, which goes to the header and draws its divider there. The owner can scroll
 * the content through the handle, or receive the scroll view itself through `setScrollView`.
 */
import {usePersistCallback} from '@vandro/hooks'
import {IS_ANDROID} from '@vandro/utils-rn'
import {memo, type ReactNode, type Ref, useImperativeHandle, useRef, useState} from 'react'
import {type ScrollView, type StyleProp, View, type ViewStyle} from 'react-native'
import {InsetsOfWindow} from '~/shared/ui/uikit/insets/InsetsTaken'
import {useStyleSheet} from '~/shared/ui/uikit/theme/useStyleSheet'
import {BottomModal, type BottomModalProps} from '../BottomModal'
import {SheetScrollView} from '../listsInSheet'
import {CONTAINER_SIZE_MAP, ModalShutterContainerHeight, ModalShutterStyles} from './ModalShutterStyles'
import {ShutterHeader, type ShutterHeaderProps} from './ShutterHeader'

const MODAL_SCROLLVIEW_LOCATOR = 'modal_scrollview'

export interface ModalShutterHandle {
  scrollToEnd(): void
  handleScrollTo(request: {x?: number; y?: number; animated?: boolean}): void
}

/**
 * `isSwipeable` is left out because it is derived from `scrollContent`.
 */
export interface ModalShutterProps extends ShutterHeaderProps, Omit<BottomModalProps, 'isSwipeable'> {
  containerStyles?: StyleProp<ViewStyle>
  height?: ModalShutterContainerHeight
  /** Turns the swipe that closes off. Content that brings a list of its own needs this to scroll on a phone. */
  scrollContent?: boolean
  /** False: the content lies in a plain view. */
  scrollEnabled?: boolean
  /**
   * In the scroll view the content gets a minimum height of 100% and may grow beyond it; in the
   * plain view its height is exactly 100%.
   */
  isFullHeightContent?: boolean
  /** Counts only where there is a footer. */
  contentStyles?: StyleProp<ViewStyle>
  footer?: ReactNode
  /**
   * The footer then floats over the content and takes no room below it.
   */
  footerAbsolutePosition?: boolean
  /** Android keeps the footer above the bottom inset in any case. */
  isSafeAreaEnabled?: boolean
  /**
   * Gets null when the scroll view is taken down, so the owner must not keep using the earlier
   * one.
   */
  setScrollView?: (scrollView: ScrollView | null) => void
  /**
   * Unless this is set, content that fits still bounces on a phone.
   */
  disableSmallContentBounce?: boolean
  testId?: string
  ref?: Ref<ModalShutterHandle>
}

/** A modal sheet. It never hides itself: its owner does, in `onClose`. */
export const ModalShutter = memo(function ModalShutter(props: ModalShutterProps) {
  return (
    <InsetsOfWindow>
      <Shutter {...props} />
    </InsetsOfWindow>
  )
})

function Shutter({ref, ...props}: ModalShutterProps) {
  const {height = ModalShutterContainerHeight.AUTO, scrollEnabled = true, isSafeAreaEnabled = true} = props
  const {footer, isFullHeightContent, testId = 'modal_view', children} = props
  const styles = useStyleSheet(ModalShutterStyles)
  const scrollView = useRef<ScrollView>(null)
  // True only for an offset above 0: at the top, or pulled beyond it to an offset of -12, the
  // divider is off.
  const [isScrolled, setScrolled] = useState(false)

  // Both methods look up the scroll view when they are called, so the handle can be made once.
  // While there is no scroll view, as with `scrollEnabled` false, they do nothing.
  useImperativeHandle(
    ref,
    () => ({
      scrollToEnd: () => scrollView.current?.scrollToEnd({animated: true}),
      handleScrollTo: request => scrollView.current?.scrollTo(request),
    }),
    [],
  )

  // One callback fills two references: the handle above needs the view in `scrollView`, and the
  // owner may want it too.
  const holdScrollView = usePersistCallback((view: ScrollView | null) => {
    scrollView.current = view
    props.setScrollView?.(view)
  })

  // Each showing makes a new scroll view, which starts at its top.
  const forgetScroll = usePersistCallback(() => setScrolled(false))

  // Whatever lies lowest keeps clear of the bottom inset. With a footer that is the footer's task,
  // and the content takes `contentStyles` or a default padding; without one the content takes the
  // inset itself and `contentStyles` is ignored.
  const contentStyles = [
    !props.title && styles.contentZIndexDown,
    footer ? (props.contentStyles ?? styles.scrollViewWithFooter) : styles.safeAreaBottom,
  ]
  const footerStyles = [
    styles.footer,
    (isSafeAreaEnabled || IS_ANDROID) && styles.safeAreaBottom,
    props.footerAbsolutePosition && styles.footerAbsolute,
  ]
  // `isSwipeable` follows the spread so that it wins over anything in `props`. In the container
  // the size from the map comes after the base style, and `containerStyles` comes last and can
  // override both.
  return (
    <BottomModal {...props} isSwipeable={!props.scrollContent}>
      <View
        ref={forgetScroll}
        testID={testId}
        style={[styles.container, CONTAINER_SIZE_MAP[height], props.containerStyles]}
      >
        <ShutterHeader {...props} isScrolled={isScrolled} />
        {scrollEnabled ? (
          <SheetScrollView
            forwardRef={holdScrollView}
            testID={MODAL_SCROLLVIEW_LOCATOR}
            style={contentStyles}
            contentContainerStyle={isFullHeightContent && styles.contentMinHeight}
            alwaysBounceVertical={!props.disableSmallContentBounce}
            onScroll={event => setScrolled(event.nativeEvent.contentOffset.y > 0)}
          >
            {children}
          </SheetScrollView>
        ) : (
          <View style={[isFullHeightContent && styles.contentFullHeight, contentStyles]}>{children}</View>
        )}
        {footer ? <View style={footerStyles}>{footer}</View> : null}
      </View>
    </BottomModal>
  )
}
