#include "net/Http.h"

#include "core/Clocks.h"
#include "core/Lifecycle.h"
#include "core/World.h"
#include "draw/BuiltFiles.h"
#include "net/HttpTransfer.h"
#include "storage/Files.h"

#include <optional>

namespace
{
constexpr std::string_view kShippedScheme = "shipped://";

struct PendingCall
{
    bool IsCancelled() const
    {
        // An owner that is gone cancels the call; without an owner just Cancel does.
        state->isDone |= owner && !*owner;
        return state->isDone;
    }

    std::shared_ptr<HttpCall::State> state;
    std::optional<Ref<Entity>> owner;
    Http::WhenAnswered answered;
    std::unique_ptr<HttpTransfer> transfer;
    // A transfer leaves this at 0, so its answer is due as soon as it has arrived.
    double due = 0; // on the real clock
};

std::vector<PendingCall> callsUnderWay;
std::vector<PendingCall> answeredCalls; // wait for the next frame
std::function<HttpAnswer(const HttpRequest&)> standInServer;

// What the build made may still be where it made it.
std::filesystem::path FindShipped(const std::string& name)
{
    const auto shipped = Files::Inside(Files::ShippedFolder(), name);
    // For "figures/cat.xml" this is "figures"; a name without a slash is taken whole.
    const auto folder = name.substr(0, name.find('/'));
    return std::filesystem::exists(shipped) ? shipped : Files::Inside(BuiltFolder(folder).parent_path(), name);
}

HttpAnswer ReadShipped(const std::string& name, const std::filesystem::path& target)
{
    try
    {
        const auto file = FindShipped(name);
        if (std::filesystem::is_regular_file(file) && !target.empty())
        {
            Files::Copy(file, target);
            return {.code = 200};
        }
        if (auto text = Files::Read(file))
            return {.code = 200, .text = std::move(*text)};
    }
    catch (const std::invalid_argument&) // a name that leads elsewhere is as good as none
    {
    }
    catch (const std::filesystem::filesystem_error& error)
    {
        return {.error = error.what()};
    }
    return {.code = 404, .error = "no such file: " + name};
}

// What needs no network: shipped files, and everything while a test stands in for it.
std::optional<HttpAnswer> AnswerHere(const HttpRequest& request)
{
    if (request.url.starts_with(kShippedScheme))
        return ReadShipped(request.url.substr(kShippedScheme.size()), request.file);
    if (!standInServer)
        return {};
    HttpAnswer answer = standInServer(request);
    // The text moves into the file and leaves the answer empty, as it is when ReadShipped copies
    // to a target.
    if (answer.Succeeded() && !request.file.empty())
        Files::Write(request.file, std::exchange(answer.text, {}));
    return answer;
}

HttpCall SendCall(std::optional<Ref<Entity>> owner, const HttpRequest& request, Http::WhenAnswered answered)
{
    PendingCall call{std::make_shared<HttpCall::State>(), owner, std::move(answered), nullptr};
    HttpCall handle(call.state);
    if (auto answer = AnswerHere(request))
    {
        call.due = Clocks::Real() + answer->delay;
        call.state->answer = std::move(*answer);
        answeredCalls.push_back(std::move(call));
        return handle;
    }
    call.transfer = std::make_unique<HttpTransfer>(request);
    callsUnderWay.push_back(std::move(call));
    return handle;
}

void TakeArrived()
{
    for (const HttpTransfer* ended : HttpTransfer::MoveAll())
    {
        const auto call = std::find_if(callsUnderWay.begin(), callsUnderWay.end(),
                                       [&](const auto& other) { return other.transfer.get() == ended; });
        // Has to come before the move below, which leaves the call without its state and transfer.
        call->state->answer = call->transfer->TakeAnswer();
        answeredCalls.push_back(std::move(*call));
        callsUnderWay.erase(call);
    }
}

void HandOut(const PendingCall& call)
{
    // Set before the hook runs, so that the hook sees its own handle as done.
    call.state->isDone = true;
    call.state->progress = 1;
    if (!call.answered)
        return;
    const auto answer = [&] { call.answered(call.state->answer); };
    if (call.owner)
        Lifecycle::Guard(**call.owner, answer);
    else
        World::Guard(answer);
}
}

const HttpAnswer& HttpCall::Answer() const
{
    static const HttpAnswer none;
    return state ? state->answer : none;
}

void HttpCall::Cancel()
{
    // Just a mark: Update later drops the call without running its hook.
    if (state)
        state->isDone = true;
}

HttpCall Http::Send(const HttpRequest& request, WhenAnswered answered)
{
    return SendCall({}, request, std::move(answered));
}

HttpCall Http::Send(Ref<Entity> owner, const HttpRequest& request, WhenAnswered answered)
{
    return SendCall(owner, request, std::move(answered));
}

void Http::Update()
{
    std::erase_if(callsUnderWay, [](const auto& call) { return call.IsCancelled(); });
    if (!callsUnderWay.empty())
        TakeArrived();
    for (const auto& call : callsUnderWay)
        call.state->progress = call.transfer->Progress();
    auto calls = std::exchange(answeredCalls, {}); // what these send now is answered in a later frame
    // With delays of 0, 2 and 0, the first and third are handed out in their old order once due,
    // and the second goes back to wait.
    const auto late = std::ranges::stable_partition(calls, [](const auto& call) { return call.due <= Clocks::Real(); });
    std::ranges::move(late, std::back_inserter(answeredCalls));
    calls.erase(late.begin(), late.end());
    for (const auto& call : calls)
        if (!call.IsCancelled())
            HandOut(call);
}

void Http::AnswerWith(std::function<HttpAnswer(const HttpRequest&)> server)
{
    // An empty function sends later calls over the network again.
    standInServer = std::move(server);
}
