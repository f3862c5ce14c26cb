/*
 * Gathers the scene functions into one table, so that a photo subject can be turned into the
 * function that draws it.
 */
import type {Scene} from '../drawing/snapshot'
import type {PhotoSubject} from '../photos'
import {appliance} from './appliance'
import {blackboard} from './blackboard'
import {cake} from './cake'
import {car} from './car'
import {clothes} from './clothes'
import {computer} from './computer'
import {dog} from './dog'
import {electrics} from './electrics'
import {floor} from './floor'
import {fridge} from './fridge'
import {furniture} from './furniture'
import {garden} from './garden'
import {hair} from './hair'
import {instrument} from './instrument'
import {makeup} from './makeup'
import {nails} from './nails'
import {notebook} from './notebook'
import {pet} from './pet'
import {phone} from './phone'
import {plumbing} from './plumbing'
import {room} from './room'
import {textbooks} from './textbooks'
import {walls} from './walls'
import {website} from './website'
import {window} from './window'

/**
 * The Record type demands an entry for each PhotoSubject and rejects unknown keys, so a new
 * subject fails to compile until its scene is added here. Shorthand entries mean that the imported
 * name must equal the subject's key.
 */
export const SCENES: Record<PhotoSubject, Scene> = {
  plumbing,
  electrics,
  walls,
  floor,
  furniture,
  appliance,
  fridge,
  window,
  room,
  garden,
  car,
  nails,
  hair,
  makeup,
  computer,
  phone,
  website,
  clothes,
  cake,
  pet,
  dog,
  instrument,
  blackboard,
  notebook,
  textbooks,
}
