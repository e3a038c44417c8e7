// The large map.
#pragma once

#include "ui/CDialogInterface.h"

// Dialog 169 is driven from outside: callers set the map, the player's position and the marks for
// treasure, invaded villages and weather. Weather marks are addressed by entry number, and two can
// be swapped.
class CFWorldMapDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 169;

    bool ShowMap(int32_t map);
    void ShowCurrentRegion();
    void HideForBattle(bool on);
    void SetOwnPosition(int32_t x, int32_t y, int32_t map);
    void SetTreasureMark(bool on, uint32_t packed, int32_t y);
    void SetVillageInvaded(int32_t village, bool on);
    void CreateWeatherMarks();
    void PlaceWeatherMark(int32_t entry);
    void RemoveWeatherMark(int32_t entry);
    void SwapWeatherMarks(int32_t first, int32_t second);
    void ResetWeatherMarks();
    void HideWeatherMarks();
};
