'use strict';
// Who plays: by the device until an account of the social network is connected, by that account afterwards.
const { createHash } = require('crypto');
const { firstLetters } = require('../letters');
const players = require('../players');
const saves = require('../saves');
const { playsOn } = require('../teams');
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

// Nobody brings a deleted player back, not even a device that still has his game or his account's key.
const checkDeleted = ({ form, records, refuse }) => records.deleted.get(form.user_id) && refuse({ is_deleted: 1 });

const deviceName = ({ form }) => parse(form.client_info).device_name || '';

exports.user_login_by_device_id = (request) => {
  const { form, records, now, refuse } = request;
  const device = form.device_id;
  if (!device) refuse({ need_create_new_device: 1 });
  checkDeleted(request);
  const named = records.players.get(form.user_id);
  const known = playsOn(named, device) ? named : undefined;
  const player =
    known || records.players.find((one) => one.device === device && !one.account) || addPlayer(request, {});
  if (!player.account) player.device = device;
  players.signIn(player, device, deviceName(request), records);
  const answer = describe(player, now);
  const isItsOwn = !player.save || (known && player.save.device === device);
  return isItsOwn
    ? { ...answer, show_choice_popup: 1, need_force_push: 1 }
    : { ...answer, ...saves.describe(player), show_choice_popup: 0 };
};

exports.user_login_by_cloud_username = (request) => {
  const { form, device, records, now, refuse } = request;
  if (!form.username || !form.token || !device) refuse();
  checkDeleted(request);
  const named = records.players.get(form.user_id);
  const asker = playsOn(named, device) ? named : undefined;
  let player = records.players.find((one) => one.account && one.account.id === form.username);
  // There is no network here to ask whether the token is right: the first one that comes is.
  if (player && player.account.token !== digest(form.token)) refuse();
  if (!player) {
    if (asker && asker.account) refuse({ relogin_cloud_as_new: 1 });
    player = asker || addPlayer(request, {});
    player.account = { id: form.username, token: digest(form.token), confirmed: false };
  }
  players.signIn(player, device, deviceName(request), records);
  player.avatar_url = form.avatar_url || player.avatar_url;

  const seen = parse(form.basic_info).last_time_sync;
  return {
    ...describe(player, now),
    is_first_login_cloud: player.account.confirmed ? 0 : 1, // until the game has gone on under the account
    ...(saves.isKnown(player, device, seen)
      ? { show_choice_popup: 0, need_force_push: 1 }
      : { ...saves.describe(player), show_choice_popup: 1 }),
  };
};

exports.user_change_profile = ({ form, player }) => {
  const { fullname, avatar_id, avatar_frame, avatar_url } = parse(form.new_profile);
  Object.assign(player, { fullname, avatar_id, avatar_frame, avatar_url });
};

// Asked again it says the same: the first answer may have been lost.
exports.user_delete_data = (request) => {
  const { form, records, now } = request;
  if (records.deleted.get(form.user_id)) return;
  const { id } = request.player;
  players.remove(request.player, request);
  records.deleted.put(id, { time: toText(now) });
};

// The one answer that comes without an envelope.
exports.country = (request) => {
  request.isBare = true;
  return { countryCode: 'US', country: 'United States' };
};
