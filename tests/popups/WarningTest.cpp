/*
 * Opens the warning popup through UIController and checks what it shows: a text with the given
 * number put in, or a separate panel when a purchase was cancelled.
 */
#include "RunningGame.h"
#include "popups/WarningController.h"

class WarningPopup : public RunningGame
{
};

TEST_F(WarningPopup, TellTheNumberTheyAreGiven)
{
    UIController::InitUIWarning([](Ref<WarningController> popup)
                                { popup->SetTextContent(WARNING_TYPE::UNLOCK_AT, 12); });
    const auto popup = WarningController::Instance;
    EXPECT_EQ(popup->txtContent->Text(), "Opens at level 12");
    // No text belongs to this value, so the popup has to fall back to the message about the
    // internet instead of keeping the old one.
    popup->SetTextContent(static_cast<WARNING_TYPE>(99), 0);
    EXPECT_EQ(popup->txtContent->Text(), "This needs the internet. Please check your connection and try again.");
}

TEST_F(WarningPopup, AFailedPurchaseHasAPanelOfItsOwn)
{
    UIController::ShowWarning(WARNING_TYPE::PURCHASE_CANCELED);
    const auto popup = WarningController::Instance;
    EXPECT_TRUE(popup->objPurcharfail->Active());
    EXPECT_FALSE(popup->objWarning->Active());
    popup->btnPurchar->Click();
    // The panel's button closes the whole popup, which empties Instance.
    EXPECT_FALSE(WarningController::Instance);
}
