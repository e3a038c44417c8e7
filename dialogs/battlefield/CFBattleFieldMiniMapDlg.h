// The small map of the battlefield.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleFieldMiniMapDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 618;

    void LoadMap(const void* record, int32_t map);
    void AddEventPoint(int32_t x, int32_t y);
};
