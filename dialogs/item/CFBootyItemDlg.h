// The loot of a battle.
#pragma once

#include "ui/CDialogInterface.h"

class CFBootyItemDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 647;

    void SetBootyEntry(int32_t index, int32_t unique, int32_t count);
    void ResetBooty();
    void EnableBootyButtons(bool on);
};
