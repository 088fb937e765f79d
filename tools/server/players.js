'use strict';
// On which device somebody plays, and what becomes of all that is his when he goes.
const chat = require('./chat');
const members = require('./members');
const teams = require('./teams');

// A device plays as one player at a time: after a log-out it has no more to say for the one before.
exports.signIn = (player, device, name, records) => {
  for (const other of records.players.all()) if (other !== player) delete other.names[device];
  player.names[device] = name;
};

const lettersFrom = (id, records) =>
  records.players.all().flatMap(({ mails }) => mails.filter((letter) => letter.from === id));

const leaveTeam = (player, request) => {
  const team = request.records.teams.get(player.team);
  if (team && members.leave(team, player, request)) chat.tellTeam(team, 'team_edit', {});
};

// Nothing of him stays with anybody.
exports.remove = (player, request) => {
  const { records } = request;
  leaveTeam(player, request);
  for (const team of records.teams.all()) {
    members.removeLines(team, (line) => line.user_id === player.id);
    for (const line of team.lines)
      line.accepted_users = JSON.stringify(JSON.parse(line.accepted_users).filter((id) => id !== player.id));
  }
  for (const letter of lettersFrom(player.id, records)) Object.assign(letter, { from: 0, content: '' });
  for (const event of [...records.races.all(), ...records.rushes.all()]) delete event.scores[player.id];
  records.players.remove(player.id);
};

const higher = (one, other = one) => ({
  score: Math.max(one.score, other.score),
  best: Math.max(one.best, other.best),
});

// A guest's game goes on under an account: his team, words, scores and the letters that wait for him go with it.
exports.follow = (player, guest, request) => {
  const { records, now } = request;
  const team = records.teams.get(guest.team);
  if (team && player.team !== team.id) {
    leaveTeam(player, request);
    team.members.splice(team.members.indexOf(guest.id), 0, player.id);
    player.team = team.id;
  }
  if (team?.owner_id === guest.id) team.owner_id = player.id;
  for (const other of records.teams.all()) {
    const asked = [guest, player].filter(({ id }) => members.removeApplicant(other, id));
    if (asked.length > 0 && !player.team) members.notify(other, player, now, teams.kinds.applicant, '');
    for (const line of other.lines) if (line.user_id === guest.id) line.user_id = player.id;
  }
  for (const letter of lettersFrom(guest.id, records)) letter.from = player.id;
  player.mails.unshift(...guest.mails.filter(({ isClaim }) => !isClaim));
  for (const { scores } of [...records.races.all(), ...records.rushes.all()])
    if (scores[guest.id]) scores[player.id] = higher(scores[guest.id], scores[player.id]);
  exports.remove(guest, request);
};
