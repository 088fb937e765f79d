#include "server/SocialResouces.h"

#include "draw/ImagePixels.h"
#include "foundation/EventManager.h"
#include "foundation/IOUtils.h"
#include "foundation/Md5Utils.h"
#include "net/Http.h"
#include "services/FacebookManager.h"
#include "storage/Files.h"

#include <cmath>

namespace
{
constexpr std::int64_t kLargest = 2'000'000; // bytes

std::filesystem::path Folder()
{
    return Files::DataFolder() / "user_datas";
}

// The round middle of a photo, with room around it for the frame.
ImagePixels Portrait(const ImagePixels& photo)
{
    constexpr float kPart = 0.8f; // of the frame's size
    const int inner = std::min(photo.width, photo.height), side = static_cast<int>(static_cast<float>(inner) / kPart);
    const float middle = static_cast<float>(side - 1) / 2, radius = static_cast<float>(inner) / 2;
    ImagePixels round{side, side, std::vector<std::uint32_t>(static_cast<std::size_t>(side * side))};
    for (int y = 0; y < side; ++y)
        for (int x = 0; x < side; ++x)
        {
            const float far = std::hypot(static_cast<float>(x) - middle, static_cast<float>(y) - middle);
            const int fromX = x + (photo.width - side) / 2, fromY = y + (photo.height - side) / 2;
            if (far <= radius && fromX >= 0 && fromY >= 0 && fromX < photo.width && fromY < photo.height)
                round.pixels[static_cast<std::size_t>(y * side + x)] =
                    photo.pixels[static_cast<std::size_t>(fromY * photo.width + fromX)];
        }
    return round;
}
}

void SocialResouces::OnEnable()
{
    EventManager::onLogoutEvent += {this, &SocialResouces::ClearAvatarCache};
}

void SocialResouces::OnDisable()
{
    EventManager::onLogoutEvent -= {this, &SocialResouces::ClearAvatarCache};
}

void SocialResouces::LoadFaceBookOrGoogleAvatar(const std::string& avatarUrl, Loaded onLoaded)
{
    if (FacebookManager::photos.empty() || !avatarUrl.starts_with(FacebookManager::photos))
        return;
    const std::string name = Md5Utils::CreateMD5Hash(avatarUrl);
    SpriteName& known = dictUserProfileAvatars[name];
    if (!known)
        if (const auto bytes = Files::Read(Folder() / (name + ".jpg")))
            known = IOUtils::CreateSpriteFromBytes(*bytes, Portrait);
    if (known)
        onLoaded(known);
    else
        Fetch(avatarUrl, name, std::move(onLoaded));
}

void SocialResouces::Fetch(const std::string& avatarUrl, const std::string& name, Loaded onLoaded)
{
    const auto answered = [this, name, onLoaded = std::move(onLoaded)](const HttpAnswer& answer)
    {
        const SpriteName picture =
            answer.Succeeded() ? IOUtils::CreateSpriteFromBytes(answer.text, Portrait) : SpriteName();
        if (!picture)
            return;
        IOUtils::SaveCache(Folder(), name + ".jpg", answer.text);
        dictUserProfileAvatars[name] = picture;
        onLoaded(picture);
    };
    Http::Send(Ref<Entity>(this), {.url = avatarUrl, .most = kLargest}, answered);
}
