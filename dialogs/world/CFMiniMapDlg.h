// The small map in the corner.
#pragma once

#include "ui/CDialogInterface.h"

// Takes what the map shows through separate setters: the picture with its record, positions, and
// marks that are switched on or off one by one.
class CFMiniMapDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 59;

    void SetMap(const char16_t* image, const void* record);
    void SetMyPosition(int32_t x, int32_t y);
    void SetTargetMark(int32_t x, int32_t y, const char16_t* text);
    void SetTreasureMark(bool on, uint32_t packed, int32_t y);
    void Suppress(bool giveBack);
    void SetAreaTitle(bool on);
    void SetPCRoomMark(bool on);
    void SetTitleMark(bool on);
    void SetPvpMark(bool on);
};
