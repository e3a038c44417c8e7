// The book of the game's facts: each page is a dialog of its own.
#pragma once

#include "ui/CDUIPageControl.h"

class CFPGameInfoDlg : public CDUIPageControl
{
public:
    static constexpr WindowId kId{ 445 };
    enum Page : int32_t
    {
        kItems,
        kMonsters,
        kHuntingGrounds,
        kVillages,
        kPeople,
        kMercenaries,
        kBookPages,
    };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;
    void SelectPage(int32_t page) override;

    void ShowInfo(int32_t page, int32_t entry, int32_t value); // an item and its variant, or somebody's kind

private:
    void OnCreate() override;

    CDUIButton* pages[kBookPages];
};
