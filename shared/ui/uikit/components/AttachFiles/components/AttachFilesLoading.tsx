/*
 * Draws a tile whose square is covered by a skeleton with a loader in its middle, and leaves taps
 * and closing to the box.
 */
import {StyleSheet} from 'react-native'
import {Loader} from '../../Loader/Loader'
import {Skeleton} from '../../Skeleton/Skeleton'
import {BaseBox, type TileProps} from './BaseBox'

export function AttachFilesLoading(props: TileProps) {
  return (
    <BaseBox {...props}>
      <Skeleton cover style={styles.centred}>
        <Loader color="decorMono1" />
      </Skeleton>
    </BaseBox>
  )
}

const styles = StyleSheet.create({centred: {alignItems: 'center', justifyContent: 'center'}})
