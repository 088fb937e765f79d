'use strict';
const chat = require('../chat');
const { enter, leave, notify, removeApplicant } = require('../members');
const teams = require('../teams');

const { kinds } = teams;

const texts = ({ data, members }) => ({ team_info: JSON.stringify(data), mem: JSON.stringify(members) });

const show = (team, { records, player }) =>
  texts({
    data: team ? teams.describe(team, records, player) : {},
    members: team ? teams.best(teams.membersOf(team, records).map(teams.describePlayer), 'TotalLevelNormal') : [],
  });

const teamOf = ({ form, records, refuse }) => records.teams.get(form.team_id) || refuse();

const read = (form) => ({
  name: form.team_name.trim(),
  avatar_id: Number(form.team_avatar_id),
  type: Number(form.team_type),
  description: form.team_description,
  require_star: Number(form.require_star),
});

const checkName = ({ form, records, refuse }, own) => {
  const name = form.team_name.trim().toLowerCase();
  if (name.length < 3) refuse();
  if (records.teams.find((team) => team !== own && team.name.toLowerCase() === name)) refuse({}, '2'); // taken
};

exports.team_create = (request) => {
  const { form, player, records, refuse } = request;
  if (player.team) refuse();
  checkName(request);
  const fields = { ...read(form), country: form.country, idArea: 0, owner_id: player.id };
  const team = records.teams.add({ ...fields, members: [], lines: [] });
  enter(team, player, request);
};

exports.team_edit = (request) => {
  const { form, player, refuse } = request;
  const team = teamOf(request);
  if (team.owner_id !== player.id) refuse();
  checkName(request, team);
  Object.assign(team, read(form), { idArea: Number(form.idArea) });
  chat.tellTeam(team, 'team_edit', {});
};

exports.team_get_info = (request) => show(teamOf(request), request);

exports.team_me = (request) => show(request.records.teams.get(request.player.team), request);

exports.team_join = (request) => {
  const { player, now, refuse } = request;
  const team = teamOf(request);
  if (player.team || team.members.length >= teams.kMostMembers) refuse();
  if (teams.levelOf(player) < team.require_star) refuse();
  if (team.type === 0) return enter(team, player, request);
  const isKnown = team.lines.some((line) => line.request_type === kinds.applicant && line.user_id === player.id);
  if (!isKnown) notify(team, player, now, kinds.applicant, ''); // and he stays outside until the leader agrees
};

// One leaves, or the leader removes somebody: then the form names the latter.
exports.team_leave = (request) => {
  const { named: player, device, records, now, refuse } = request;
  const team = teamOf(request);
  const isLeader = team.owner_id === player.id;
  if (!teams.playsOn(player, device) && !teams.playsOn(records.players.get(team.owner_id), device)) refuse();
  if (player.team !== team.id || (isLeader && team.members.length > 1)) refuse();
  if (leave(team, player, request))
    notify(team, player, now, kinds.left, `${teams.profile(player).fullname} has left the team`);
  chat.tellPlayer(player.id, 'team_edit');
};

exports.team_change_leader = (request) => {
  const { form, device, records, refuse } = request;
  const team = teamOf(request);
  const [before, now] = [Number(form.old_owner_id), Number(form.new_owner_id)];
  if (team.owner_id !== before || !team.members.includes(now)) refuse();
  if (!teams.playsOn(records.players.get(before), device)) refuse();
  team.owner_id = now;
  chat.tellTeam(team, 'team_edit', {});
};

const answerApplicant = (request) => {
  const { form, player, records, refuse } = request;
  const team = teamOf(request);
  const applicant = records.players.get(form.user_id_request);
  if (team.owner_id !== player.id || !applicant || !removeApplicant(team, applicant.id)) refuse();
  return { team, applicant };
};

exports.team_request_accept = (request) => {
  if (teamOf(request).members.length >= teams.kMostMembers) request.refuse(); // until there is room he waits
  const { team, applicant } = answerApplicant(request);
  enter(team, applicant, request);
  chat.tellPlayer(applicant.id, 'team_accept_request_join');
};

exports.team_request_reject = (request) => {
  const { applicant } = answerApplicant(request);
  chat.tellPlayer(applicant.id, 'team_reject_request_join');
};
