'use strict';
// Who comes into a team and who leaves it. The others hear of it in the chat.
const chat = require('./chat');
const teams = require('./teams');

exports.notify = (team, player, now, request_type, msg) =>
  chat.tellTeam(team, 'team_chat_send_message', teams.addLine(team, player, now, { request_type, msg }));

// Takes lines out of a chat, also before the eyes of those who read it; false when there are none.
exports.removeLines = (team, test) => {
  const gone = team.lines.filter(test);
  team.lines = team.lines.filter((line) => !gone.includes(line));
  if (gone.length > 0) chat.tellTeam(team, 'team_has_request_remove', gone.map((line) => line.request_id));
  return gone.length > 0;
};

exports.removeApplicant = (team, id) =>
  exports.removeLines(team, (line) => line.request_type === teams.kinds.applicant && line.user_id === id);

exports.enter = (team, player, { records, now }) => {
  records.teams.all().forEach((other) => exports.removeApplicant(other, player.id));
  team.members.push(player.id);
  player.team = team.id;
  exports.notify(team, player, now, teams.kinds.joined, `${teams.profile(player).fullname} has joined the team`);
};

// False when he was the last, and the team is gone, too. Without its leader it goes to whoever has been there longest.
exports.leave = (team, player, { records }) => {
  team.members = team.members.filter((id) => id !== player.id);
  player.team = 0;
  chat.sendAway(team, player.id);
  if (team.owner_id === player.id) team.owner_id = team.members[0];
  if (team.members.length === 0) records.teams.remove(team.id);
  return team.members.length > 0;
};
