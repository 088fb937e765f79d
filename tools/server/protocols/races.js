'use strict';
const { Events, describe } = require('../events');

// From Monday morning to Friday noon; the results stay until Sunday. Medicines one week, beds the next.
const races = new Events('races', [6, 12, 108, 150], (week) => 1 + (week % 2));
const kMost = 160;

exports.event_racing_get_current = (request) => [races.current(request)].filter(Boolean).map(describe);
exports.user_join_event_racing = (request) => races.join(request);
exports.event_racing_add_multi = (request) => races.add(request);
exports.event_racing_get_leaderboard = (request) => races.board(request, kMost).slice(0, 50);
exports.event_racing_get_leaderboard_final = exports.event_racing_get_leaderboard;

// Asked again it says the same: the first answer may have been lost.
exports.event_racing_claiming_reward = (request) => {
  const event = races.open(request);
  const own = event.scores[request.player.id] || request.refuse();
  if (request.now < event.to) request.refuse();
  own.claimed = 1;
  const { rank } = races.board(request, kMost).find(({ user_id }) => user_id === request.player.id);
  return [{ rank, id_event: event.type, is_claimed: 1 }];
};

// For tests.
exports.set_race = (request) => races.set(request);
