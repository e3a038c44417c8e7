// What a player can say and show with one click: lines of his own, gestures, emoticons.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CFEmoInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 267 };

    const DialogLayout& Layout() const override;
    void Refresh() override;

private:
    static constexpr int32_t kTabs = 3;

    void OnCreate() override;
    void SelectTab(int32_t tab);

    CDUIStatic* pagePlace;
    std::array<CDUIButton*, kTabs> tabs;
    std::array<CDialogInterface*, kTabs> pages{};
};
