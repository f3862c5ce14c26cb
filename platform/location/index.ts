import {Accuracy, getCurrentPositionAsync, requestForegroundPermissionsAsync} from 'expo-location'
import type {Location} from './contract'

const accuracies = {balanced: Accuracy.Balanced, high: Accuracy.High}

export const location: Location = {
  requestPermission: async () => (await requestForegroundPermissionsAsync()).granted,
  getCurrentPosition: accuracy => getCurrentPositionAsync({accuracy: accuracies[accuracy]}),
}
