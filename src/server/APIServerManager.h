#pragma once

#include "foundation/SingletonPersistent.h"
#include "server/APIBase.h"
#include "server/APIResultBase.h"

#include <functional>

enum class SERVER_TYPE
{
    Dev,
    Live
};
ENUM_NAMES(SERVER_TYPE, Dev, Live)

// The way to the game server, and whether there is one. Login, upload and the choice between two saves stand on the
// same object.
class APIServerManager final : public SingletonPersistent<APIServerManager>
{
public:
    static inline std::string SERVER_API_BASE_URL; // the name of what is asked is put behind it

    bool ENABLE = false; // off: every request fails, and what needs a server isn't shown
    SERVER_TYPE type_server = SERVER_TYPE::Live;
    std::string devServer, liveServer; // "https://…/apix/"

    void OnCreate() override;

    static bool IsOn() { return Instance && Instance->ENABLE; }
    static void Begin(); // logs in, once the player has agreed to play with a server

    template <class Result>
    using WhenDone = std::function<void(const Result& result)>;
    using WhenFailed = std::function<void(int code, const std::string& error)>; // code 0: no answer came

    // The answer comes in a later frame, whatever it says; a refusal is one, too. Requests outlive the screen that
    // sent them: bind what needs it.
    template <class Result = APIResultBase>
    static void SendPostAPI(const APIBase& apiBase, std::type_identity_t<WhenDone<Result>> onSuccess = {},
                            WhenFailed onFailed = {})
    {
        const auto answered = [onSuccess = std::move(onSuccess)](std::string_view answer)
        {
            Result result;
            result.Parse(answer);
            if (onSuccess)
                onSuccess(result);
        };
        Post(apiBase, answered, std::move(onFailed));
    }

    // Levels won without an account since one was last offered.
    static int CountLevelShowFaceBook();
    static void CountLevelShowFaceBook(int count);

    static void DoDeleteData(); // here, once the server has deleted the account; it hears nothing of a new player yet
    static void LogOutFB();     // the same and a new game, once the whole save is with the server
    static void NewGame();      // begins on the first map, and a new player logs in

private:
    static void Post(const APIBase& request, std::function<void(std::string_view answer)> onSuccess,
                     WhenFailed onFailed);
    static void ForgetPlayer();
};
FIELDS(APIServerManager, ENABLE, type_server, devServer, liveServer)
