'use strict';
const { toText, fromText } = require('./times');

// {"currency_i":{"ch":"…"}} comes in, {"currency_i":"…"} goes out.
exports.read = (text) =>
  Object.fromEntries(Object.entries(JSON.parse(text)).map(([category, { ch }]) => [category, ch]));

exports.describe = ({ save }) => ({
  all_data: JSON.stringify(save.data),
  last_time_sync: save.time,
  other_info: JSON.stringify({ device_name: save.device_name }),
});

// Whether the device goes on from the newest save. It may have written that itself, and not heard the answer.
exports.isKnown = ({ save }, device, seen) =>
  !save || seen === save.time || (save.device === device && seen === save.before);

let last; // in milliseconds

// The times of two saves are never equal, since they tell which of them a device has seen.
exports.nextTime = (players, now) => {
  last ??= Math.max(0, ...players.all().map((player) => (player.save ? fromText(player.save.time) : 0)));
  last = Math.max(now, last + 1000);
  return toText(last);
};
