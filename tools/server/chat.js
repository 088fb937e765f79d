'use strict';
// The teams' chat: Socket.IO events. Each carries one text, the JSON of its fields; answers are called "…_result".
const { Server } = require('socket.io');
const { openRecords } = require('./records');
const teams = require('./teams');
const times = require('./times');

const kHour = 60 * 60 * 1000;
const pauses = { [teams.kinds.heart]: 4 * kHour, [teams.kinds.booster]: times.kDay }; // between two requests
const kLongest = 300; // letters

let io;

const envelope = (data, status = 0) => ({ status, msg: '', data });
const send = (to, event, data, status) => to.emit(`${event}_result`, envelope(data, status));

// For what happens elsewhere: protocols tell those who are there.
exports.tellTeam = (team, event, data) => io && send(io.to(`team${team.id}`), event, data);
exports.tellPlayer = (id, event, data = {}) => io && send(io.to(`player${id}`), event, data);
exports.sendAway = (team, id) => io && io.in(`player${id}`).socketsLeave(`team${team.id}`);

const nextAsk = (player, kind) => (player.asked?.[kind] || 0) + pauses[kind];

const ask = (kind) => ({ socket, team, player, now, event }) => {
  if (nextAsk(player, kind) > now) return send(socket, event, {}, 1);
  player.asked = { ...player.asked, [kind]: now };
  exports.tellTeam(team, 'team_has_request_change', teams.addLine(team, player, now, { request_type: kind }));
  send(socket, event, {});
};

const accept = ({ socket, team, player, form, records, now, event }) => {
  const line = team.lines.find(({ request_id: id }) => id === form.request_id);
  const isAnswered = teams.answerRequest(team, line, player, records, now);
  send(socket, event, line || {}, isAnswered ? 0 : 1);
  if (!isAnswered) return;
  exports.tellTeam(team, 'team_has_request_change', line);
};

// What a member of a team says and asks.
const events = {
  team_join_topic: ({ socket, team, event }) => {
    socket.join(`team${team.id}`);
    send(socket, event, {});
  },
  team_chat_send_message: ({ team, player, form, now, event }) => {
    const msg = typeof form.msg === 'string' ? form.msg.slice(0, kLongest) : '';
    const [sticker_id, sticker_cate] = [form.sticker_id, form.sticker_cate].map((id) => (Number.isInteger(id) ? id : 0));
    exports.tellTeam(team, event, teams.addLine(team, player, now, { msg, sticker_id, sticker_cate }));
  },
  team_send_request_heart: ask(teams.kinds.heart),
  team_send_request_boost: ask(teams.kinds.booster),
  team_accept_request_heart: accept,
  team_accept_request_boost: accept,
  team_get_current_message: ({ socket, team, now, event }) => send(socket, event, teams.linesOf(team, now)),
  team_user_request_time: ({ socket, player, now, event }) => {
    const when = (kind) => times.toText(Math.max(now, nextAsk(player, kind)));
    const { heart, booster } = teams.kinds;
    send(socket, event, { data: { time_server: times.toText(now), boost: when(booster), heart: when(heart) } });
  },
};

const parse = (text) => {
  try {
    return JSON.parse(text) || {};
  } catch {
    return {};
  }
};

// An error stays with the event that it came from: nothing else would keep it from ending the server for everybody.
const hear = (socket, event, answer) =>
  socket.on(event, (text) => {
    try {
      answer(parse(text));
    } catch (error) {
      console.error(event, error);
      send(socket, event, {}, 1);
    }
  });

const listen = (socket, folder) => {
  hear(socket, 'user_connect_socket', (form) => {
    const player = openRecords(folder).players.get(form.user_id);
    const isHis = teams.playsOn(player, form.device_id);
    if (isHis) socket.join(`player${(socket.data.player = player.id)}`);
    send(socket, 'user_connect_socket', {}, isHis ? 0 : 1);
  });
  hear(socket, 'user_disconnect_socket', () => {
    socket.rooms.forEach((room) => room !== socket.id && socket.leave(room));
    socket.data.player = 0;
  });
  hear(socket, 'team_leave_topic', (form) => {
    socket.leave(`team${form.team_id}`);
    send(socket, 'team_leave_topic', {});
  });
  for (const [event, answer] of Object.entries(events))
    hear(socket, event, (form) => {
      const records = openRecords(folder);
      const player = records.players.get(socket.data.player);
      const team = player && records.teams.get(form.team_id);
      if (!team || player.team !== team.id) return send(socket, event, {}, 1);
      answer({ socket, event, form, records, player, team, now: times.now() });
      records.save();
    });
};

exports.attach = (server, folder) => {
  // No web page has any business here, and a browser names the page that asks.
  const allowRequest = ({ headers }, answer) => answer(null, !headers.origin);
  io = new Server(server, { transports: ['websocket'], serveClient: false, allowRequest });
  io.on('connection', (socket) => listen(socket, folder));
};
