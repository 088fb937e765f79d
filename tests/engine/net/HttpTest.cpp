/*
 * Sends real requests to a LocalServer, started anew for each HttpTest, and checks what comes back
 * in memory, in a file or through a callback. Nothing arrives by itself: Http::Update has to be
 * called, which Frames does until a condition holds. Ask wraps this for a single request and
 * returns its answer. The last two tests need no server, as one sets its own answers and the other
 * reads a shipped file.
 */
#include "net/Http.h"

#include "../TemporaryFolder.h"
#include "LocalServer.h"
#include "storage/Files.h"

#include <chrono>
#include <gmock/gmock.h>
#include <thread>

namespace
{
// Lets a test end an entity while the object itself still exists.
struct RequestOwner : Entity
{
    void Vanish() { Perish(); }
};

// Frames that last until an answer has come.
class HttpTest : public testing::Test
{
protected:
    static void Frames(const std::function<bool()>& until)
    {
        // Gives up after 5000 rounds of at least a millisecond each. The condition is asked once
        // more at the end, so it must bear being called again.
        for (int frame = 0; frame < 5000 && !until(); ++frame)
        {
            Http::Update();
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        EXPECT_TRUE(until());
    }

    HttpAnswer Ask(HttpRequest request)
    {
        if (request.url.find("://") >= request.url.find('/')) // "http://…" has its first slash within
            request.url = server.address + request.url;
        const HttpCall call = Http::Send(request);
        EXPECT_FALSE(call.IsDone());
        Frames([&] { return call.IsDone(); });
        return call.Answer();
    }

    const TemporaryFolder folder;
    const LocalServer server;
    const std::string& address = server.address;
};
}

TEST_F(HttpTest, FormsAndHeadersArriveAsTheyWere)
{
    EXPECT_EQ(Ask({.url = "echo", .headers = {{"X-Test", "a b"}}}).text, "a b");
    const auto answer = Ask({.url = "echo", .form = {{"name", "Ann & Bé"}, {"save", "{\"a\":1}"}}});
    // A space becomes %20, the & within a value %26 so that it doesn't separate fields, and é its
    // two UTF-8 bytes.
    EXPECT_EQ(answer.text, "application/x-www-form-urlencoded name=Ann%20%26%20B%C3%A9&save=%7B%22a%22%3A1%7D");
    EXPECT_EQ(answer.code, 200);
    EXPECT_TRUE(answer.Succeeded());
}

TEST_F(HttpTest, FailuresCarryTheStatusOrZero)
{
    // A status with its text is passed on even if it is an error. The code is 0 where no whole
    // answer came or the address isn't allowed, while a shipped file outside its folder counts as
    // not found.
    struct
    {
        std::string url;
        int code;
        std::string text;
    } const cases[] = {
        {"status/404", 404, "an explanation"},
        {"status/503", 503, "an explanation"},
        {"slow/1", 0, ""},
        {"cut", 0, ""},
        {"redirect/file:///etc/hostname", 0, ""},
        {"file:///etc/hostname", 0, ""},
        {"http://127.0.0.1:1/", 0, ""},
        {"shipped://../CMakeLists.txt", 404, ""},
    };
    for (const auto& [url, code, text] : cases)
    {
        const auto answer = Ask({.url = url, .timeout = url.starts_with("slow") ? 0.3f : 20});
        EXPECT_FALSE(answer.Succeeded()) << url;
        EXPECT_EQ(answer.code, code) << url;
        EXPECT_EQ(answer.text, text) << url;
    }
    EXPECT_EQ(Ask({.url = "redirect/" + address + "echo"}).text, "none");
}

TEST_F(HttpTest, AFileIsReplacedOnlyByAWholeOne)
{
    const auto file = folder / "packs" / "hos4.zip";
    Files::Write(file, "old");
    for (const std::string url : {"cut", "status/404", "slow/1"})
    {
        EXPECT_FALSE(Ask({.url = url, .timeout = url.starts_with("slow") ? 0.3f : 20, .file = file}).Succeeded());
        EXPECT_EQ(Files::Read(file), "old") << url;
    }
    const auto answer = Ask({.url = "large/100000", .file = file});
    EXPECT_EQ(answer.text, "");
    EXPECT_EQ(std::filesystem::file_size(file), 1'000'000U);
    // One entry means that no partly written file is left beside the finished one.
    EXPECT_EQ(std::distance(std::filesystem::directory_iterator(folder / "packs"), {}), 1);

    // The path leads through an ordinary file, so nothing can be stored there although the server
    // answered well.
    const auto unkept = Ask({.url = "large/100000", .file = file / "in a file"});
    EXPECT_FALSE(unkept.Succeeded());
    EXPECT_EQ(unkept.code, 200) << "the server isn't to blame";
}

TEST_F(HttpTest, ALargerAnswerThanAllowedIsNone)
{
    // The number counts blocks of ten bytes: 100 make exactly the 1000 allowed, 101 make 1010.
    EXPECT_EQ(Ask({.url = "large/100", .most = 1000}).text.size(), 1000U);
    EXPECT_EQ(Ask({.url = "large/101", .most = 1000}).error, "too large");
    // The empty path keeps the answer in memory. Both ways must stop by themselves, although no
    // limit is given.
    for (const auto& file : {std::filesystem::path(), folder / "file"})
        EXPECT_EQ(Ask({.url = "endless", .file = file}).error, "too large");
    EXPECT_TRUE(std::filesystem::is_empty(folder.path));
}

TEST_F(HttpTest, ProgressGrowsWhileAFileArrives)
{
    std::set<float> seen;
    const HttpCall call = Http::Send({.url = address + "slow/0.01", .file = folder / "file"});
    Frames(
        [&]
        {
            seen.insert(call.Progress());
            return call.IsDone();
        });
    EXPECT_GT(seen.size(), 4U);
    // The set is sorted, so its last element is the greatest progress seen.
    EXPECT_EQ(*seen.rbegin(), 1);
}

TEST_F(HttpTest, NothingIsToldOfACancelledRequestOrToADeadOwner)
{
    RequestOwner owner, lasting;
    std::string told;
    const auto tell = [&](const std::string& who) { return [&told, who](const HttpAnswer&) { told += who; }; };
    HttpCall cancelled = Http::Send({.url = address + "slow/0.01", .file = folder / "file"}, tell("cancelled"));
    const HttpCall orphan = Http::Send(Ref(&owner), {.url = address + "echo"}, tell("orphan"));
    // Still has to be told, and by taking longer it gives the other two time to speak up wrongly.
    Http::Send(Ref(&lasting), {.url = address + "slow/0.02"}, tell("lasting"));
    Http::Update();
    cancelled.Cancel();
    owner.Vanish();
    Frames([&] { return !told.empty(); });
    EXPECT_EQ(told, "lasting");
    EXPECT_TRUE(orphan.IsDone());
    EXPECT_TRUE(std::filesystem::is_empty(folder.path));
}

TEST(Http, AnswersComeInOrderInALaterFrame)
{
    std::string told;
    Http::AnswerWith([](const HttpRequest& request) { return HttpAnswer{.code = 200, .text = request.url}; });
    const auto tell = [&](const HttpAnswer& answer) { told += answer.text; };
    HttpCall third;
    // Within the first Update, "1" cancels "3", sends "4" and throws. "2" must be told all the
    // same, while "4" waits for the next Update, which gives "12" and then "124".
    Http::Send({.url = "1"},
               [&](const HttpAnswer& answer)
               {
                   tell(answer);
                   third.Cancel();
                   Http::Send({.url = "4"}, tell);
                   throw std::runtime_error("a mistake in the game");
               });
    Http::Send({.url = "2"}, tell);
    third = Http::Send({.url = "3"}, tell);
    EXPECT_EQ(told, "");
    Http::Update();
    EXPECT_EQ(told, "12");
    Http::Update();
    EXPECT_EQ(told, "124");
}

TEST(Http, ShippedFilesAreFetchedLikeOthers)
{
    const TemporaryFolder folder;
    Files::ShippedFolder(folder.path);
    Files::Write(folder / "Data/Audio.json", "{}");
    const HttpCall call = Http::Send({.url = "shipped://Data/Audio.json", .file = folder / "copy"});
    Http::Update();
    EXPECT_EQ(call.Answer().code, 200);
    EXPECT_EQ(Files::Read(folder / "copy"), "{}");
}
