'use strict';
const times = require('../times');

// An event that lasts from the first day of the month to its last and needs no pack, unless somebody has set another.
const thisMonth = (number, shelf) => ({ now, records }) => {
  const [year, month] = [new Date(now).getUTCFullYear(), new Date(now).getUTCMonth()];
  return {
    id: year * 100 + month + 1,
    [number]: month + 1,
    status: 1,
    id_bundle: 0,
    link_download: '',
    flag_download: '',
    time_from: times.toText(Date.UTC(year, month)),
    time_to: times.toText(Date.UTC(year, month + 1) - 1000),
    version: '',
    ...records[shelf].get(1),
  };
};

// Whatever the form names is so from now on.
const set = (shelf) => ({ form, records }) => {
  const fields = Object.entries(form).map(([name, text]) => [name, name.startsWith('id') ? Number(text) : text]);
  records[shelf].put(1, Object.fromEntries(fields));
};

exports.event_getall_config_ssp = thisMonth('id_ssp', 'seasons');
exports.event_getall_config_fs = thisMonth('id_fsw', 'festivals');
exports.set_season = set('seasons');
exports.set_festival = set('festivals');
