/*
 * Draws the author's picture and name as the stretching left part of the footer's last row. Either
 * may be absent: without an address the avatar gets no source, and without a name only the avatar
 * is left.
 */
import {memo} from 'react'
import {View} from 'react-native'
import {createStyleSheet} from '../../../theme/createStyleSheet'
import {useStyleSheet} from '../../../theme/useStyleSheet'
import {Avatar} from '../../Avatar/Avatar'
import {Typography} from '../../Typography/Typography'
import type {GalleryCaption} from '../GalleryItem'

export const AvatarSection = memo(function AvatarSection({
  authorAvatar,
  authorName,
}: Pick<GalleryCaption, 'authorAvatar' | 'authorName'>) {
  const styles = useStyleSheet(sectionStyles)
  return (
    <View style={styles.row}>
      <Avatar size="xxs" circled simplified source={authorAvatar ? {uri: authorAvatar} : undefined} />
      {authorName ? (
        <Typography font="BodyMSemiBold" color="textInvertedPrimary" numberOfLines={1} style={styles.name}>
          {authorName}
        </Typography>
      ) : null}
    </View>
  )
})

/**
 * Both flexes are needed: the row takes the width its neighbour leaves, and the name is cut to one
 * line within it.
 */
const sectionStyles = createStyleSheet(({theme: {spaces}}) => ({
  row: {flex: 1, flexDirection: 'row', alignItems: 'center', marginRight: spaces[3]},
  name: {flex: 1, marginLeft: spaces[2]},
}))
