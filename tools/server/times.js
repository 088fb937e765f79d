'use strict';
// Times as they travel: "2026/12/25 18:00:00", in UTC.
exports.toText = (time) => new Date(time).toISOString().slice(0, 19).replace(/-/g, '/').replace('T', ' ');
exports.fromText = (text) => Date.parse(`${text.replace(/\//g, '-').replace(' ', 'T')}Z`);
exports.kDay = 24 * 60 * 60 * 1000;
