// The slot machine.
#pragma once

#include "ui/CDialogInterface.h"

class CFSlotMachineDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 919;

    void RequestInfo();
    void Open(const void* record);
    void StartSpin();
    void StopAt(int32_t kind, int32_t number);
    void ShowResultText(int32_t code);
    void OnResult(bool jackpot);
};
