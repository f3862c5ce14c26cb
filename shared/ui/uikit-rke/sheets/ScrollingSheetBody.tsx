import type {PropsWithChildren, ReactNode, Ref} from 'react'
import {type ScrollView, View} from 'react-native'
import Animated from 'react-native-reanimated'
import {
  BottomBar,
  ButtonsGroup,
  createStyleSheet,
  Divider,
  MicroBottomSheetScrollView,
  useSheetRoom,
  useStyleSheet,
  useWindowInsets,
} from '~/shared/ui/uikit'
import {useBottomSheetScrollDivider} from './useBottomSheetScrollDivider'

const PICTURE_RATIO = 1.82

interface Props extends PropsWithChildren {
  /** Stays in its place, and gets a line under it once the content is scrolled. */
  header?: ReactNode
  /** Fills a wide frame at the sheet's top edge. Such a sheet has a `transparentHandle`. */
  picture?: ReactNode
  /** They stand in a column at the bottom, under a line while more content lies below. */
  buttons?: ReactNode
  /** Takes the place of the buttons' bar. */
  footer?: ReactNode
  scrollRef?: Ref<ScrollView>
}

/** What a micro sheet holds when its content may be longer than the screen. */
export function ScrollingSheetBody({header, picture, buttons, footer, scrollRef, children}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {bottom} = useWindowInsets()
  const {topDividerStyle, bottomDividerStyle, ...scrolling} = useBottomSheetScrollDivider()
  return (
    <>
      {!!header && (
        <>
          <View style={styles.content}>{header}</View>
          <Animated.View style={topDividerStyle}>
            <Divider />
          </Animated.View>
        </>
      )}
      <MicroBottomSheetScrollView ref={scrollRef} {...scrolling}>
        {!!picture && <View style={styles.picture}>{picture}</View>}
        <View style={[styles.content, !buttons && !footer && {marginBottom: bottom}]}>{children}</View>
      </MicroBottomSheetScrollView>
      {footer}
      {!!buttons && (
        <BottomBar dividerStyle={bottomDividerStyle}>
          <ButtonsGroup flexDirection="column">{buttons}</ButtonsGroup>
        </BottomBar>
      )}
    </>
  )
}

/** The `contentContainerStyle` of a sheet that is as tall as its content, within reason. */
export function useSheetHeightLimits() {
  const {belowStatusBar: height} = useSheetRoom()
  return {minHeight: height * 0.35, maxHeight: height * 0.95}
}

const styleSheet = createStyleSheet(({theme: {grids, spaces}}) => ({
  picture: {aspectRatio: PICTURE_RATIO, marginBottom: spaces[6], overflow: 'hidden'},
  content: {gap: spaces[4], paddingHorizontal: grids.containerHorizontalContent, paddingBottom: spaces[4]},
}))
