import {useState} from 'react'
import {Image, type ImageURISource, StyleSheet, View} from 'react-native'
import {usePPDocImage} from '~/entities/ke-profile-entity'
import {Icon16Eye, Icon16EyeOff} from '~/shared/ui/uikit/icons'
import {ANIMATED_DOT_SIZES, AnimatedDots, GlobalStyles} from '~/shared/ui/uikit-rke'
import {Tokens} from '~/shared/ui/uikit-rke/tokens/Tokens'
import type {RecordId} from '../records/OioRecord'

const {color} = Tokens

export const PICTURE_RADIUS = 12

interface Look {
  /** The record is being saved. */
  loading?: boolean
  /** Clients see the picture. */
  isVisible?: boolean
}

/** Fills its parent with the picture of a document. */
export function DocumentImage({source, loading, isVisible}: Look & {source?: ImageURISource}) {
  const [isFetching, setIsFetching] = useState(false)
  // A browser loads the picture anew whenever these change.
  const [loadHandlers] = useState({
    onLoadStart: () => setIsFetching(true),
    onLoadEnd: () => setIsFetching(false),
  })
  const isAbsent = isFetching || !source

  return (
    <View style={styles.frame}>
      {source && (
        <Image source={source} resizeMode="cover" style={StyleSheet.absoluteFill} {...loadHandlers} />
      )}
      {isAbsent || loading ? (
        <View style={[StyleSheet.absoluteFill, GlobalStyles.centeredContent, !isAbsent && styles.dimmed]}>
          <AnimatedDots
            size={ANIMATED_DOT_SIZES.small}
            dotStyle={{backgroundColor: isAbsent ? color.g500 : color.g100}}
          />
        </View>
      ) : (
        <PhotoVisibility isVisible={isVisible} />
      )}
      <View style={styles.border} />
    </View>
  )
}

/** Draws nothing until the server has sent the preview of the record's document. */
export function PPDocImage({id, ...look}: Look & {id: RecordId}) {
  const uri = usePPDocImage(id)
  return uri ? <DocumentImage source={{uri}} {...look} /> : null
}

function PhotoVisibility({isVisible}: Look) {
  const Icon = isVisible ? Icon16Eye : Icon16EyeOff
  return (
    <View style={styles.visibility} testID={isVisible ? 'photo_shown' : 'photo_hidden'}>
      <Icon color={color.g100} />
    </View>
  )
}

const styles = StyleSheet.create({
  frame: {...StyleSheet.absoluteFill, borderRadius: PICTURE_RADIUS, overflow: 'hidden'},
  dimmed: {backgroundColor: color.blackAlpha48},
  border: {
    ...StyleSheet.absoluteFill,
    borderRadius: PICTURE_RADIUS,
    borderWidth: 1,
    borderColor: color.blackAlpha12,
  },
  visibility: {
    position: 'absolute',
    right: 4,
    bottom: 4,
    padding: 3,
    borderRadius: 8,
    backgroundColor: color.blackAlpha72,
  },
})
