'use strict';
// What teams, their chat and the boards say of players and teams.
const { makeLetter } = require('./letters');
const { toText, fromText, kDay } = require('./times');

exports.kMostMembers = 50;
const kMostLines = 1000;

// Kinds of lines in a chat.
exports.kinds = { text: -1, heart: 0, booster: 1, joined: 2, left: 4, applicant: 5 };
exports.helpers = { 0: 3, 1: 1 }; // how many may answer a request
exports.gifts = {
  0: { what: 'A heart', reward: { type: 3, quantity: 1 } },
  1: { what: 'A booster', reward: { type: 13, quantity: 1 } },
};

const saved = (player, category) => {
  try {
    return JSON.parse(player.save.data[category]) || {};
  } catch {
    return {}; // nothing saved yet
  }
};

exports.levelOf = (player) => Math.max(1, ...[1, 2].map((map) => saved(player, `world${map}_i`).level || 0));

const nameOf = (player) => player.fullname || `Guest${player.id}`;

exports.profile = (player) => ({
  avatar_id: player.avatar_id,
  fullname: nameOf(player),
  avatar_frame: player.avatar_frame,
  avatar_url: player.avatar_url,
});

exports.describePlayer = (player) => {
  const { TotalLevelNormal = 0, TotalLevelEndLess = 0 } = saved(player, 'currency_i');
  const { fullname: name, ...pictures } = exports.profile(player);
  const TotalPoint = TotalLevelNormal + TotalLevelEndLess;
  return { id: player.id, name, ...pictures, team_id: player.team || 0, TotalPoint, TotalLevelNormal, TotalLevelEndLess };
};

exports.membersOf = (team, records) => team.members.map((id) => records.players.get(id)).filter(Boolean);

exports.achievementsOf = (player) =>
  Object.fromEntries(Object.entries(saved(player, 'achievement')).map(([id, { sc, lv, re }]) =>
    [id, { ID: Number(id), Score: sc, Level: lv, RecommentState: re }]));

// Everybody may know a player's id; that of a device is known to it and to the server alone.
exports.playsOn = (player, device) => Boolean(player) && Object.hasOwn(player.names, device);

// As the player who asks sees it.
exports.describe = (team, records, asker) => {
  const { members, lines, ...rest } = team;
  const players = exports.membersOf(team, records).map(exports.describePlayer);
  return {
    ...rest,
    member: players.length,
    score: players.reduce((sum, { TotalPoint }) => sum + TotalPoint, 0),
    join_status: asker && members.includes(asker.id) ? 0 : -1,
  };
};

exports.best = (things, score) => things.sort((a, b) => b[score] - a[score]).slice(0, 200);

// --- the chat

exports.addLine = (team, player, now, fields) => {
  const line = {
    msg: '',
    user_id: player.id,
    ...exports.profile(player),
    request_id: (team.last_line = (team.last_line || 0) + 1),
    request_type: exports.kinds.text,
    accepted_number: 0,
    accepted_users: '[]',
    time_request: toText(now),
    time_expired: toText(now + kDay),
    ...fields,
  };
  team.lines.push(line);
  const oldest = team.lines.findIndex(({ request_type: kind }) => kind !== exports.kinds.applicant);
  if (team.lines.length > kMostLines) team.lines.splice(Math.max(0, oldest), 1); // who asks to come in waits for an answer
  return line;
};

const isRequest = ({ request_type: kind }) => kind in exports.helpers;

exports.linesOf = (team, now) => {
  team.lines = team.lines.filter((line) => !isRequest(line) || fromText(line.time_expired) > now);
  return team.lines;
};

// Somebody answers a request; false when he can't.
exports.answerRequest = (team, line, player, records, now) => {
  const answered = line ? JSON.parse(line.accepted_users) : [];
  const asker = line && records.players.get(line.user_id);
  const isOpen = line && isRequest(line) && fromText(line.time_expired) > now;
  if (!isOpen || !asker || asker === player || answered.includes(player.id)) return false;
  if (line.accepted_number >= exports.helpers[line.request_type]) return false;
  line.accepted_users = JSON.stringify([...answered, player.id]);
  line.accepted_number += 1;
  const { what, reward } = exports.gifts[line.request_type];
  const content = `${what} from ${nameOf(player)}`;
  const gift = JSON.stringify([reward]);
  const letter = { title: what, content, from: player.id, sent_by: 'Social', email_type: 1, gift };
  asker.mails.unshift(makeLetter(letter, now));
  return true;
};
