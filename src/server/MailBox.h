#pragma once

#include "server/EmailData.h"

#include <functional>

// The player's letters: fetches them, and gives each present once.
class MailBox
{
public:
    static inline std::vector<EmailData> datas; // as they were fetched last

    static void Fetch(std::function<void(bool isHere)> done);
    static void Read(int mail);

    // Whether there is a present in it that the player can have now.
    static bool CanClaim(const EmailData& mail);
    // It is given in the same step in which its claim is answered, whether or not somebody still looks. Only what puts
    // the player elsewhere waits for the end of his level.
    static void Claim(const EmailData& mail, std::function<void(bool isGiven)> done);

    // Which presents this save holds. It travels with the save, so that each of two saves has every present once.
    static bool IsPaid(int mail);

private:
    static void MarkPaid(int mail);
    static void Give(const EmailData& mail);
};
