/*
 * Counts how often a profile picture reaches the caller of Ask, and how often the web is asked for
 * it. The test answers the requests itself, so it can tell a picture that was kept from one
 * fetched again.
 */
#include "server/SocialResouces.h"
#include "RunningServer.h"
#include "services/FacebookManager.h"
#include "storage/Crypto.h"

namespace
{
constexpr const char* kPng = // 2 by 2
    "iVBORw0KGgoAAAANSUhEUgAAAAIAAAACCAIAAAD91JpzAAAAEElEQVR42mP43+AARAwQCgAz7gb9"
    "fkk9swAAAABJRU5ErkJggg==";

struct ProfilePictures : RunningGame
{
    // How often it was shown, after the network had its say.
    int Ask(const std::string& url)
    {
        int shown = 0;
        // The callback writes to a local of Ask, so it has to come within the second played below.
        SocialResouces::Instance->LoadFaceBookOrGoogleAvatar(url, [&](const SpriteName&) { ++shown; });
        Play(1);
        return shown;
    }
};
}

TEST_F(ProfilePictures, AreFetchedOnceAndOnlyIfTheyArePictures)
{
    const std::string picture = Crypto::FromBase64(kPng).value();
    FacebookManager::photos = "http://a/";
    int asked = 0;
    Http::AnswerWith(
        [&](const HttpRequest& request)
        {
            ++asked;
            return HttpAnswer{.code = 200, .text = request.url.ends_with("bad") ? "<html>" : picture};
        });
    EXPECT_EQ(Ask("http://a/face"), 1);
    EXPECT_EQ(Ask("http://a/face"), 1);
    SocialResouces::Instance->ClearAvatarCache();
    EXPECT_EQ(Ask("http://a/face"), 1);
    EXPECT_EQ(asked, 1);

    // A failure is not kept: both calls ask again, which takes asked from 1 to 3.
    EXPECT_EQ(Ask("http://a/bad"), 0);
    EXPECT_EQ(Ask("http://a/bad"), 0);
    EXPECT_EQ(asked, 3);
    EXPECT_EQ(Ask("shipped://Data/Audio.json"), 0);
    EXPECT_EQ(Ask(""), 0);
    EXPECT_EQ(Ask("http://192.168.0.1/face"), 0); // whoever names it would have others ask it
    EXPECT_EQ(asked, 3);
}
