// Good news that everybody hears: who made, won or reached something. The last twenty can be looked at again.
#pragma once

#include "game/item/cltItem.h"
#include "ui/CDialogInterface.h"

#include <deque>

class CDUIColorStatic;
class CDUIListView;
class CDUIStatic;

struct Celebration
{
    std::u16string person, text;
    std::u16string title; // empty: the usual one
    cltItem item;         // empty: none
    bool waits = false;   // not worth a window while the player fights
};

class CFCelebrateMsgDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 183 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void AddMessage(Celebration news);

private:
    void OnCreate() override;
    void ShowIndex(int32_t index);
    void ShowNewer() { ShowIndex(shown - 1); }
    void ShowOlder() { ShowIndex(shown + 1); }
    void Whisper();

    CDUIStatic *title, *page;
    CDUIColorStatic* explanation;
    CDUIListView* icon;
    std::deque<Celebration> messages; // the newest first
    int32_t shown = 0;
    uint32_t arrival = 0;
    bool closesItself = false;
};
