import type {LaunchArguments} from './contract'
import {readArguments} from './readArguments'

// As the page was opened, whatever its address becomes later: "?isDisabledInfinityAnimations&authToken=…".
const query = new URLSearchParams(globalThis.location?.search)

export const launchArguments: LaunchArguments = readArguments(name => query.get(name) ?? undefined)
