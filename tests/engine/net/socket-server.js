'use strict';
// A real Socket.IO server on the loopback; prints its port. It answers "say" with "said", and an event called after the
// kind of fault with that fault.
const http = require('http');
const { Server } = require('../../../tools/server/node_modules/socket.io');

const server = http.createServer();
const io = new Server(server, { pingInterval: 40, pingTimeout: 1500 });
let visits = 0;
io.on('connection', (socket) => {
  socket.emit('welcome', ++visits);
  socket.on('say', (...values) => socket.emit('said', ...values));
  socket.on('pings', (milliseconds) => (io.engine.opts.pingInterval = milliseconds)); // of later connections
  socket.on('drop', () => socket.conn.close());
  socket.on('dismiss', () => socket.disconnect());
  socket.on('freeze', (milliseconds) => {
    for (const end = Date.now() + milliseconds; Date.now() < end; );
  });
});
server.listen(Number(process.argv[2]), '127.0.0.1', () => console.log(server.address().port));
