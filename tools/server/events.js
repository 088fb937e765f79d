'use strict';
// The live events: when there is one, who takes part, and the players of code who keep their boards alive.
const { kDay, toText } = require('./times');

const kHour = kDay / 24;
const kFirstMonday = Date.UTC(2024, 0, 1);
const kRivals = ['Mai', 'Ben', 'Rosa', 'Oma Erna', 'Dr. Lan', 'Nils', 'Aiko', 'Tomasz', 'Zoe', 'Kofi',
  'Lena', 'Matteo', 'Priya', 'Sven', 'Yara', 'Hugo', 'Ines', 'Omar', 'Paula', 'Kim'];

// Each week has one of a kind. `hours` is when it shows, begins, ends and is gone, counted from Monday.
const ofWeek = (hours, now) => {
  const week = Math.floor((now - kFirstMonday) / (7 * kDay));
  const [showFrom, from, to, showTo] = hours.map((hour) => kFirstMonday + week * 7 * kDay + hour * kHour);
  return { week, showFrom, from, to, showTo };
};

// A record stands for an event that somebody takes part in or a test has set; `scores` are by player.
class Events {
  constructor(kind, hours, makeType) {
    Object.assign(this, { kind, hours, makeType });
  }

  shelf(records) {
    return records[this.kind];
  }

  // The one of now, and if there is none the next one that shows itself.
  current({ records, now }) {
    const set = this.shelf(records).find((event) => event.set && now < event.showTo);
    const { week, ...times } = ofWeek(this.hours, now);
    const event = set || { id: week + 1, type: this.makeType(week), ...times };
    return now >= event.showFrom && now < event.showTo ? event : undefined;
  }

  // Its record, made when the first player comes.
  open(request) {
    const { records, form, refuse } = request;
    const id = Number(form.event_id);
    const known = this.shelf(records).get(id);
    if (known) return known;
    const event = this.current(request);
    if (!event || event.id !== id) refuse();
    return this.shelf(records).put(id, { ...event, scores: {} });
  }

  // For tests: the hours from now at which it shows, begins, ends and is gone.
  set({ records, form, now }) {
    const [showFrom, from, to, showTo] = form.hours.split(' ').map((hour) => now + Number(hour) * kHour);
    const event = { set: true, type: Number(form.type), showFrom, from, to, showTo, scores: {} };
    this.shelf(records).put(Number(form.id), event);
  }

  join(request) {
    const event = this.open(request);
    if (request.now >= event.to) request.refuse();
    event.scores[request.player.id] ??= { score: 0, best: 0 };
  }

  // What the server hasn't confirmed yet comes again, with what was won since: after a lost answer, and also from the
  // player's other devices, which have it from his save. So `confirmed`, the score that it was added to, counts.
  add(request) {
    const { form, player, now, refuse } = request;
    const { event_id, score, best = 0 } = JSON.parse(form.list_score);
    const event = this.shelf(request.records).get(event_id) || refuse();
    const own = event.scores[player.id] || refuse();
    if (now < event.from || now >= event.to || !(score >= 0)) refuse();
    own.score = Math.max(own.score, Number(form.confirmed ?? own.score) + score);
    own.best = Math.max(own.best, best);
  }

  // Best first. `most` is what the best player of code reaches in the end.
  board(request, most, value = 'score') {
    const event = this.open(request);
    const part = Math.min(1, Math.max(0, (request.now - event.from) / (event.to - event.from)));
    const rivals = kRivals.map((fullname, i) => ({
      user_id: i + 1,
      fullname,
      avatar_id: 1 + (i % 12),
      avatar_frame: 1 + (i % 7),
      avatar_url: '',
      score: Math.floor((part * most * (kRivals.length - i)) / kRivals.length),
    }));
    const members = Object.entries(event.scores).map(([id, own]) => {
      const { fullname = '', avatar_id = 1, avatar_frame = 1, avatar_url = '' } = request.records.players.get(id) || {};
      return { user_id: Number(id), fullname, avatar_id, avatar_frame, avatar_url, score: own[value] };
    });
    return [...members, ...rivals].sort((a, b) => b.score - a.score).map((row, i) => ({ ...row, rank: i + 1 }));
  }
}

const describe = (event) => ({
  id: event.id,
  id_event: event.type,
  status: 1,
  time_show_from: toText(event.showFrom),
  time_from: toText(event.from),
  time_to: toText(event.to),
  time_show_to: toText(event.showTo),
  max_user: 50,
});

module.exports = { Events, describe };
