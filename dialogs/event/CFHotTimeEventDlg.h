// A reward that comes by itself: its picture and a few words.
#pragma once

#include "ui/CDialogInterface.h"

#include <deque>
#include <string>

class CDUIColorStatic;

class CFHotTimeEventDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 792 };

    const DialogLayout& Layout() const override;
    // One notice after another: the next one shows when the player has closed the last.
    void SetRewardNotice(int32_t value, bool levelOffer); // the item's kind, or how many levels are offered
    void ShowItemNotice(int32_t kind, TextId newTitle, TextId text);
    void ShowRewardNotice(int32_t kind, TextId newTitle, TextId text, int32_t value, bool confirms);
    void WithdrawOffer(); // of levels
    bool IsNeverLate() const override { return true; }

private:
    void OnCreate() override { CentreOnScreen(); }
    struct Notice
    {
        int32_t item = 0; // 0: levels are offered
        std::u16string title, text;
        bool confirms = false;
    };

    void Add(const Notice& notice);
    void ShowFirst();
    void Confirm();

    CDUIImageStatic *icon, *slot;
    CDUIColorStatic *title, *description;
    CDUIButton* ok;
    std::deque<Notice> notices; // the first one is seen
};
