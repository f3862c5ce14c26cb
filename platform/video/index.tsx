/*
 * Draws a clip over its parent, through a player that lives as long as the component.
 */
import {useVideoPlayer, VideoView} from 'expo-video'
import {StyleSheet} from 'react-native'
import type {LoopingVideo as Contract} from './contract'

export const LoopingVideo: Contract = ({uri}) => {
  // Sets up each new player; muting comes before play, so that no sound slips out.
  const player = useVideoPlayer(uri, created => {
    created.loop = true
    created.muted = true
    created.play()
  })
  return (
    // Android's default surface ignores the rounded corners of a sheet.
    <VideoView
      player={player}
      surfaceType="textureView"
      contentFit="cover"
      nativeControls={false}
      style={StyleSheet.absoluteFill}
    />
  )
}
