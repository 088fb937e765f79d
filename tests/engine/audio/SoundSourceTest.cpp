#include "audio/SoundSource.h"

#include "audio/Audio.h"
#include "audio/SoundStream.h"
#include "core/Clocks.h"
#include "core/Log.h"
#include "core/World.h"

namespace
{
class Sounds : public testing::Test
{
protected:
    void SetUp() override
    {
        Clocks::SetByHand(0);
        source = GameObject::Create("source")->Add<SoundSource>();
        source->sound = "Sound_coin";
    }
    void TearDown() override { World::Clear(); }

    static void Wait(float seconds)
    {
        for (float left = seconds; left > 0; left -= 0.05f)
        {
            Clocks::Step(0.05);
            World::Frame();
        }
    }
    void SwitchOn()
    {
        source->Object()->Active(false);
        source->Object()->Active(true);
    }

    Ref<SoundSource> source;
};

int Loudest(SoundStream& stream, float seconds)
{
    std::vector<std::int16_t> samples(2 * static_cast<std::size_t>(seconds * SoundStream::kRate));
    stream.Read(samples);
    return *std::ranges::max_element(samples);
}
}

TEST_F(Sounds, SwitchedOnItPlaysFromTheStartUntilItsEnd)
{
    const float length = SoundSource::Length("Sound_coin");
    ASSERT_GT(length, 0.2f);
    SwitchOn();
    Wait(length - 0.1f);
    EXPECT_TRUE(source->Playing());
    SwitchOn();
    Wait(length - 0.1f);
    EXPECT_TRUE(source->Playing());
    Wait(0.2f);
    EXPECT_FALSE(source->Playing());
    SwitchOn();
    source->Object()->Active(false);
    EXPECT_FALSE(source->Playing());
}

TEST_F(Sounds, ResumingLeavesAStoppedOneStopped)
{
    source->loop = true;
    SwitchOn();
    source->Pause();
    EXPECT_FALSE(source->Playing());
    source->Resume();
    Wait(5);
    EXPECT_TRUE(source->Playing());
    source->Stop();
    source->Pause();
    source->Resume();
    EXPECT_FALSE(source->Playing());
}

TEST_F(Sounds, AMissingOneIsSilentAndLoggedOnce)
{
    int logged = 0;
    Log::Listen([&](LogLevel, const std::string&) { ++logged; });
    source->sound = "../figures/people";
    SwitchOn();
    SwitchOn();
    EXPECT_FALSE(source->Playing());
    EXPECT_EQ(SoundSource::Length("../figures/people"), 0);
    EXPECT_EQ(logged, 1);
    Log::Listen(nullptr);
}

TEST_F(Sounds, AStreamIsSilentAfterItsEndUnlessItLoops)
{
    const auto sound = Sound::Find("Sound_coin");
    SoundStream once(sound, false), loop(sound, true);
    for (SoundStream* stream : {&once, &loop})
        EXPECT_GT(Loudest(*stream, sound->Length()), 1000);
    EXPECT_EQ(Loudest(once, 0.5f), 0);
    EXPECT_GT(Loudest(loop, sound->Length()), 1000);
}

TEST_F(Sounds, AStreamFadesInsteadOfBreakingOff)
{
    SoundStream stream(Sound::Find("Music_map"), true);
    std::vector<std::int16_t> before(2 * SoundStream::kRate), heard, next(2048);
    const auto largestStep = [](const std::vector<std::int16_t>& samples)
    {
        int step = 0;
        for (std::size_t i = 2; i < samples.size(); i += 2)
            step = std::max(step, std::abs(samples[i] - samples[i - 2]));
        return step;
    };
    const auto readNext = [&]
    {
        stream.Read(next);
        heard.insert(heard.end(), next.begin(), next.end());
    };
    stream.Read(before);
    heard.assign(before.end() - 2, before.end());
    stream.Pause(true);
    readNext();
    EXPECT_EQ(next.back(), 0);
    readNext();
    EXPECT_EQ(*std::ranges::max_element(next), 0);
    stream.Pause(false);
    readNext();
    EXPECT_GT(*std::ranges::max_element(next), 100);
    EXPECT_FALSE(stream.Ended());
    stream.End();
    readNext();
    EXPECT_EQ(next.back(), 0);
    EXPECT_TRUE(stream.Ended());
    EXPECT_LE(largestStep(heard), largestStep(before));
    EXPECT_EQ(Loudest(stream, 0.1f), 0);
}

TEST_F(Sounds, ManyPlayAtOnce)
{
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    Audio::Open();
    ASSERT_TRUE(Audio::IsOpen());
    std::vector<Ref<SoundSource>> all;
    for (int i = 0; i < 40; ++i)
    {
        all.push_back(GameObject::Create("more")->Add<SoundSource>());
        all.back()->sound = i % 2 ? "Music_map" : "Sound_coin";
        all.back()->loop = true;
        all.back()->Play();
    }
    Wait(1);
    for (const auto& one : all)
    {
        EXPECT_TRUE(one->Playing());
        one->Object()->Destroy();
    }
    Wait(0.1f);
    Audio::Close();
}
