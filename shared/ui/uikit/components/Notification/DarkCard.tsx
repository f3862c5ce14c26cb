/*
 * Draws the backing of a notification card to suit the platform, and hands the other view props on
 * to whichever view it picks.
 */
import type {ComponentProps} from 'react'
import {StyleSheet, View, type ViewProps} from 'react-native'
import {Blur} from '~/platform/blur'
import {os} from '~/platform/os'
import {useTheme} from '../../theme/useTheme'

interface Props extends ViewProps {
  blurTint: ComponentProps<typeof Blur>['tint']
}

/** Blurs what lies under it on an iPhone, and is solid on Android. */
export function DarkCard({blurTint, style, ...viewProps}: Props) {
  const {colors} = useTheme()
  if (os.name === 'ios') {
    // The hidden overflow cuts the blur to the `borderRadius` that comes with the caller's
    // `style`.
    return <Blur intensity={100} tint={blurTint} style={[styles.roundedBlur, style]} {...viewProps} />
  }
  return <View style={[{backgroundColor: colors.decorMono1}, style]} {...viewProps} />
}

const styles = StyleSheet.create({roundedBlur: {overflow: 'hidden'}})
