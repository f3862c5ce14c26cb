/**
 * Adds the push requests and their payload types to the shared contract by declaration merging.
 */
declare module '@vandro/network/mobileApi/mobileContract' {
  interface MobileMethods {
    PpnsDeviceLogin: {data: {device_token: string; app: number; app_version: string; js_version: string}}
    PpnsDeviceLogout: {data: {device_token: string}}
    silentPushUpdate: {data: {push_token?: string | null; app_version: string}}
  }
}

/**
 * Keeps this a module. Without an import or export the block above would declare the contract anew
 * instead of extending it.
 */
export {}
