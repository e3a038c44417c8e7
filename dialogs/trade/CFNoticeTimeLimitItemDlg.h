// The boons that run out: a row of icons at the right edge of the screen, out of battle.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIImageStatic;

class CFNoticeTimeLimitItemDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 148 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void Refresh() override; // who has entered the world sees it

private:
    static constexpr int32_t kIcons = 6;
    struct Boon
    {
        std::u16string text;
        int32_t atlas, icon;
    };
    void OnCreate() override;
    std::vector<Boon> FindBoons() const;

    std::array<CDUIImageStatic*, kIcons> backs{};
    std::array<CDUIListView*, kIcons> icons{};
    bool hasBegun = false;
};
