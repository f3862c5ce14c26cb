/*
 * Gives the browser a position that can be set by hand. `locationHand` keeps a place or a failure
 * under one key, and `getCurrentPosition` reads it anew at each call, starting from `MOSCOW`.
 */
import {permissions} from '../permissions'
import type {Phone} from '../phone/contract'
import {keep, kept} from '../phone/kept'
import type {Location} from './contract'

interface Place {
  latitude: number
  longitude: number
  accuracy?: number
}

const MOSCOW: Place = {latitude: 55.7558, longitude: 37.6173}

/** Where the phone is, or why it can't tell. */
const readPlace = () => kept<Place | {failure: string}>('location', MOSCOW)

export const location: Location = {
  async requestPermission() {
    const {locationWhenInUse} = await permissions.request('locationWhenInUse')
    return locationWhenInUse === 'granted'
  },
  async getCurrentPosition() {
    const place = readPlace()
    if ('failure' in place) throw new Error(place.failure)
    // A place kept without an accuracy is reported as accurate to 20 metres.
    const {latitude, longitude, accuracy = 20} = place
    const unknown = {altitude: null, altitudeAccuracy: null, heading: null, speed: null}
    return {coords: {latitude, longitude, accuracy, ...unknown}, timestamp: Date.now()}
  },
}

export const locationHand: Pick<Phone, 'location'> = {
  // An error is kept as its message, under the `failure` key by which `getCurrentPosition` tells
  // it from a place.
  location: place => keep('location', place instanceof Error ? {failure: place.message} : place),
}
