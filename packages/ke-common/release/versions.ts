/** The version of the app's script. An over-the-air update changes it, the native version stays. */
export const APP_VER = '1.150.0'
