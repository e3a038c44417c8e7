// Is everyone ready? Who asks sees the time run down, and then who has not answered.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIListBox;

class CFRaidGrouReadyBattleDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 667 };
    // The dialog makes one change of state on its own, from kAsks to kShowsResult when the time is
    // up. The others come from callers of SetState.
    enum State : uint8_t
    {
        kAsks,
        kIsAsked,
        kShowsResult,
        kOver,
    };

    const DialogLayout& Layout() const override;
    void Action() override;
    void ClearMemberList();
    void SetState(uint8_t newState);
    void SetTimeLeft(int32_t milliseconds) { left = milliseconds; }
    void RefreshMemberList();

private:
    void OnCreate() override { SetPosition(300, 150); }
    void Cancel();
    void Accept();
    void Refuse();

    CDUIStatic *notice = nullptr, *time = nullptr;
    CDUIButton *cancel = nullptr, *accept = nullptr, *refuse = nullptr;
    CDUIListBox* list = nullptr;
    CDUIColorStatic* missing = nullptr;
    uint8_t state = kAsks;
    // In milliseconds. At 0 or below Action doesn't count.
    int32_t left = 0;
    // The clock up to which time has been taken off left; after a step it lags by less than a
    // second.
    uint32_t lastStep = 0;
};
