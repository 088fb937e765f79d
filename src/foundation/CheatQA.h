#pragma once

#include "foundation/SingletonPersistent.h"
#include "ui/Button.h"
#include "ui/Label.h"

// The testers' panel, hidden from players: it shows itself on a test device in the testers' country, and opens with
// their code.
class CheatQA final : public SingletonPersistent<CheatQA>
{
public:
    bool isDebugAndroid = false;    // a test device: seasons follow its own clock
    bool isVerifyCodeCheat = false; // the code was given since the game started
    int toggleAds = -1;             // the open window
    int indexUI = 0;                // how far the tour of all popups has come

    Ref<Button> corner;
    Ref<Label> Header, title, note;
    Ref<GameObject> window;
    std::vector<Ref<Button>> rows;

    static bool IsTestDevice(); // by a start option: WARDVALE_TESTER=1
    bool IsShown() const;
    static bool IsCode(const std::string& text);
    void ShowCorner(); // or hides it, by what is known of the device and its country

    void OnCreate() override;
    void OnFrame() override;

    void Close(); // until the game starts again

private:
    void ClickCorner();
    void ShowWindow();
    void Run(int row);

    bool isShowCheat = true; // not closed by its own button
    bool wasDebug = false;
};
FIELDS(CheatQA, corner, Header, title, note, window, rows)
