// How a village holds out.
#pragma once

#include "ui/CDialogInterface.h"

class CFGMEventVillageDefenceDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 756;

    void SetDefencePercent(int32_t percent);
};
