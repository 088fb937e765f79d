/*
 * Shows one answer at a time beside a list of questions. A question's place among the children of
 * questions is its number: it ties together the button, the highlight, the picture and the
 * answer's term. UpdateUI starts with the first, and Greet can put a greeting in its place.
 */
#include "settings/HelpController.h"

#include "foundation/AudioManager.h"

void HelpController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    for (int question = 0; question < questions->ChildCount(); ++question)
        On(questions->Child(question)->Get<Button>(),
           [this, question]
           {
               AudioManager::PlaySoundClickBtn();
               Open(question);
           });
}

void HelpController::Greet(const char* term)
{
    // No child has place -1, so every question is shown closed.
    Mark(-1);
    picture->Sprite(sprGreeting);
    answer->Term(term);
}

void HelpController::Mark(int question)
{
    for (int place = 0; place < questions->ChildCount(); ++place)
        questions->Child(place)->Get<Image>()->Sprite(place == question ? sprOpen : sprClosed);
}

void HelpController::Open(int question)
{
    Mark(question);
    picture->Sprite(questions->Child(question)->Find("icon")->Get<Image>()->Sprite());
    // Places count from 0 and terms from 1: the first question shows "Help/Answer1".
    answer->Term("Help/Answer" + std::to_string(question + 1));
}
