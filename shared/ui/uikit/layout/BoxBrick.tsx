import type {PropsWithChildren, ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {OptionalTouchable} from '~/shared/ui/uikit-rke/touchables/OptionalTouchable'
import {Typography} from '../components/Typography/Typography'
import {HeaderControl, type HeaderControlType} from './HeaderControl'

export interface BoxBrickProps extends PropsWithChildren {
  /** Without it there is no header at all. */
  title?: string
  titleIcon?: ReactNode
  description?: string
  buttonType?: HeaderControlType
  /** Of the control and, unless that is a toggle, of the whole header. */
  onButtonPress?(): void
  /** Without it a toggle is drawn as a pencil. */
  toggleValue?: boolean
  footer?: ReactNode
  headerTestID?: string
  /** For the last block of a card. */
  disableBottomOffset?: boolean
}

/** One block in the card of a `Box`. */
export function BoxBrick({
  title,
  titleIcon,
  description,
  buttonType,
  onButtonPress,
  toggleValue,
  footer,
  headerTestID,
  disableBottomOffset,
  children,
}: BoxBrickProps) {
  return (
    <View style={!disableBottomOffset && styles.offset}>
      {!!title && (
        <OptionalTouchable
          testID={headerTestID}
          style={[styles.header, !!children && styles.aboveContent]}
          onPress={buttonType === 'toggle' ? undefined : onButtonPress}
        >
          <View style={styles.row}>
            <View style={[styles.row, styles.shrinking]}>
              <Typography font="HeadingXS" color="g500" disableAdaptive style={styles.shrinking}>
                {title}
              </Typography>
              {titleIcon}
            </View>
            {!!buttonType && onButtonPress && (
              <HeaderControl buttonType={buttonType} toggleValue={toggleValue} onPress={onButtonPress} />
            )}
          </View>
          {!!description && (
            <Typography font="BodyS" color="g450">
              {description}
            </Typography>
          )}
        </OptionalTouchable>
      )}
      <View>{children}</View>
      {!!footer && <View>{footer}</View>}
    </View>
  )
}

const styles = StyleSheet.create({
  offset: {marginBottom: 24},
  header: {padding: 4, paddingLeft: 8},
  aboveContent: {marginBottom: 8},
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
  shrinking: {flexShrink: 1},
})
