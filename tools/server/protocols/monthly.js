'use strict';
const times = require('../times');

// An event that lasts from the first day of the month to its last and needs no pack.
const thisMonth = (number) => ({ now }) => {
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
  };
};

exports.event_getall_config_ssp = thisMonth('id_ssp');
exports.event_getall_config_fs = thisMonth('id_fsw');
