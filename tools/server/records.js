'use strict';
// Plain JSON files, one a record, read afresh for each request: they may be edited by hand while the server runs.
const fs = require('fs');
const path = require('path');

// The records of one kind, such as players: `players.get(48213)`, `players.find((player) => player.name === 'Ann')`.
// Whatever a request changes in them is on the disk before its answer goes out.
class Shelf {
  constructor(folder) {
    this.folder = folder;
    this.open = new Map();
    fs.mkdirSync(folder, { recursive: true });
  }

  get(id) {
    id = Number(id);
    if (!Number.isSafeInteger(id) || id < 1) return undefined;
    if (!this.open.has(id)) {
      const file = this.fileOf(id);
      const text = fs.existsSync(file) ? fs.readFileSync(file, 'utf8') : undefined;
      this.open.set(id, { text, record: text && JSON.parse(text) });
    }
    return this.open.get(id).record;
  }

  all() {
    const ids = fs.readdirSync(this.folder).filter((name) => /^\d+\.json$/.test(name)).map((name) => parseInt(name, 10));
    return [...new Set([...ids, ...this.open.keys()])].map((id) => this.get(id)).filter(Boolean);
  }

  find(test) {
    return this.all().find(test);
  }

  add(fields) {
    let id;
    do id = 10000 + Math.floor(Math.random() * 90000000);
    while (this.get(id));
    const record = { id, ...fields };
    this.open.set(id, { record });
    return record;
  }

  // Under an id of its own, in place of what was there.
  put(id, fields) {
    const record = { id, ...fields };
    this.open.set(id, { text: this.open.get(id)?.text, record });
    return record;
  }

  remove(id) {
    if (this.get(id)) this.open.get(Number(id)).record = undefined;
  }

  save() {
    for (const [id, { text, record }] of this.open) {
      const now = record && JSON.stringify(record, null, 1);
      if (now && now !== text) {
        fs.writeFileSync(this.fileOf(id) + '.part', now);
        fs.renameSync(this.fileOf(id) + '.part', this.fileOf(id));
      } else if (!now && text) fs.unlinkSync(this.fileOf(id));
    }
  }

  fileOf(id) {
    return path.join(this.folder, `${id}.json`);
  }
}

// All shelves of a data folder, each made when it is first asked for: `records.players`, `records.teams`.
exports.openRecords = (folder) => {
  const shelves = new Map();
  const save = () => shelves.forEach((shelf) => shelf.save());
  return new Proxy({ save }, {
    get(own, kind) {
      if (kind in own) return own[kind];
      if (!shelves.has(kind)) shelves.set(kind, new Shelf(path.join(folder, kind)));
      return shelves.get(kind);
    },
  });
};
