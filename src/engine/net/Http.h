#pragma once

#include "core/Ref.h"

#include <filesystem>
#include <functional>
#include <memory>
#include <string>
#include <utility>
#include <vector>

struct HttpRequest
{
    std::string url; // http, https, or shipped://name for a file that comes with the game
    std::vector<std::pair<std::string, std::string>> form = {}; // any field makes it a form post
    bool post = false;                                          // so does this, without one
    std::vector<std::pair<std::string, std::string>> headers = {};
    float timeout = 30;              // seconds until the answer must be complete
    std::int64_t most = 20'000'000;  // bytes that it may have, unpacked
    std::filesystem::path file = {}; // takes the place of this file, once it has all arrived
};

struct HttpAnswer
{
    bool Succeeded() const { return error.empty(); }

    int code = 0;           // the server's status; 0 when no whole answer came
    std::string text = {};  // of the page, also of one that explains an error; empty for files
    std::string error = {}; // what went wrong
    double delay = 0;       // seconds until it comes, for a stand-in server
};

// A request under way. One that was never sent counts as done.
class HttpCall
{
public:
    struct State
    {
        bool isDone = false; // answered or cancelled
        float progress = 0;
        HttpAnswer answer;
    };

    HttpCall() = default;
    explicit HttpCall(std::shared_ptr<State> state) : state(std::move(state)) {}

    bool IsDone() const { return !state || state->isDone; }
    float Progress() const { return state ? state->progress : 0; } // 0 to 1, of what comes back
    const HttpAnswer& Answer() const;                              // for those who wait until it is done
    void Cancel();                                                 // ends it without an answer

private:
    std::shared_ptr<State> state;
};

// Sends requests beside the game and hands out their answers once a frame, in the order in which they came.
namespace Http
{
using WhenAnswered = std::function<void(const HttpAnswer&)>;

// The answer never comes within this call. With an owner it is dropped, and the request ended, once the owner is gone.
HttpCall Send(const HttpRequest& request, WhenAnswered answered = {});
HttpCall Send(Ref<Entity> owner, const HttpRequest& request, WhenAnswered answered = {});

// The frame loop calls it once a frame.
void Update();

// From now on this function stands for the whole network; an empty one ends it.
void AnswerWith(std::function<HttpAnswer(const HttpRequest&)> server);
}
