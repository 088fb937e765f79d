'use strict';
const { Events, describe } = require('../events');

// From Thursday to Sunday evening, each time in another of the first three hospitals.
const rushes = new Events('rushes', [78, 78, 162, 168], (week) => 1 + (week % 3));
const kMostBest = 2400;
const kMostTotal = 9000;

// Once one is over, it is answered with a refusal that names it, so that its rewards can still be had.
exports.event_rush_get_current = (request) => {
  const event = rushes.current(request);
  if (!event) return [];
  const answer = [{ ...describe(event), claim_event_id: event.id }];
  return request.now < event.to ? answer : request.refuse(answer);
};
exports.user_join_event_rush = (request) => rushes.join(request);
exports.event_rush_add_multi = (request) => rushes.add(request);
exports.event_rush_get_leaderboard = (request) => rushes.board(request, kMostTotal);
exports.event_rush_get_best_score = (request) => rushes.board(request, kMostBest, 'best');
exports.event_rush_claiming_reward = (request) => {
  const event = rushes.open({ ...request, form: { event_id: JSON.parse(request.form.list_score).id } });
  const own = event.scores[request.player.id] || request.refuse();
  if (request.now < event.to) request.refuse();
  own.claimed = 1;
};

// For tests.
exports.set_rush = (request) => rushes.set(request);

// There is no treasure path yet.
exports.event_EndlessTreasure_get_event_info_this_week = () => ({});
