#pragma once

#include "foundation/PlayerChecks.h"
#include "foundation/RewardGrants.h"
#include "foundation/RewardPictures.h"
#include "foundation/TimeTexts.h"

struct ChangeProfileParam;
class Image;
class Label;

// Small helpers that nearly every screen calls, under one name.
class GameUtils final : public RewardGrants, public RewardPictures, public TimeTexts, public PlayerChecks
{
public:
    static bool IsScreenIpad();             // nearly square
    static bool IsScreenMax();              // at least twice as wide as high
    static bool IPhoneX() { return false; } // whether the screen has a cut-out; no window has one

    static std::string GetCurrentScene();
    static bool InSceneGameplay();
    static bool IsSceneMiniGame(); // the lane runner only

    // A title as a drawing where the player's language has one, as a text elsewhere. The drawings are in English,
    // Japanese, Korean, Chinese and Thai.
    static void LoadImageHeaderPopup(const std::vector<SpriteName>& lstText, Ref<Image> imgHeader,
                                     Ref<Label> txtHeader);

    static bool CheckHasInternet();
    static void SendProfile(); // to the game server: see server/SendProfile.cpp
    static std::string ConvertNewProfileTojson(const ChangeProfileParam& profileParam);
    static std::string RemoveEmoji(std::string_view text);
};
