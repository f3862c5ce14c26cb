/*
 * Lays the photo's texts, author and corner block over the bottom of the gallery. The texts are
 * drawn in full and measured while the footer is transparent; `ImageDescription` then calls
 * `onReady`, which slides it in. The folding state lives here because it also decides about the
 * press area, the scrolling and the shades.
 */
import {IS_IOS} from '@vandro/utils-rn/platformFlags'
import {useState} from 'react'
import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native'
import Animated from 'react-native-reanimated'
import {isPlainText} from '../../../utils/isPlainText'
import {Typography} from '../../Typography/Typography'
import type {GalleryCaption} from '../GalleryItem'
import {PressOutside} from '../PressOutside'
import {AvatarSection} from './AvatarSection'
import type {CollapsedState} from './CollapsedText'
import {FooterShade} from './FooterShade'
import {ImageDescription} from './ImageDescription'
import {ImageGalleryFooterBackground} from './ImageGalleryFooterBackground'
import {useDescriptionReady} from './useDescriptionReady'
import {useScrollGradient} from './useScrollGradient'

/** Shares of the window's height. */
const MAX_TEXT_HEIGHT = 0.625
/**
 * In a window 800 high the shade takes 288, and the text area at most 500.
 */
const SHADE_HEIGHT = 0.36

/** Measures its texts once: each photo needs a footer with a `key` of its own. */
export function ImageGalleryFooter({
  description,
  tags,
  authorName,
  authorAvatar,
  rightCornerBlock,
}: GalleryCaption) {
  // The press area starts one window height above the footer's top and ends one below it, so it
  // covers the screen wherever the footer stands. It comes before the text in the tree and so lies
  // under it: presses on the text still reach the text.
  const {height} = useWindowDimensions()
  // Has to begin with "noneed": the texts must be drawn whole for their first measurement, and a
  // text of more than two lines then asks for "collapsed".
  const [collapsedState, setCollapsedState] = useState<CollapsedState>('noneed')
  const isExtended = collapsedState === 'extend'
  // Without text nobody would report readiness, so the hook shows the footer by a timer instead.
  const hasText = Boolean(description || tags?.length)
  const {appearStyle, onReady} = useDescriptionReady(hasText)
  // With an area of 500 and a content of 700 the lower shade shows while unfolded; at an offset of
  // 191 only 9 are left, less than the limit of 10, and it fades.
  const scroll = useScrollGradient()

  return (
    <View>
      {isExtended && (
        <PressOutside top={-height} height={2 * height} onPress={() => setCollapsedState('collapsed')} />
      )}
      {IS_IOS && (
        <>
          <FooterShade height={SHADE_HEIGHT * height} opacities={[0, 0.7, 1]} locations={[0, 80, 100]} />
          <FooterShade height={SHADE_HEIGHT * height} isVisible={isExtended} />
        </>
      )}
      <Animated.View style={appearStyle}>
        {!IS_IOS && <ImageGalleryFooterBackground />}
        <ScrollView
          style={{maxHeight: MAX_TEXT_HEIGHT * height}}
          contentContainerStyle={styles.content}
          scrollEnabled={isExtended}
          scrollEventThrottle={16}
          onLayout={scroll.handleLayout}
          onContentSizeChange={scroll.handleContentSizeChange}
          onScroll={scroll.handleScroll}
        >
          {hasText && (
            <ImageDescription
              description={description}
              tags={tags}
              collapsedState={collapsedState}
              onChangeCollapsedState={setCollapsedState}
              onReady={onReady}
            />
          )}
          <View style={styles.authorRow}>
            {authorAvatar || authorName ? (
              <AvatarSection authorAvatar={authorAvatar} authorName={authorName} />
            ) : null}
            {isPlainText(rightCornerBlock) ? (
              <Typography color="textInvertedPrimary">{rightCornerBlock}</Typography>
            ) : (
              rightCornerBlock
            )}
          </View>
        </ScrollView>
        {IS_IOS && (
          <FooterShade
            height={50}
            isVisible={isExtended && scroll.scrollGradientVisible}
            fadeDuration={300}
          />
        )}
      </Animated.View>
    </View>
  )
}

/**
 * `flex-end` keeps the corner block at the right when there is no author to fill the row.
 */
const styles = StyleSheet.create({
  content: {paddingTop: 8, paddingHorizontal: 24},
  authorRow: {flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end'},
})
