import {LinearGradient} from 'expo-linear-gradient'
import type {Gradient as Contract} from './contract'

export const Gradient: Contract = LinearGradient
