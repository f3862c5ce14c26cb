import {recordCall} from '../recorder'
import type {Haptics} from './contract'

export const haptics: Haptics = {
  play: pattern => recordCall('haptics', 'play', pattern),
}
