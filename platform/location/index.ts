import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  getLastKnownPositionAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location'
import type {Location} from './contract'

const accuracies = {balanced: Accuracy.Balanced, high: Accuracy.High}

/** Nobody gets out of the few streets that a map shows meanwhile. A mobile mast's guess may be kilometres off. */
const RECENT = {maxAge: 2 * 60_000, requiredAccuracy: 200}

export const location: Location = {
  async requestPermission(isWanted) {
    if (!isWanted && (await getForegroundPermissionsAsync()).granted) return true
    return (await requestForegroundPermissionsAsync()).granted
  },
  async getCurrentPosition(accuracy, isWanted) {
    const recent = isWanted ? null : await getLastKnownPositionAsync(RECENT)
    return (
      recent ?? getCurrentPositionAsync({accuracy: accuracies[accuracy], mayShowUserSettingsDialog: isWanted})
    )
  },
}
