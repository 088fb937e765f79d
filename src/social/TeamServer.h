#pragma once

#include "server/APIServerManager.h"

enum class WARNING_TYPE;

// How the team screens ask the game server: the screen is covered until the answer is here, and whatever goes wrong is
// said. Bind what needs the screen, which may be gone by then.
//
//     TeamServer::Ask<APITeamListResult>("APITeamSearch", APITeamSearch(name), Bound(this, show));
class TeamServer
{
public:
    template <class Result = APIResultBase>
    using WhenAnswered = std::function<void(const Result& result)>;

    // `name` is for the reports. Without `refused` a refusal is told in general words.
    template <class Result = APIResultBase>
    static void Ask(const char* name, const APIBase& request, std::type_identity_t<WhenAnswered<Result>> accepted,
                    std::type_identity_t<WhenAnswered<Result>> refused = {})
    {
        if (!Begin(name))
            return;
        const auto answered = [name, accepted = std::move(accepted), refused = std::move(refused)](const Result& result)
        {
            End(name);
            if (result.IsSucessRequest())
                accepted(result);
            else if (refused)
                refused(result);
            else
                SayRefusal();
        };
        APIServerManager::SendPostAPI<Result>(request, answered, [name](int, const std::string&) { Fail(name); });
    }

    // The cover, for a request that goes another way.
    static void Cover();
    static void Uncover();

    // What an answer has to say; nothing once the player has gone on to a level.
    static void Say(WARNING_TYPE problem);

private:
    static bool Begin(const char* name); // false when there is no internet, which it says
    static void End(const char* name);
    static void Fail(const char* name);
    static void SayRefusal();

    static inline int underWay = 0;
};
