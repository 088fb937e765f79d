'use strict';
const { toText, fromText, kDay } = require('./times');

// No two letters anywhere have the same id: saves remember by it what was paid.
const makeLetter = (letter, now) => ({
  id: 1 + Math.floor(Math.random() * (2 ** 31 - 1)),
  time_send: toText(now).slice(0, 10),
  sent_by: 'Wardvale',
  email_type: 0,
  is_read: 0,
  isClaim: 0,
  ...letter,
});
exports.makeLetter = makeLetter;

// What every new player finds: see letters.json.
exports.firstLetters = (now) =>
  require('./letters.json').map(({ days, ...letter }) =>
    makeLetter({ ...letter, ...(days && { expire_time: toText(now + days * kDay) }) }, now));

exports.isOver = ({ expire_time: end }, now) => Boolean(end) && fromText(end) <= now;
