// The menu of a monster.
#pragma once

#include "ui/CDialogInterface.h"

class CFRightMouseMonsterDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 57;

    void Open(int32_t slot, int32_t x, int32_t y, bool noFollow);
    // order stands between slot and x; all are int32_t, so swapped arguments still compile.
    void OpenInHouse(int32_t slot, int32_t order, int32_t x, int32_t y, bool noFollow);
};
