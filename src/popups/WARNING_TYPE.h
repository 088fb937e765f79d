/*
 * Numbers the kinds of warning and makes their names known through ENUM_NAMES.
 */
#pragma once

#include "core/Fields.h"

// What a warning is about.
enum class WARNING_TYPE
{
    // A value of 0 matches no entry. The others count on from here, so one inserted in the middle
    // shifts all that follow: NO_MAIL is 6 now and would become 7.
    NO_INTERNET_PURCHASE = 1,
    NO_INTERNET,
    UNLOCK_AT,   // with the level
    NAME_LENGHT, // with the length
    PURCHASE_CANCELED,
    NO_MAIL,
    SERVER_ERROR,
    CANT_CLAIM_GIFT_EVENT,
    SERVER_ERROR_EVENTRACING,
    WARNING_DECOR, // leads to the achievement book
    WARNING_LOGOUTFB,
    WARNING_SOCKET,
    Chat_Msg_Input,
    Chat_Msg_Long,
    Member_Notice,
    TeamName_Notice1,
    TeamName_Notice2,
    Name_Notice,
    Try_Again1,
    SERVER_ERROR_EmergencyRush,
    CANT_CLAIM_GIFT_EmergencyRush
};
// Repeats every entry of the enum, so a new one belongs here too.
ENUM_NAMES(WARNING_TYPE, NO_INTERNET_PURCHASE, NO_INTERNET, UNLOCK_AT, NAME_LENGHT, PURCHASE_CANCELED, NO_MAIL,
           SERVER_ERROR, CANT_CLAIM_GIFT_EVENT, SERVER_ERROR_EVENTRACING, WARNING_DECOR, WARNING_LOGOUTFB,
           WARNING_SOCKET, Chat_Msg_Input, Chat_Msg_Long, Member_Notice, TeamName_Notice1, TeamName_Notice2,
           Name_Notice, Try_Again1, SERVER_ERROR_EmergencyRush, CANT_CLAIM_GIFT_EmergencyRush)
