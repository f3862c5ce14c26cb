export const APPSFLYER_DEV_KEY = process.env.EXPO_PUBLIC_APPSFLYER_DEV_KEY ?? ''

/** The app's id in the iOS store. @unreached */
export const APPSFLYER_IOS_APP = process.env.EXPO_PUBLIC_APPSFLYER_IOS_APP ?? ''

export const APPSFLYER_HOST = process.env.EXPO_PUBLIC_APPSFLYER_HOST ?? ''
