// What the player's subscriptions have given him today, one after the other.
#pragma once

#include "net/records/DailyGift.h"
#include "ui/CDialogInterface.h"

#include <deque>

class CFEverdayGiveResultDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 995 };

    const DialogLayout& Layout() const override;
    void AddResult(const DailyGift& gift);

private:
    void OnCreate() override;
    void ShowFront();
    void ShowNext();

    CDUIListView* item;
    CDUIStatic* title;
    CDUIColorStatic* explanation;
    int32_t top = 0, bottom = 0; // of the explanation's place
    std::deque<DailyGift> gifts; // the first is shown
};
