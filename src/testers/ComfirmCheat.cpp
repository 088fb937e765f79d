/*
 * Compares the typed text with the testers' code and, if it matches, sets the flag in CheatQA that
 * lets the next click on the corner open windows.
 */
#include "testers/ComfirmCheat.h"

#include "foundation/CheatQA.h"

void ComfirmCheat::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnUnlock,
       [this]
       {
           // A wrong code leaves the popup open for another try.
           if (!CheatQA::IsCode(txtLevel->Text()))
               return refusal.Show(btnUnlock->Object());
           CheatQA::Instance->isVerifyCodeCheat = true;
           OnHide(true);
       });
}
