import {useIsScreenCovered} from '@vandro/rke-navigation/useIsScreenCovered'
import {useImperativeHandle, useRef} from 'react'
import {StyleSheet} from 'react-native'
import {KeyedPortal} from '../../layout/KeyedPortal'
import {TransparentModal} from '../TransparentModal/TransparentModal'
import {MicroBottomSheet} from './MicroBottomSheet'
import type {MicroBottomSheetProps, MicroBottomSheetRef} from './types'

export interface MicroBottomSheetAsModalProps extends MicroBottomSheetProps {
  /** Turned off, the sheet is gone at once and `onClosed` is not called; `close()` lets it slide away. */
  isVisible: boolean
  /** A portal draws the children at its host: they see the contexts around the host, not those of the screen. */
  modalMode?: 'portal' | 'modal'
  hostName?: string
  portalName?: string
}

/**
 * Shows a sheet above all screens, from anywhere in the tree. While a push or a link has another screen over its own,
 * the sheet is out of sight.
 */
export function MicroBottomSheetAsModal({
  ref,
  isVisible,
  modalMode = 'portal',
  hostName,
  portalName,
  style,
  ...sheetProps
}: MicroBottomSheetAsModalProps) {
  const sheet = useRef<MicroBottomSheetRef>(null)
  useImperativeHandle(
    ref,
    () => ({open: () => sheet.current?.open(), close: () => sheet.current?.close()}),
    [],
  )

  const isCovered = useIsScreenCovered(isVisible)

  if (!isVisible) return null

  if (modalMode === 'portal') {
    return (
      <KeyedPortal hostName={hostName} name={portalName}>
        <MicroBottomSheet
          {...sheetProps}
          ref={sheet}
          isOutOfSight={isCovered}
          style={[StyleSheet.absoluteFill, styles.aboveScreens, style]}
        />
      </KeyedPortal>
    )
  }

  function closeByBackButton() {
    if (sheetProps.enableHardwareBackRef?.current !== false) sheet.current?.close()
  }

  return (
    <TransparentModal onRequestClose={closeByBackButton}>
      <MicroBottomSheet {...sheetProps} ref={sheet} style={style} />
    </TransparentModal>
  )
}

const styles = StyleSheet.create({aboveScreens: {zIndex: 100}})
