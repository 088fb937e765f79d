'use strict';
// Faults that a test asks for: the next requests of one protocol go wrong in the way that it names.
//   503    answered with this status, nothing done
//   empty  done, but the answer has no body
//   half   done, but the answer breaks off
//   lost   done, but no answer comes
//   slow   done, but the answer takes ten seconds
const faults = [];

exports.ask = ({ protocol, kind, times = '1' }) => {
  for (let i = 0; i < Number(times); ++i) faults.push({ protocol, kind });
};

// The fault that this request is to meet; each is used up.
exports.take = (protocol) => {
  const index = faults.findIndex((fault) => fault.protocol === protocol || fault.protocol === 'all');
  return index < 0 ? undefined : faults.splice(index, 1)[0].kind;
};

exports.spoil = (kind, response, body) => {
  if (kind === 'empty') response.end();
  else if (kind === 'lost') response.destroy();
  else if (kind === 'slow') setTimeout(() => response.end(body), 10000);
  else {
    response.writeHead(200, { 'Content-Length': Buffer.byteLength(body) });
    response.write(body.slice(0, body.length / 2), () => response.destroy());
  }
};
