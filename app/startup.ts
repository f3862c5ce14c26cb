import {isTestBuild} from '@vandro/ke-common/isTestBuild'
import {setOnAccessDenied} from '@vandro/network/gqlRequest'
import {setToken} from '@vandro/network/sessionToken'
import {getDefaultStore} from 'jotai'
import {launchArguments} from '~/platform/launchArguments'
import {installPhone} from '~/platform/phone'
import {quietQueryCache} from '~/platform/queryCache'
import {randomness} from '~/platform/randomness'
import {sqlite} from '~/platform/sqlite'
import {stageComponent, stageFromLaunchArguments} from './gallery/stagedAtom'
import {isSignedInAtom} from './isSignedInAtom'
import {queryCache} from './queryCache'

/** Sets up, in a fixed order, what must stand before anything is drawn. Each step can run twice without harm. */
export function startUp() {
  const atomStore = getDefaultStore()
  if (isTestBuild) installPhone({kit: stageComponent, app: {atomStore, queryCache, sqlite}})
  randomness.provide()
  quietQueryCache()
  setOnAccessDenied(() => atomStore.set(isSignedInAtom, false))
  if (isTestBuild) adoptLaunchToken()
  if (isTestBuild) stageFromLaunchArguments()
}

function adoptLaunchToken() {
  const token = launchArguments.text('authToken')
  if (token) void setToken(token)
}
