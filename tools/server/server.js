'use strict';
// The game server for developers and tests, which listens on this machine only.
const fs = require('fs');
const http = require('http');
const path = require('path');
const chat = require('./chat');
const faults = require('./faults');
const times = require('./times');
const { openRecords } = require('./records');
const { playsOn } = require('./teams');

const kLargestForm = 5e6;

// Thrown by a protocol that won't do what it is asked; the game gets the data with a status other than "0".
class Refusal extends Error {
  constructor(data, status) {
    super('refused');
    Object.assign(this, { data, status });
  }
}

// Every file in protocols/ exports its protocols by name.
const protocols = {};
for (const file of fs.readdirSync(path.join(__dirname, 'protocols')))
  Object.assign(protocols, require(path.join(__dirname, 'protocols', file)));

// What a protocol gets to work with.
const makeRequest = (form, device, records, now) => ({
  form,
  device, // the one that asks; only it and the server know its id
  records, // records.players, and a shelf for whatever else there is
  now, // in milliseconds
  refuse: (data = {}, status = '1') => {
    throw new Refusal(data, status);
  },
  // The form may name anybody: `player` is the one who asks, `named` may be somebody else.
  get named() {
    return records.players.get(form.user_id) || this.refuse({ need_relogin: 1 });
  },
  get player() {
    return playsOn(this.named, device) ? this.named : this.refuse({ need_relogin: 1 });
  },
});

const answer = (name, form, device, folder, now) => {
  const records = openRecords(folder);
  const protocol = Object.hasOwn(protocols, name) ? protocols[name] : undefined;
  if (!protocol) return { status: '1', msg: 'this server does not know that protocol' };
  try {
    const request = makeRequest(form, device, records, now);
    const data = protocol(request) || {};
    records.save();
    return request.isBare ? data : { status: '0', msg: '', data };
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    return { status: error.status, msg: '', data: error.data };
  }
};

// For tests: by then the chat has heard and answered whatever was sent to it before.
const afterTurns = (count, done) => (count > 0 ? setImmediate(afterTurns, count - 1, done) : done());

const serve = (request, response, body, folder) => {
  const now = times.follow(request.headers.clock);
  const form = Object.fromEntries(new URLSearchParams(body));
  if (request.url === '/fault') return response.end(faults.ask(form));
  if (request.url === '/quiet') return afterTurns(5, () => response.end());
  const [, name] = /^\/apix\/(\w*)$/.exec(request.url) || [];
  if (name === undefined) return response.writeHead(404).end();
  const fault = faults.take(name);
  if (Number(fault)) return response.writeHead(Number(fault)).end('a fault that was asked for');
  const [, device = ''] = /^Bearer (.+)$/.exec(request.headers.authorization) || [];
  const text = JSON.stringify(answer(name, form, device, folder, now));
  return fault ? faults.spoil(fault, response, text) : response.end(text);
};

exports.create = (folder) => {
  const server = http.createServer((request, response) => {
    // No web page has any business here, and a browser names the page that asks.
    if (request.method !== 'POST' || request.headers.origin) return response.writeHead(403).end();
    response.setHeader('Connection', 'close'); // a request lost on an old connection would be sent again unasked
    const parts = [];
    let size = 0;
    request.on('data', (part) => {
      size += part.length;
      if (size > kLargestForm) request.destroy();
      else parts.push(part);
    });
    request.on('end', () => {
      try {
        serve(request, response, Buffer.concat(parts).toString(), folder);
      } catch (error) {
        console.error(request.url, error);
        response.writeHead(500).end();
      }
    });
  });
  chat.attach(server, folder);
  return server;
};
