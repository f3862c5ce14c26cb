/*
 * Draws the light picture with the toolkit's own `Image`, props unchanged.
 */
import {Image} from 'react-native'
import type {LightPicture as Contract} from './contract'

export const LightPicture: Contract = props => <Image {...props} />
