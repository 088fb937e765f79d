/*
 * Picks the picture for an upgrade's stored rank when the object is enabled. It changes the skin
 * of a Figure if there is one, else the Sprite.
 */
#include "hospital/UpgradeLook.h"

#include "core/GameObject.h"
#include "data/GameData.h"
#include "draw/Sprite.h"
#include "figure/Figure.h"
#include "foundation/GameSetting.h"
#include "scene/Resources.h"

void UpgradeLook::OnCreate()
{
    // Kept before Show changes the picture, as the names of the higher ranks are built from it.
    const auto figure = Get<Figure>();
    plain = figure ? figure->skins.at(0) : Get<Sprite>()->sprite.name;
}

void UpgradeLook::Show()
{
    const std::string key = upgrade + std::to_string(GameSetting::IDHospital()) + std::to_string(id);
    constexpr int kMostLooks = 20;
    int rank = std::min(static_cast<int>(GameData::GetRankUpgrade(key, 1)), kMostLooks);
    // If rank 4 is stored but only "-2" is drawn, this tries "-4", "-3" and then "-2".
    while (rank > 1 && !Show(plain + "-" + std::to_string(rank)))
        --rank;
    if (rank <= 1)
        Show(plain);
}

bool UpgradeLook::Show(const std::string& look)
{
    if (const auto figure = Get<Figure>())
        return figure->Skin(look);
    if (!ResourceExists(ResourceKind::Sprite, look))
        return false;
    Get<Sprite>()->Show(SpriteName(look));
    return true;
}
