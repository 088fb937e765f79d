'use strict';
// Lists of teams and players.
const teams = require('../teams');

const list = ({ records, player }, test = () => true) =>
  teams.best(records.teams.all().filter(test).map((team) => teams.describe(team, records, player)), 'score');

const listPlayers = ({ records }, test = () => true) =>
  teams.best(records.players.all().filter(test).map(teams.describePlayer), 'TotalPoint');

exports.team_offer_join = (request) =>
  list(request, ({ members, require_star: level }) =>
    members.length < teams.kMostMembers && level <= teams.levelOf(request.player)).slice(0, 20);

exports.team_search = (request) => {
  const wanted = request.form.name.toLowerCase();
  return list(request, (team) => team.name.toLowerCase().includes(wanted));
};

exports.team_top_global = (request) => list(request);
exports.team_top_country = (request) => list(request, (team) => team.country === request.form.country);
exports.user_top_global = (request) => listPlayers(request);
exports.user_top_country = (request) => listPlayers(request); // they all live in one: see the protocol "country"

exports.User_get_rank_team = (request) => {
  const all = list(request);
  const place = all.findIndex((team) => team.id === request.player.team);
  return place < 0 ? request.refuse() : { ...all[place], rank: place + 1 };
};

exports.team_get_achievement_by_user = ({ named }) => teams.achievementsOf(named);

exports.user_data_get_list_id = ({ form, records }) => {
  const players = JSON.parse(form.user_ids).map((id) => records.players.get(id)).filter(Boolean);
  return Object.fromEntries(players.map((player) => [player.id, teams.profile(player)]));
};
