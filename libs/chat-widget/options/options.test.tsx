/*
 * Checks the order in which chat options are laid over one another, through the two merges a host
 * can meet. One lays the host's options over all the defaults, the other only joins the host's own
 * parts. Avatar positions get most of the cases, because they have a merge rule of their own.
 */
import {mergeOptions, mergePublicOptions} from './options'

test("the host wins over the phone's defaults, and these over the engine's", () => {
  // The host changes one label and one sender flag, so whatever else comes out has to come from
  // the defaults.
  const {labels, behaviour, layout} = mergeOptions({
    labels: {chatDisabled: null},
    layout: {sender: {insetActions: true}},
  })
  // The null has to survive: it is a host's way to switch a label off, not a gap for the default
  // to fill.
  expect(labels).toMatchObject({
    chatDisabled: null,
    senderPlaceholder: 'Написать сообщение...',
    messageDeletedStamp: 'Сообщение удалено',
  })
  // The engine gives maxLength, and the override of maxLines must not push it out.
  expect(behaviour.sender).toEqual({maxLength: 1000, maxLines: 5})
  expect(layout.sender).toEqual({insetActions: true, insetSubmitButton: true, showActions: true})
  expect(layout.avatarPosition).toEqual({inbound: 'bottom', outbound: 'none', system: 'none'})
})

// Sticky positions become plain ones, a side that isn't named keeps its default, and system
// messages stay at 'none' even when the host asks for 'top'.
test.each([
  [{inbound: 'sticky-top'}, {inbound: 'top', outbound: 'none', system: 'none'}],
  [
    {outbound: 'every', system: 'top'},
    {inbound: 'bottom', outbound: 'every', system: 'none'},
  ],
] as const)('avatars at %j stand at %j', (avatarPosition, positions) => {
  expect(mergeOptions({layout: {avatarPosition}}).layout.avatarPosition).toEqual(positions)
})

// Outbound and system still come out as 'none', since the avatar rule gives back a full set of
// positions whenever it runs.
test("a host's parts are joined without any defaults", () => {
  expect(
    mergePublicOptions({labels: {chatDisabled: 'Закрыт'}}, {layout: {avatarPosition: {inbound: 'none'}}}),
  ).toEqual({
    labels: {chatDisabled: 'Закрыт'},
    layout: {avatarPosition: {inbound: 'none', outbound: 'none', system: 'none'}},
  })
})
