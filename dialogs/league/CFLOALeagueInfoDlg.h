// The lobby's first page: a match or practice, when the league is open, and the way in.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CFLOALeagueInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 902 };

    const DialogLayout& Layout() const override;
    void Action() override { RefreshOpenTime(true); }
    void RefreshOpenTime(bool isShown);

private:
    enum Mode : uint8_t
    {
        kOneAgainstOne,
        kPractice,
    };
    void OnCreate() override;
    void SelectMode(int32_t newMode);
    void StartGame();

    std::array<CDUIButton*, 2> modes{};
    CDUIColorStatic *description = nullptr, *openTime = nullptr;
    Mode mode = kOneAgainstOne;
};
