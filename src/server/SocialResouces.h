#pragma once

#include "core/Fields.h"
#include "foundation/SingletonPersistent.h"

#include <functional>
#include <map>

// Other players' profile pictures: fetched once from their addresses, then kept among the player's files.
class SocialResouces final : public SingletonPersistent<SocialResouces>
{
public:
    using Loaded = std::function<void(const SpriteName& picture)>;

    void OnEnable() override;
    void OnDisable() override;

    // At once where the picture is known, later where it has to be fetched, never where that fails. Addresses come from
    // other players: only the social network's own are asked.
    void LoadFaceBookOrGoogleAvatar(const std::string& avatarUrl, Loaded onLoaded);
    void ClearAvatarCache() { dictUserProfileAvatars.clear(); } // the files stay

private:
    void Fetch(const std::string& avatarUrl, const std::string& name, Loaded onLoaded);

    std::map<std::string, SpriteName> dictUserProfileAvatars; // by the digest of the address
};
