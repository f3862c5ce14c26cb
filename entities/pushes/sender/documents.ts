// Plain texts: the push sender is not behind the gateway, and doesn't know the mark that generated documents carry.

export const DEVICE_UPDATE = `mutation rkeDeviceUpdate(
  $uuid: String!
  $hash: String!
  $token: String!
  $deviceType: String!
  $version: String!
  $optIn: Int!
  $optInSys: Int!
  $profileId: String
  $pregId: Int
) {
  mkeDeviceUpdate(
    uuid: $uuid
    hash: $hash
    token: $token
    device_type: $deviceType
    version: $version
    opt_in: $optIn
    opt_in_sys: $optInSys
    prep_id: $profileId
    preg_id: $pregId
  ) {
    result
    msg
  }
}`

export const ADD_TAG = `mutation rkeAddTag($uuid: String!, $hash: String!, $name: String!, $value: String) {
  mkeAddTag(uuid: $uuid, hash: $hash, name: $name, value: $value) {
    result
    msg
  }
}`
