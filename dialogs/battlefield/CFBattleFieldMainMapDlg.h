// The battlefield's map.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleFieldMainMapDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 610;

    void LoadMap(const void* record, int32_t map);
    void SetMapIcon(
        int32_t kind, bool visible, int32_t team, int32_t slot, bool hidden, int32_t x, int32_t y, int32_t object);
    void AddFlagMark(int32_t x, int32_t y);
    void RemoveFlagMark(int32_t x, int32_t y);
    void SetCountdown(uint32_t milliseconds, uint32_t start);
    void ClearStrategicPosition();
    void ShowFocusMark(int32_t x, int32_t y);
    void SetStrategicText(const char16_t* text);
    void HideChildPopUps();
    void AddEventPoint(int32_t x, int32_t y);
    void SetTriggerPoint(int32_t x, int32_t y, uint32_t milliseconds);
    void HideIdleIcons();
    void SetIconsEnabled(bool on);
};
