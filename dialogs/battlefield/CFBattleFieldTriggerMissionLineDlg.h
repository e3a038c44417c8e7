// The missions that run, a line each over the field.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>
#include <span>

class CFBattleFieldTriggerMissionLineDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 635 };

    void SetLines(std::span<const int32_t> titles); // of the mission texts; five at most
    void ShowKillProgress(int32_t now, int32_t goal, int32_t title);
    void SetListShown(bool open);
    void MarkLookDirty() { blinks = true; } // until the player looks at the list
    void Action() override;

private:
    static constexpr int32_t kLines = 5;

    const DialogLayout& Layout() const override;
    void OnCreate() override;
    void ToggleList();
    void SetLook(bool open);

    CDUIImageStatic *head = nullptr, *foot = nullptr, *faces[kLines] = {};
    CDUIStatic* texts[kLines] = {};
    CDUIButton* button = nullptr;
    std::array<int32_t, kLines> titles{};
    bool blinks = false, openLook = false;
};
