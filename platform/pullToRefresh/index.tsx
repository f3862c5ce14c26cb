/*
 * Hands on the toolkit's `RefreshControl`, which fits the contract as it is.
 */
import {RefreshControl} from 'react-native'
import type {PullToRefresh as Contract} from './contract'

export const PullToRefresh: Contract = RefreshControl
