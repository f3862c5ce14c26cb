/*
 * Gives the library's `BlurView` unchanged, under the type of the contract.
 */
import {BlurView} from 'expo-blur'
import type {Blur as Contract} from './contract'

export const Blur: Contract = BlurView
