// What is being built.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleFieldProcessStateDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 636;

    void StartUpgrade(int32_t slot, uint32_t milliseconds);
    void StartProduction(int32_t slot, uint32_t milliseconds);
    void StartTrap(int32_t slot, uint32_t milliseconds);
    void CountDown(int32_t slot);
    void Finish(int32_t slot);
    void ClearSlot(int32_t slot);
};
