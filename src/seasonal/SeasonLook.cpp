#include "seasonal/SeasonLook.h"

#include "draw/Particles.h"
#include "figure/Figure.h"
#include "seasonal/SeasonPassManager.h"
#include "ui/Image.h"
#include "ui/Label.h"

namespace
{
constexpr std::string_view kPictures = "season/", kPictureEnd = "-8", kSkinEnd = "-17", kTitle = "Season/Name8";

void Dress(SpriteName& sprite)
{
    if (sprite.name.starts_with(kPictures))
        SeasonLook::Swap(sprite.name, kPictureEnd, SeasonPassManager::Look());
}
}

void SeasonLook::Swap(std::string& name, std::string_view end, int number)
{
    if (name.ends_with(end))
        name.replace(name.size() - end.size() + 1, std::string::npos, std::to_string(number));
}

void SeasonLook::OnCreate()
{
    Object()->ForEachBelow(
        [](const GameObject& object)
        {
            if (const auto image = object.Get<Image>())
                Dress(image->sprite);
            if (const auto particles = object.Get<Particles>())
                for (SpriteName& sprite : particles->sprites)
                    Dress(sprite);
            if (const auto figure = object.Get<Figure>())
                for (std::string& skin : figure->skins)
                    Swap(skin, kSkinEnd, SeasonPassManager::IDFashion);
            if (const auto label = object.Get<Label>(); label && label->text == kTitle)
                label->text = SeasonPassManager::NameTerm();
        });
}
