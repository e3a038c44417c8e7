// The way into a village's buildings.
#pragma once

#include "ui/CDialogInterface.h"

class CFVillageStrGateDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 167;

    void SetGuildNumber(int32_t number);
    void Toggle();
};
