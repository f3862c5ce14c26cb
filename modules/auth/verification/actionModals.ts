// Values of the profile route's `actionParam`: each opens one of its windows.
export const ACTION_MODAL_CHANGE_AVATAR = 'ACTION_MODAL_CHANGE_AVATAR'
export const ACTION_MODAL_REFERRAL = 'ACTION_MODAL_REFERRAL'
