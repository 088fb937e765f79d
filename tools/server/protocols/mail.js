'use strict';
const { isOver, makeLetter } = require('../letters');

const find = ({ form, player, refuse }) => player.mails.find(({ id }) => id === Number(form.email_id)) || refuse();

// The mailbox doesn't list what team mates send: that lies with the team.
exports.email_user_check_has_mail = ({ player, now }) => {
  const isWaiting = (mail) => !mail.is_read || (mail.gift && !mail.isClaim);
  const waiting = player.mails.filter((mail) => mail.sent_by !== 'Social' && !isOver(mail, now) && isWaiting(mail));
  return { has_email: waiting.length, has_show_button: 1 };
};

exports.email_user_get = ({ player, now }) => player.mails.filter((mail) => !isOver(mail, now));

exports.email_user_read = (request) => {
  find(request).is_read = 1;
};

// Asked again it says the same: the first answer may have been lost.
exports.email_user_claim_gift = (request) => {
  const mail = find(request);
  if (!mail.isClaim && isOver(mail, request.now)) request.refuse();
  mail.isClaim = 1;
};

// For tests: puts a letter into a player's box.
exports.send_letter = ({ form, named, now }) => {
  const letter = makeLetter(JSON.parse(form.letter), now);
  named.mails.unshift(letter);
  return { id: letter.id };
};
