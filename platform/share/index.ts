/*
 * Hands the content to React Native's share sheet and passes its answer on.
 */
import {Share as SystemShare} from 'react-native'
import type {Share} from './contract'

export const share: Share = {
  open: content => SystemShare.share(content),
}
