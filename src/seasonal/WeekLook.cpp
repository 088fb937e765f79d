#include "seasonal/WeekLook.h"

#include "figure/Figure.h"
#include "seasonal/DataFashionWeek.h"
#include "seasonal/SeasonLook.h"
#include "ui/Image.h"

namespace
{
constexpr std::string_view kSkinEnd = "-29", kPictures = "AslatFolder/Fashion", kPictureEnd = "/29";

void Dress(std::string& name, std::string_view end)
{
    SeasonLook::Swap(name, end, DataFashionWeek::IDFashion());
}
}

void WeekLook::OnCreate()
{
    Object()->ForEachBelow(
        [](const GameObject& object)
        {
            if (const auto image = object.Get<Image>(); image && image->sprite.name.starts_with(kPictures))
                Dress(image->sprite.name, kPictureEnd);
            if (const auto figure = object.Get<Figure>())
                for (std::string& skin : figure->skins)
                    Dress(skin, kSkinEnd);
        });
}
