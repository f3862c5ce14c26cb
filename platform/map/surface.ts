import {createContext} from 'react'
import type {CameraPosition} from './contract'

/** What the markers are laid out around. */
export const Surface = createContext<CameraPosition>({point: {lat: 0, lon: 0}, zoom: 0})
