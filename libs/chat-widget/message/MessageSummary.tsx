/*
 * Shows a message in short: a title, one line of text and the first picture with a count of the
 * others. useSummaryOf derives the text and picture addresses from a message, and its result is
 * spread into MessageSummary, so the names of both must agree.
 */
import {View} from 'react-native'
import {type EnrichedMessage, hasImageContent} from '~/libs/chat-widget-core'
import {createStyleSheet, Image, useStyleSheet} from '~/shared/ui/uikit'
import {resolveImageSource} from '../options/addresses'
import {useOptions} from '../options/options'
import {Typography} from '../primitives/Typography'

interface Props {
  title: string
  description: string
  imagesUrls: string[]
}

/** What a summary tells of a message. Of a deleted one that is only the stamp. */
export function useSummaryOf(message: EnrichedMessage) {
  // Read before the early return, since a hook has to run on each render.
  const {labels} = useOptions()
  if (message.isDeleted) return {description: labels.messageDeletedStamp, imagesUrls: []}
  return {
    description: message.$content.text,
    imagesUrls: hasImageContent(message) ? message.images.map(({previewUrl}) => previewUrl) : [],
  }
}

/** A message in two lines, with its first picture. */
export function MessageSummary({title, description, imagesUrls: [firstUrl, ...otherUrls]}: Props) {
  // Of four pictures the first is drawn and "+3" lies over it; with one there is no count.
  const styles = useStyleSheet(styleSheet)
  return (
    <View style={styles.row}>
      {!!firstUrl && (
        <Image source={resolveImageSource(firstUrl)} resizeMode="cover" style={styles.picture} />
      )}
      {otherUrls.length > 0 && (
        <View style={[styles.picture, styles.more]}>
          <Typography font="BodySSemiBold" color="g100">{`+${otherUrls.length}`}</Typography>
        </View>
      )}
      <View style={styles.texts}>
        <Typography font="BodyMSemiBold" numberOfLines={1}>
          {title}
        </Typography>
        {!!description && (
          <Typography font="BodyS" numberOfLines={1} testID="message_summary">
            {description}
          </Typography>
        )}
      </View>
    </View>
  )
}

/**
 * The offsets of more equal the row's padding of 4, which puts the count exactly over the picture.
 * Its background wins over that of picture because it comes later in the style array.
 */
const styleSheet = createStyleSheet(({theme: {colors}}) => ({
  row: {flexGrow: 1, flexShrink: 1, flexDirection: 'row', gap: 4, padding: 4},
  picture: {width: 40, height: 40, borderRadius: 8, overflow: 'hidden', backgroundColor: colors.g250},
  more: {
    position: 'absolute',
    left: 4,
    top: 4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.3)',
  },
  texts: {flex: 1, justifyContent: 'center', marginLeft: 5},
}))
