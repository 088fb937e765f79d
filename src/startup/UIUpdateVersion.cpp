/*
 * Fills the notice of a newer version and answers its two buttons. MenuController shows it and
 * calls ShowInfo instead of starting the game; the later button hides it and resumes through GoOn.
 * The update button opens the game's link and leaves the notice up.
 */
#include "startup/UIUpdateVersion.h"

#include "app/Browser.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConstan.h"
#include "foundation/GameSetting.h"
#include "foundation/I18nManager.h"
#include "foundation/IOUtils.h"
#include "startup/MenuController.h"
#include "storage/Files.h"
#include "text/Utf.h"

void UIUpdateVersion::OnFirstFrame()
{
    btnUpdate->AddListener({this, &UIUpdateVersion::OnClickUpdate});
    btnUpdateLater->AddListener({this, &UIUpdateVersion::OnClickUpdateLater});
}

void UIUpdateVersion::ShowInfo(const std::string& forceUpdate)
{
    // Case doesn't matter: "Yes" hides the later button too, which leaves updating as the only
    // choice.
    if (Utf::ToUpper(forceUpdate) == "YES")
        btnUpdateLater->Object()->Active(false);
    // The picture is optional. It needs the key of this version, a file that can be read and bytes
    // that make a sprite; if one is lacking, the image stays as it was.
    if (Preferences::HasKey("DownLoadSprUpdate" + GameSetting::strVersion))
        if (const auto bytes = Files::Read(Files::DataFolder() / "bg_content"))
            if (const SpriteName picture = IOUtils::CreateSpriteFromBytes(*bytes))
                imgContent->Sprite(picture);
    const std::string term = "AnnounementIOS/Content_";
    const std::string own = term + GameSetting::strVersion;
    txtContent->Term(I18nManager::CheckTermExist(own) ? own : "Announement/Content_Defauft");
}

void UIUpdateVersion::OnClickUpdate()
{
    AudioManager::PlaySoundClickBtn();
    Browser::Open(GameConstan::Link_App);
}

void UIUpdateVersion::OnClickUpdateLater()
{
    AudioManager::PlaySoundClickBtn();
    Object()->Active(false);
    MenuController::Instance->GoOn();
}
