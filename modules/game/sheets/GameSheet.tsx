import {type PropsWithChildren, useRef} from 'react'
import {LoadFailure} from '~/shared/errors'
import {AboveScreens} from '~/shared/route-sheet'
import {
  type BottomSheetRef,
  BottomSheetScrollView,
  BottomSheetWrapper,
  createStyleSheet,
  useBottomSheetDynamicSnapPoints,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {useSheetRoom} from '~/shared/ui/uikit/insets/useSheetRoom'
import {BottomFrame} from '~/shared/ui/uikit/layout'
import {CustomActivityIndicator} from '~/shared/ui/uikit-rke'

export interface GameSheetProps {
  /** The caller removes the sheet then. */
  onClose(): void
}

interface Props extends PropsWithChildren<GameSheetProps> {
  isLoading: boolean
  reload(): unknown
}

const SNAP_POINTS = ['CONTENT_HEIGHT']

/** Opens as soon as it is drawn, as high as its content or the screen. Without children the load has failed. */
export function GameSheet({isLoading, reload, onClose, children}: Props) {
  const styles = useStyleSheet(styleSheet)
  const sheet = useRef<BottomSheetRef>(null)
  const {roomAbove} = useSheetRoom()
  const measured = useBottomSheetDynamicSnapPoints(SNAP_POINTS)
  return (
    // The back button would else leave the screen beneath, and with it a running game.
    <AboveScreens onBack={() => sheet.current?.close()}>
      <BottomSheetWrapper
        ref={sheet}
        topInset={roomAbove}
        snapPoints={measured.animatedSnapPoints}
        handleHeight={measured.animatedHandleHeight}
        contentHeight={measured.animatedContentHeight}
        onClosed={onClose}
      >
        <BottomSheetScrollView>
          <BottomFrame testID="game25_sheet" style={styles.content} onLayout={measured.handleContentLayout}>
            {isLoading && <CustomActivityIndicator modal={false} style={styles.spinner} />}
            {!isLoading && (children || <LoadFailure reload={() => void reload()} />)}
          </BottomFrame>
        </BottomSheetScrollView>
      </BottomSheetWrapper>
    </AboveScreens>
  )
}

const styleSheet = createStyleSheet(({theme: {grids, spaces}}) => ({
  content: {
    gap: spaces[3],
    paddingHorizontal: grids.containerHorizontalContent,
    paddingTop: spaces[2],
    paddingBottom: spaces[4],
  },
  spinner: {paddingVertical: spaces[20]},
}))
