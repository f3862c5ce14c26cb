/*
 * Checks which answers count as a deleted profile: the three inactive statuses do, while an active
 * one, a missing profile, a missing user and a refused session don't.
 */
import {AuthService, type ProfileMe} from './AuthService'

/**
 * The cast lets the answer leave out the fields that the check doesn't read.
 */
const withStatus = (activStatus: string) => ({me: {_id: '1', profile: {activStatus}}}) as ProfileMe

test.each<[ProfileMe, boolean]>([
  [withStatus('PROFILE_INACTIVE_SUSPENDED'), true],
  [withStatus('PROFILE_INACTIVE_BLACKLISTED'), true],
  [withStatus('PROFILE_INACTIVE_AUTO'), true],
  [withStatus('PROFILE_ACTIVE'), false],
  [{me: {_id: '1', profile: null}}, false],
  [{me: null}, false],
  [null, false],
])('%j counts as deleted: %s', (answer, isDeleted) => {
  expect(AuthService.isProfileDeleted(answer)).toBe(isDeleted)
})
