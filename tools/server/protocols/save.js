'use strict';
const players = require('../players');
const saves = require('../saves');

exports.user_sync_data = (request) => {
  const { form, player, records, now, refuse } = request;
  const { device_id: device, last_time_sync: seen } = form;
  if (player.account && form.login_type === '1') player.account.confirmed = true;
  if (!saves.isKnown(player, device, seen) && form.is_force_update !== '1')
    refuse({ ...saves.describe(player), show_choice_popup: 1 });
  const guest = records.players.get(form.guest_id); // whose game it was before it went on under an account
  if (player.account && guest?.device === request.device && !guest.account) players.follow(player, guest, request);
  player.save = {
    time: saves.nextTime(records.players, now),
    before: seen,
    device,
    device_name: player.names[device] || '',
    data: saves.read(form.data_sync),
  };
  return { last_time_sync: player.save.time, fullname: player.fullname, avatar_id: player.avatar_id };
};
