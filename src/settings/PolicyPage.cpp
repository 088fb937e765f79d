/*
 * Shortens the privacy page when the server is off; otherwise the text and the window stay as they
 * are.
 */
#include "settings/PolicyPage.h"

#include "foundation/I18nManager.h"
#include "server/APIServerManager.h"

void PolicyPage::UpdateUI()
{
    PopWindowsBase::UpdateUI();
    if (APIServerManager::IsOn())
        return;
    const std::string page = I18nManager::GetTextI18n("Privacy/Page");
    // Keeps what precedes the first empty line. Without one, find returns npos and substr keeps
    // the whole text.
    txtPage->Text(page.substr(0, page.find("\n\n")));
    root->Size(shortSize);
}
