/*
 * Picks the picture by platform: iOS gets one image of a fixed size, Android an image that follows
 * the width of the screen, with an arrow beneath it.
 */
import {IS_IOS} from '@vandro/utils-rn'
import {StyleSheet, View} from 'react-native'
import {Image} from '~/shared/ui/uikit'
import {R} from '~/shared/ui/uikit-rke/pictures/R'

/** How the operator's question will look on this phone. */
export function SimPushPicture() {
  if (IS_IOS) return <Image source={R.images.simPushIos} resizeMode="contain" style={styles.ios} />
  return (
    <View style={styles.android}>
      <Image source={R.images.simPushAndroid} resizeMode="contain" style={styles.push} />
      <Image source={R.images.curvedUpArrow} resizeMode="contain" style={styles.arrow} />
    </View>
  )
}

/**
 * On Android the height follows from the width: 560 wide gives about 316 high (560 / 1.772). The
 * arrow's margin is a share of the container's width, so it keeps its place under the picture as
 * that grows.
 */
const styles = StyleSheet.create({
  ios: {width: 240, height: 354},
  android: {width: '100%', minWidth: 280, maxWidth: 560},
  push: {width: '100%', aspectRatio: 1.772},
  arrow: {width: 44, height: 98, marginLeft: '45%'},
})
