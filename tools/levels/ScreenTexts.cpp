/*
 * Finds texts that fit their labels worse in some language than in English. Check goes through the
 * map and a level, and CheckAt opens such a place once and then shows each of its screens in each
 * language in a copy of the process. Show gathers the labels by their paths, and Tell compares
 * them with the English ones, prints the faults and counts them. The path is the only link between
 * two languages, so a label must get the same one in both.
 */
#include "ScreenTexts.h"

#include "LevelPlayer.h"
#include "Playthrough.h"
#include "core/World.h"
#include "data/DataManager.h"
#include "foundation/I18nManager.h"
#include "foundation/LabelFit.h"
#include "popups/Showcase.h"
#include "popups/UIController.h"
#include "storage/Files.h"
#include "storage/Records.h"
#include "ui/Label.h"

#include <cstdio>
#include <set>

namespace
{
constexpr const char* kMap = "MapHos1";

using Fits = std::map<std::string, LabelFit>; // by the label's path; rows of the same name are counted

void AddFits(const GameObject& object, Fits& fits)
{
    // An inactive object hides all its children too, so the whole branch is left out.
    if (!object.Active())
        return;
    if (const auto label = object.Get<Label>(); label && label->Enabled() && !label->Text().empty())
    {
        const std::string path = object.Path();
        std::string key = path;
        // The second label at a path gets " 2" after it and the third " 3", so that no row
        // overwrites another.
        for (int i = 2; fits.contains(key); ++i)
            key = path + " " + std::to_string(i);
        fits[key] = LabelFit::Of(*label);
    }
    object.ForEachChild([&](const GameObject& child) { AddFits(child, fits); });
}

Fits AllFits()
{
    Fits fits;
    World::ForEachRoot([&](const GameObject& root) { AddFits(root, fits); });
    return fits;
}

// The texts of a screen in a language. What was there before it opened is left out.
Fits Show(TestGame& game, const std::string& language, const std::string& screen, const Window& window,
          const std::string& picture)
{
    constexpr double kOpen = 3;
    I18nManager::CurrentLanguage(language);
    game.Frames();
    // Taken in the new language and before the screen opens. These labels are then removed by
    // path, except when the place itself is the screen.
    const Fits before = AllFits();
    if (!screen.empty() && !Showcase::Open(screen) && !UIController::Instance->OpenByName(screen))
        return {};
    game.Seconds(kOpen);
    if (!picture.empty())
        window.Shoot(picture);
    Fits fits = AllFits();
    if (!screen.empty())
        std::erase_if(fits, [&](const auto& fit) { return before.contains(fit.first); });
    return fits;
}

int Tell(const std::string& language, const Fits& fits, const Fits& english)
{
    int faults = 0;
    for (const auto& [path, fit] : fits)
    {
        // A label that English doesn't show has nothing to be measured against and is passed over.
        const auto original = english.find(path);
        const std::string fault = original == english.end() ? "" : fit.WorseThan(original->second);
        if (fault.empty())
            continue;
        ++faults;
        std::printf("%-9s %s: \"%s\" %s\n", language.c_str(), path.c_str(), fit.text.c_str(), fault.c_str());
        std::fflush(stdout);
    }
    return faults;
}

// Boards of small games and the like differ in what they show, not in what they say.
bool IsOneOfMany(const std::string& name)
{
    // "Board12" is one of many, "Board1" and "Board" aren't. For an empty name npos + 1 is 0,
    // which isn't below its size of 0 either.
    const std::size_t digits = name.find_last_not_of("0123456789") + 1;
    return digits < name.size() && name.substr(digits) != "1";
}
}

int ScreenTexts::Check() const
{
    if (languages.empty())
    {
        ScreenTexts all = *this;
        for (const auto& folder : std::filesystem::directory_iterator(Files::ShippedFolder() / "Texts"))
            all.languages.push_back(folder.path().filename());
        return all.Check();
    }
    if (!pictures.empty())
        std::filesystem::create_directories(pictures);
    int faults = 0;
    // Each place gets a process of its own, so the level doesn't start from what was done on the
    // map.
    for (const char* const place : {kMap, "Level12"})
        faults += LevelPlayer::Apart<int>([&] { return CheckAt(place); });
    return faults;
}

// What can be opened there; the first one, without a name, is the place itself.
std::vector<std::string> ScreenTexts::ScreensAt(const std::string& place) const
{
    const auto prefabs = Files::ShippedFolder() / "prefabs/UI";
    std::set<std::string> names{""};
    for (const std::string& name : Showcase::Names())
        names.insert(name);
    for (const char* const folder : {"Map", "Social", "Gameplay"})
        for (const auto& file : std::filesystem::directory_iterator(prefabs / folder))
            names.insert(file.path().stem());
    const auto isLeftOut = [&](const std::string& name)
    {
        const bool belongsToLevels = std::filesystem::exists(prefabs / "Gameplay" / (name + ".xml"));
        // Popups from the Gameplay folder are kept only in the level and all others only on the
        // map. The empty name passes this test in both. If screens were asked for, the place has
        // to be asked for by its own name, such as Level12; otherwise numbered likes are dropped.
        return (!name.empty() && belongsToLevels != (place != kMap)) ||
               (screens.empty() ? IsOneOfMany(name) : std::ranges::count(screens, name.empty() ? place : name) == 0);
    };
    std::erase_if(names, isLeftOut);
    return {names.begin(), names.end()};
}

// Each screen opens in a copy of the process, so that it finds everything as the others did.
int ScreenTexts::CheckAt(const std::string& place) const
{
    constexpr double kPlaceIsReady = 6;
    constexpr int kComeFar = 40; // the level at which most of the map is open
    const std::string record = std::filesystem::temp_directory_path() / ("texts-" + std::to_string(getpid()));
    TestGame game;
    window.Open();
    DataManager::GetDataWorldmap(1).Level(kComeFar);
    TestGame::game.open(place);
    game.Seconds(kPlaceIsReady);
    if (place == kMap)
        CloseAll(game);
    const auto show = [&](const std::string& language, const std::string& screen, const std::string& picture)
    {
        // What the copy has in memory ends with it, so the fits come back as text in the record,
        // which is read only after the copy is done. Each call overwrites the last one's.
        LevelPlayer::Apart<bool>(
            [&]
            {
                Files::Write(record, ToText(Show(game, language, screen, window, picture)));
                return true;
            });
        return FromText<Fits>(Files::Read(record).value());
    };
    int faults = 0;
    for (const std::string& screen : ScreensAt(place))
    {
        // Comes first, without a picture, as the measure for all the languages that follow.
        const Fits english = show("English", screen, "");
        for (const std::string& language : languages)
        {
            // `pictures` is put before this as it stands, so a folder needs its slash at the end.
            const std::string name = (screen.empty() ? place : screen) + "-" + language + ".png";
            faults += Tell(language, show(language, screen, pictures.empty() ? "" : pictures + name), english);
        }
    }
    std::filesystem::remove(record);
    return faults;
}
