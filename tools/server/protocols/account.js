'use strict';
// Who plays: by the device until an account of the social network is connected, by that account afterwards.
const { createHash } = require('crypto');
const { firstLetters } = require('../letters');
const saves = require('../saves');
const { toText } = require('../times');

const digest = (text) => createHash('sha256').update(text).digest('hex');

const parse = (text) => {
  try {
    return JSON.parse(text) || {};
  } catch {
    return {};
  }
};

const addPlayer = ({ records, form, now }, fields) =>
  records.players.add({
    device: '', // the device that it belongs to as long as it has no account
    account: null,
    names: {}, // of its devices, by their ids
    fullname: '',
    avatar_id: 1,
    avatar_frame: 1,
    avatar_url: '',
    start_version: parse(form.client_info).app_version || '',
    save: null,
    mails: firstLetters(now),
    ...fields,
  });

const describe = (player, now) => ({
  user_id: player.id,
  fullname: player.fullname,
  avatar_id: player.avatar_id,
  avatar_frame: player.avatar_frame,
  avatar_url: player.avatar_url,
  start_version: player.start_version,
  ref_code: '',
  server_time: toText(now),
});

// A device that still plays the game of a deleted player gets what there is instead, or a new game: nobody brings the
// deleted one back. Undefined for any other device.
const replaceDeleted = ({ form, records }, player) => {
  if (records.players.get(form.user_id) || !records.deleted.get(form.user_id)) return undefined;
  const save = player.save ? saves.describe(player) : { all_data: JSON.stringify({ world1_i: '{}' }) };
  return { ...save, need_pull: 1 };
};

exports.user_login_by_device_id = (request) => {
  const { form, records, now, refuse } = request;
  const device = form.device_id;
  if (!device) refuse({ need_create_new_device: 1 });
  const named = records.players.get(form.user_id);
  const known = named && Object.hasOwn(named.names, device) ? named : undefined;
  const player =
    known || records.players.find((one) => one.device === device && !one.account) || addPlayer(request, {});
  if (!player.account) player.device = device;
  player.names[device] = parse(form.client_info).device_name || '';
  const answer = describe(player, now);
  const replaced = replaceDeleted(request, player);
  if (replaced) return { ...answer, ...replaced, show_choice_popup: 1 };
  const isItsOwn = !player.save || (known && player.save.device === device);
  return isItsOwn
    ? { ...answer, show_choice_popup: 1, need_force_push: 1 }
    : { ...answer, ...saves.describe(player), show_choice_popup: 0 };
};

exports.user_login_by_cloud_username = (request) => {
  const { form, records, now, refuse } = request;
  if (!form.username || !form.token) refuse();
  const asker = records.players.get(form.user_id);
  let player = records.players.find((one) => one.account && one.account.id === form.username);
  // There is no network here to ask whether the token is right: the first one that comes is.
  if (player && player.account.token !== digest(form.token)) refuse();
  if (!player) {
    if (asker && asker.account) refuse({ relogin_cloud_as_new: 1 });
    player = asker || addPlayer(request, {});
    player.account = { id: form.username, token: digest(form.token), confirmed: false };
  }
  // The device's own player has had its time: after a logout a new game begins there.
  if (asker && asker !== player && !asker.account) asker.device = '';
  player.avatar_url = form.avatar_url || player.avatar_url;
  player.newcomer = parse(form.client_info).device_name || '';

  const replaced = replaceDeleted(request, player);
  if (replaced) return { ...describe(player, now), ...replaced, show_choice_popup: 0 };

  const seen = parse(form.basic_info).last_time_sync;
  const { save } = player;
  const isLatest = !save || (seen && (seen === save.time || seen === save.before));
  return {
    ...describe(player, now),
    is_first_login_cloud: player.account.confirmed ? 0 : 1, // until the game has gone on under the account
    ...(isLatest ? { show_choice_popup: 0, need_force_push: 1 } : { ...saves.describe(player), show_choice_popup: 1 }),
  };
};

exports.user_change_profile = ({ form, player }) => {
  const { fullname, avatar_id, avatar_frame, avatar_url } = parse(form.new_profile);
  Object.assign(player, { fullname, avatar_id, avatar_frame, avatar_url });
};

exports.user_delete_data = ({ player, records, now }) => {
  records.players.remove(player.id);
  records.deleted.put(player.id, { time: toText(now) });
};

// The one answer that comes without an envelope.
exports.country = (request) => {
  request.isBare = true;
  return { countryCode: 'US', country: 'United States' };
};
