#include "seasonal/WeekLook.h"

#include "figure/Figure.h"
#include "seasonal/DataFashionWeek.h"
#include "ui/Image.h"

namespace
{
constexpr std::string_view kSkinEnd = "-29", kPictures = "AslatFolder/Fashion", kPictureEnd = "/29";

void Swap(std::string& name, std::string_view end)
{
    if (name.ends_with(end))
        name.replace(name.size() - end.size() + 1, std::string::npos, std::to_string(DataFashionWeek::IDFashion()));
}
}

void WeekLook::OnCreate()
{
    Object()->ForEachBelow(
        [](const GameObject& object)
        {
            if (const auto image = object.Get<Image>(); image && image->sprite.name.starts_with(kPictures))
                Swap(image->sprite.name, kPictureEnd);
            if (const auto figure = object.Get<Figure>())
                for (std::string& skin : figure->skins)
                    Swap(skin, kSkinEnd);
        });
}
