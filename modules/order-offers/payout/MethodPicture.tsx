/*
 * Draws a remote picture inside a 24 by 24 box, tinted on request.
 */
import {Image} from 'react-native'

const SIZE = {width: 24, height: 24}

export function MethodPicture({uri, tintColor}: {uri: string; tintColor?: string}) {
  return <Image source={{uri}} resizeMode="contain" tintColor={tintColor} style={SIZE} />
}
