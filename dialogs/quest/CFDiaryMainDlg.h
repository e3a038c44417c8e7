// The player's diary.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIImageStatic;
class CDUIStatic;
class CFDiaryBellDlg;
class CFDiaryWorkDlg;

class CFDiaryMainDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 672 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Refresh() override;
    void Action() override;

    void SetNew(bool on); // a notice; the mark stays, faded, while any is up

private:
    // The values are indexes into pages, so kPages has to stay last: it is the count that sizes
    // that array.
    enum Page : int32_t
    {
        kToday,
        kGrounds,
        kHistory,
        kNotices,
        kPages,
    };

    void OnCreate() override;
    void ShowPage(int32_t page);
    void ShowNotices();
    void ShowHelp();

    CDUIStatic *title, *missions;
    CDUIImageStatic *news, *event;
    // Null until it is set, as is board below, so test both before use.
    CFDiaryWorkDlg* work = nullptr;
    CFDiaryBellDlg* board = nullptr;
    // One fewer than there are pages, so a Page value is not always a valid index here.
    std::array<CDUIButton*, 3> tabs;
    std::array<CDialogInterface*, kPages> pages;
    int32_t shown = kToday;
};
