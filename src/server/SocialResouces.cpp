#include "server/SocialResouces.h"

#include "foundation/EventManager.h"
#include "foundation/IOUtils.h"
#include "foundation/Md5Utils.h"
#include "net/Http.h"
#include "services/FacebookManager.h"
#include "storage/Files.h"

namespace
{
constexpr std::int64_t kLargest = 2'000'000; // bytes

std::filesystem::path Folder()
{
    return Files::DataFolder() / "user_datas";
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
            known = IOUtils::CreateSpriteFromBytes(*bytes);
    if (known)
        onLoaded(known);
    else
        Fetch(avatarUrl, name, std::move(onLoaded));
}

void SocialResouces::Fetch(const std::string& avatarUrl, const std::string& name, Loaded onLoaded)
{
    const auto answered = [this, name, onLoaded = std::move(onLoaded)](const HttpAnswer& answer)
    {
        const SpriteName picture = answer.Succeeded() ? IOUtils::CreateSpriteFromBytes(answer.text) : SpriteName();
        if (!picture)
            return;
        IOUtils::SaveCache(Folder(), name + ".jpg", answer.text);
        dictUserProfileAvatars[name] = picture;
        onLoaded(picture);
    };
    Http::Send(Ref<Entity>(this), {.url = avatarUrl, .most = kLargest}, answered);
}
