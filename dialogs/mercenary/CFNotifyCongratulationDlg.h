// Tells of an item: a gift for the time that was played, or what a tournament's winner got.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIListView;
class CDUIStatic;
class cltItem;
struct WinnerItem;

class CFNotifyCongratulationDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 508 };

    const DialogLayout& Layout() const override;
    void Action() override;

    void ShowTimeGift(int32_t minutes, int32_t unique, int32_t count);
    void ShowWinnerItem(const WinnerItem& news);

private:
    void OnCreate() override;
    void ShowFor(const cltItem& item);

    CDUIStatic *title, *notice, *notice2;
    CDUIListView* item;
    std::u16string usualTitle; // else it is a tournament's
    int32_t seconds = 0;       // that it was shown
};
