import {type PropsWithChildren, type ReactElement, type ReactNode, type Ref, useCallback} from 'react'
import {FlatList, type ScrollView, type ScrollViewProps, View} from 'react-native'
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
  /** In place of the children, where there may be hundreds: only those near the view are drawn. */
  rows?: ReactElement[]
}

/** More than the tallest phone shows at once. */
const FIRST_ROWS = 24
/** In screens, a half of them on each side. */
const DRAWN_AROUND = 9

/** What a micro sheet holds when its content may be longer than the screen. */
export function ScrollingSheetBody({header, picture, buttons, footer, scrollRef, rows, children}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {bottom} = useWindowInsets()
  const {topDividerStyle, bottomDividerStyle, onScrollWorklet, ...measuring} = useBottomSheetScrollDivider()
  const renderScrollView = useCallback(
    (props: ScrollViewProps) => <MicroBottomSheetScrollView {...props} onScrollWorklet={onScrollWorklet} />,
    [onScrollWorklet],
  )
  const aboveEdge = !buttons && !footer && {marginBottom: bottom}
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
      {rows ? (
        <FlatList
          data={rows}
          keyExtractor={row => String(row.key)}
          renderItem={({item}) => <View style={styles.row}>{item}</View>}
          initialNumToRender={FIRST_ROWS}
          maxToRenderPerBatch={FIRST_ROWS}
          windowSize={DRAWN_AROUND}
          renderScrollComponent={renderScrollView}
          contentContainerStyle={aboveEdge}
          {...measuring}
        />
      ) : (
        <MicroBottomSheetScrollView ref={scrollRef} onScrollWorklet={onScrollWorklet} {...measuring}>
          {!!picture && <View style={styles.picture}>{picture}</View>}
          <View style={[styles.content, aboveEdge]}>{children}</View>
        </MicroBottomSheetScrollView>
      )}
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
  row: {paddingHorizontal: grids.containerHorizontalContent, paddingBottom: spaces[4]},
}))
