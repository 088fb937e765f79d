/*
 * Answers questions about window, scene and connection afresh from the modules that know them,
 * keeping nothing between calls. A popup's title appears either as a picture or as text, never as
 * both. Texts lose their pictures letter by letter, judged by Unicode category.
 */
#include "foundation/GameUtils.h"

#include "draw/View.h"
#include "foundation/I18nManager.h"
#include "foundation/SkeletonIRVExample.h"
#include "scene/Scenes.h"
#include "text/Utf.h"
#include "ui/Image.h"
#include "ui/Label.h"

namespace
{
// Letters beyond the first plane go with them: nearly all of those are pictures.
bool IsEmoji(char32_t letter)
{
    // The keycap is a combining mark, which neither category test catches; the digit before it
    // stays. Category C takes control and format letters too, so line breaks and zero-width
    // joiners also go.
    constexpr char32_t kLastOfFirstPlane = 0xFFFF, kKeycap = 0x20E3;
    const std::string_view category = Utf::Category(letter);
    return letter > kLastOfFirstPlane || letter == kKeycap || category[0] == 'C' || category == "So";
}
}

bool GameUtils::IsScreenIpad()
{
    // A 4:3 window has 1.33 and passes; 16:9 has 1.78 and doesn't.
    return View::Aspect() < 1.65f;
}

bool GameUtils::IsScreenMax()
{
    return View::Aspect() >= 2;
}

std::string GameUtils::GetCurrentScene()
{
    return Scenes::Current();
}

bool GameUtils::InSceneGameplay()
{
    return Scenes::Current() == "SceneGameplay";
}

bool GameUtils::IsSceneMiniGame()
{
    return Scenes::Current() == "MiniGameRun";
}

void GameUtils::LoadImageHeaderPopup(const std::vector<SpriteName>& lstText, Ref<Image> imgHeader, Ref<Label> txtHeader)
{
    constexpr std::string_view kLanguages[] = {"English", "Japanese", "Korean", "Chinese", "Thai"};
    const auto language = std::ranges::find(kLanguages, I18nManager::CurrentLanguage());
    const auto index = static_cast<std::size_t>(language - kLanguages);
    // An unlisted language gives index 5, and lstText may be too short for a listed one; then the
    // text shows.
    const bool isDrawn = language != std::end(kLanguages) && index < lstText.size();
    imgHeader->Object()->Active(isDrawn);
    txtHeader->Object()->Active(!isDrawn);
    if (!isDrawn)
        return;
    imgHeader->Sprite(lstText[index]);
    imgHeader->ToPictureSize();
}

bool GameUtils::CheckHasInternet()
{
    return SkeletonIRVExample::Instance && SkeletonIRVExample::Instance->HasInternet();
}

std::string GameUtils::RemoveEmoji(std::string_view text)
{
    std::string result;
    while (!text.empty())
        if (const char32_t letter = Utf::TakeFirst(text); !IsEmoji(letter))
            Utf::Append(result, letter);
    return result;
}
