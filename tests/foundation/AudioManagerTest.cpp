/*
 * Checks which sounds the audio manager lets be heard, and how loud. The tests call its static
 * methods and then look at the sound sources below its object, where Playing gathers the names of
 * those that run. Each test makes its own manager first, since the calls work on that one.
 */
#include "foundation/AudioManager.h"

#include "foundation/AudioConstant.h"
#include "foundation/GameSetting.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace
{
class AudioTest : public testing::Test
{
protected:
    void SetUp() override { manager = GameObject::Create("AudioManager")->Add<AudioManager>(); }

    // The sounds that are heard now.
    std::vector<std::string> Playing() const
    {
        std::vector<std::string> names;
        for (const auto& source : manager->Object()->GetAllBelow<SoundSource>())
            if (source->Playing())
                names.push_back(source->sound.name);
        return names;
    }

    Ref<AudioManager> manager;
};
}

TEST_F(AudioTest, EverySoundHasItsFile)
{
    EXPECT_EQ(AudioName(AudioType::Sound_Counting), "Sound_Counting");
    // The loop ends at Sound_Steam_Working; a sound added behind it would go unchecked until this
    // bound is moved.
    for (int type = 1; type <= static_cast<int>(AudioType::Sound_Steam_Working); ++type)
        EXPECT_GT(SoundSource::Length(AudioName(AudioType(type))), 0) << AudioName(AudioType(type));
}

TEST_F(AudioTest, MusicAndSoundsHaveTheirOwnVolume)
{
    AudioConstant::SetSoundVolume(0);
    AudioManager::PlaySoundCoin();
    AudioManager::PlayMusicMap();
    // At volume 0 the coin is not started at all, rather than played silently.
    EXPECT_THAT(Playing(), ElementsAre("Music_map"));

    AudioConstant::SetMusicVolume(0);
    AudioConstant::SetSoundVolume(0.5f);
    AudioManager::PlayMusicMap();
    AudioManager::PlaySoundCoin();
    EXPECT_THAT(Playing(), ElementsAre("Sound_coin"));
}

TEST_F(AudioTest, WhileAllPausesOnlyAFewSoundsBegin)
{
    AudioManager::PlayMusicMap();
    // The sound of a lost game pauses the rest and is heard itself; the coin after it does not
    // begin.
    AudioManager::PlaySoundGameLose();
    AudioManager::PlaySoundCoin();
    EXPECT_THAT(Playing(), ElementsAre("Sound_gamelose"));

    // With false the paused map music goes on, and the coin is not made up for. With true the
    // gameplay music takes over alone.
    AudioManager::UnPauseAllMusic(false);
    EXPECT_THAT(Playing(), ElementsAre("Music_map", "Sound_gamelose"));
    AudioManager::UnPauseAllMusic(true);
    EXPECT_THAT(Playing(), ElementsAre("Music_gameplay"));
}

TEST_F(AudioTest, TheClickOfAClosedPopupOutlivesIt)
{
    AudioManager::PlaySoundClickClose();
    AudioManager::PlaySoundBed();
    // Stops the bed but spares the closing click, which has to sound on after its popup is gone.
    AudioManager::StopAllMusic();
    EXPECT_THAT(Playing(), ElementsAre("Sound_click_close"));
}

TEST_F(AudioTest, HospitalSixHasDevicesOfItsOwn)
{
    AudioManager::Machine_TestTube_End();
    EXPECT_THAT(Playing(), ElementsAre("Machine_TestTube_End"));
    AudioManager::StopAllMusic();

    // In an endless run the hospital comes from INTEndLess, and there two sounds replace the one.
    GameSetting::Run = RunKind::EndLess;
    GameSetting::INTEndLess = 6;
    AudioManager::Machine_TestTube_End();
    EXPECT_THAT(Playing(), ElementsAre("Sound_DevicesCounterTest6_3", "Sound_DevicesCounterTest6_4"));
}

TEST_F(AudioTest, ASoundThatServesAsMusicIsAsLoudAsMusic)
{
    AudioConstant::SetSoundVolume(0);
    AudioConstant::SetMusicVolume(0.6f);
    AudioManager::PlayAsMusic(AudioType::Siren_red_lamp);
    const auto siren = manager->Object()->GetAllBelow<SoundSource>().at(0);
    EXPECT_FLOAT_EQ(siren->volume, 0.6f);
    // Resuming must not set the siren back to the sound volume, which is 0 here.
    AudioManager::PauseAllMusic();
    AudioManager::UnPauseAllMusic(false);
    EXPECT_FLOAT_EQ(siren->volume, 0.6f);

    AudioConstant::SetSoundVolume(0.2f);
    // The same source now serves as a plain sound and has to take that volume over.
    AudioManager::Siren_red_lamp();
    EXPECT_FLOAT_EQ(siren->volume, 0.2f);
}
