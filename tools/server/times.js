'use strict';
// Times as they travel: "2026/12/25 18:00:00", in UTC.
exports.toText = (time) => new Date(time).toISOString().slice(0, 19).replace(/-/g, '/').replace('T', ' ');
exports.fromText = (text) => Date.parse(`${text.replace(/\//g, '-').replace(' ', 'T')}Z`);
exports.kDay = 24 * 60 * 60 * 1000;

// Tests live in a time of their own, which each of their requests tells.
let ahead = 0;
exports.now = () => Date.now() + ahead;
exports.follow = (clock = '') => {
  const time = /^\d{4}\//.test(clock) ? exports.fromText(clock) : NaN;
  if (Number.isFinite(time)) ahead = time - Date.now(); // anything else is no time, and changes nothing
  return exports.now();
};
