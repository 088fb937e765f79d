#pragma once

#include <string>

// Asks the player for his consent where a form has to be shown. No outside service with such forms is behind it: the
// answer is the one set here.
class GDPRController
{
public:
    enum class ConsentStatus
    {
        NotRequired,
        Required, // and the form was closed without it
        Obtained
    };
    static inline ConsentStatus answer = ConsentStatus::NotRequired;

    static void SetGDPR(const std::string& config); // the downloaded switch, a JSON object of texts
    static void CheckShowGDPR();

private:
    static void MajConsentStatus(ConsentStatus status);
};
