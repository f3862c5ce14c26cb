/*
 * Joins the specialties of eleven groups of trades into one flat list.
 */
import {beauty} from './beauty'
import {celebrations} from './celebrations'
import {computers} from './computers'
import {consultants} from './consultants'
import {handymen} from './handymen'
import {household} from './household'
import {languagesAndMusic} from './languagesAndMusic'
import {movingAndCars} from './movingAndCars'
import {renovation} from './renovation'
import {sportAndCrafts} from './sportAndCrafts'
import {tutors} from './tutors'

/**
 * The search entities keep this order, and `findSearchEntity` takes the first match, so a repeated
 * id would hide the later specialty.
 */
export const SPECIALTIES = [
  ...tutors,
  ...languagesAndMusic,
  ...renovation,
  ...handymen,
  ...beauty,
  ...household,
  ...computers,
  ...celebrations,
  ...movingAndCars,
  ...consultants,
  ...sportAndCrafts,
]
