import {ImpactFeedbackStyle, impactAsync, NotificationFeedbackType, notificationAsync} from 'expo-haptics'
import {Vibration} from 'react-native'
import type {HapticPattern, Haptics} from './contract'

const PLAIN_VIBRATION_MS = 50

const patterns: Record<HapticPattern, () => Promise<void>> = {
  impactMedium: () => impactAsync(ImpactFeedbackStyle.Medium),
  impactSoft: () => impactAsync(ImpactFeedbackStyle.Soft),
  success: () => notificationAsync(NotificationFeedbackType.Success),
  error: () => notificationAsync(NotificationFeedbackType.Error),
}

export const haptics: Haptics = {
  play(pattern) {
    patterns[pattern]().catch(() => Vibration.vibrate(PLAIN_VIBRATION_MS))
  },
}
